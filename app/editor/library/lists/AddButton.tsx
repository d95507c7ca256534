import { View } from 'react-native';

import { space } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { useKeyboardHeight } from '../../../platform/keyboard/aboveKeyboard';
import { type CopilotContext, ProgressButton, Step, ViewStep } from '../../../ui';

interface Props {
  onPress(): void;
  loading?: boolean;
  step?: CopilotContext;
}

/** The button at the bottom of a store to which users can add their own pictures. */
export function AddButton({ onPress, loading = false, step }: Props) {
  // While the keyboard is open, the tiles need all the space that is left.
  if (useKeyboardHeight() > 0) return null;
  return (
    <View style={{ paddingHorizontal: space(5), paddingTop: space(2), paddingBottom: space(3) }}>
      <Step context={step}>
        <ViewStep>
          <ProgressButton
            size="large"
            text={tr('screens.contentCreator.photo.add').toUpperCase()}
            pending={loading}
            disabled={loading}
            onPress={onPress}
          />
        </ViewStep>
      </Step>
    </View>
  );
}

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

/** Stands at the foot of a store that takes the user's own pictures. */
export function AddButton({ onPress, loading = false, step }: Props) {
  // The tiles need the little room that a keyboard leaves.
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

import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { space } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { type CopilotContext, ProgressButton, Step, ViewStep } from '../../../ui';

interface Props {
  onPress(): void;
  loading?: boolean;
  step?: CopilotContext;
}

/** Stands at the foot of a store that takes the user's own pictures. */
export function AddButton({ onPress, loading = false, step }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ paddingHorizontal: space(5), paddingTop: space(2), paddingBottom: bottom + space(3) }}>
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

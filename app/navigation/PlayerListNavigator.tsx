import { useRoute } from '@react-navigation/native';

import { ScreenStack } from './ScreenStack';
import { safeAreaLayout } from './safeAreaLayout';
import { playersListStack } from './stacks';

/** The players list as a modal, for screens that cover the tabs. */
export function PlayerListNavigator() {
  return (
    <ScreenStack routes={playersListStack} layout={safeAreaLayout} initialParams={useRoute().params ?? {}} />
  );
}

import { useRoute } from '@react-navigation/native';

import { playersListInternal } from '../core/navigation/routes';
import { tr } from '../i18n/tr';
import { BackButton } from '../ui';
import { sharedScreens } from './screenGroups';
import { type RouteTable, ScreenStack } from './ScreenStack';

const routes: RouteTable = {
  [playersListInternal]: { title: tr('screens.playersList.title'), headerLeft: () => <BackButton /> },
  ...sharedScreens,
};

/** The players list as a modal, for screens that stand over the tabs. */
export function PlayerListNavigator() {
  return <ScreenStack routes={routes} initialParams={useRoute().params ?? {}} />;
}

import { useRoute } from '@react-navigation/native';

import { playersListInternal, SquadNavigatorNodes } from '../core/navigation/routes';
import { tr } from '../i18n/tr';
import { BackButton } from '../ui';
import { squadStack } from './screenGroups';
import { type RouteTable, ScreenStack } from './ScreenStack';

const routes: RouteTable = {
  [playersListInternal]: { title: tr('screens.playersList.title'), headerLeft: () => <BackButton /> },
  [SquadNavigatorNodes.SeasonSelector]: squadStack.seasonSelector,
  [SquadNavigatorNodes.Seasons]: squadStack.seasons,
};

/** The players list as a modal, for screens that stand over the tabs. */
export function PlayerListNavigator() {
  return <ScreenStack routes={routes} initialParams={useRoute().params ?? {}} />;
}

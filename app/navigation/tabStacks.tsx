import {
  DomainNavigatorNodes as Tab,
  FeedNavigatorNodes as Feed,
  SearchNavigatorNodes as Search,
  SquadNavigatorNodes as Squad,
} from '../core/navigation/routes';
import { tr } from '../i18n/tr';
import { feedStack, profileStack, squadStack } from './screenGroups';
import { type RouteTable, ScreenStack } from './ScreenStack';

export const tabRoutes = {
  [Tab.Feed]: {
    [Feed.Feed]: {},
    [Feed.Activity]: { title: tr('screens.activity.title') },
    ...feedStack,
    ...profileStack,
    ...squadStack,
  },
  [Tab.Search]: {
    [Search.SearchRoot]: { title: tr('screens.search.title') },
    ...feedStack,
    ...profileStack,
    ...squadStack,
  },
  [Tab.Squad]: {
    [Squad.SquadsRoot]: { title: tr('screens.squads.title') },
    [Squad.FantasyPromo]: { title: 'Fantasy' },
    [Squad.SelectMarketPlatform]: { title: tr('fantasySquad.selectPlatform') },
    ...squadStack,
    ...feedStack,
    ...profileStack,
  },
  [Tab.Profile]: {
    ...profileStack,
    ...feedStack,
    ...squadStack,
  },
} satisfies Record<string, RouteTable>;

export const FeedNavigator = () => <ScreenStack routes={tabRoutes[Tab.Feed]} />;
export const SearchNavigator = () => <ScreenStack routes={tabRoutes[Tab.Search]} />;
export const SquadNavigator = () => <ScreenStack routes={tabRoutes[Tab.Squad]} />;
export const ProfileNavigator = () => <ScreenStack routes={tabRoutes[Tab.Profile]} />;

/*
 * Builds a table of screens for each tab and a component that mounts it with `ScreenStack`. Each
 * table joins the tab's own screens with the shared ones, so comments or a player's details open
 * inside the tab that the user is in.
 */
import {
  DomainNavigatorNodes as Tab,
  FeedNavigatorNodes as Feed,
  SearchNavigatorNodes as Search,
  SquadNavigatorNodes as Squad,
} from '../core/navigation/routes';
import { tr } from '../i18n/tr';
import { profileStack, sharedScreens } from './screenGroups';
import { type RouteTable, ScreenStack } from './ScreenStack';

/**
 * The tab's own screens come before `sharedScreens` to stay at the head of the table. That is also
 * why the profile tab spreads `profileStack`, whose keys are all in `sharedScreens` already.
 */
export const tabRoutes = {
  [Tab.Feed]: {
    [Feed.Feed]: {},
    [Feed.Activity]: { title: tr('screens.activity.title') },
    ...sharedScreens,
  },
  [Tab.Search]: {
    [Search.SearchRoot]: { title: tr('screens.search.title') },
    ...sharedScreens,
  },
  [Tab.Squad]: {
    [Squad.SquadsRoot]: { title: tr('screens.squads.title') },
    [Squad.FantasyPromo]: { title: 'Fantasy' },
    [Squad.SelectMarketPlatform]: { title: tr('fantasySquad.selectPlatform') },
    ...sharedScreens,
  },
  [Tab.Profile]: {
    ...profileStack,
    ...sharedScreens,
  },
} satisfies Record<string, RouteTable>;

export const FeedNavigator = () => <ScreenStack routes={tabRoutes[Tab.Feed]} />;
export const SearchNavigator = () => <ScreenStack routes={tabRoutes[Tab.Search]} />;
export const SquadNavigator = () => <ScreenStack routes={tabRoutes[Tab.Squad]} />;
export const ProfileNavigator = () => <ScreenStack routes={tabRoutes[Tab.Profile]} />;

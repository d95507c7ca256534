/*
 * Pairs each feature's route table with a function that loads its screens, and merges those tables
 * with the navigators' own routes into one object. The tables are imported statically, so they are
 * there at start-up, while an inline `import()` runs only when its `load` is called. The editor
 * hands over the imported `loadEditor` instead. The list and the merged object are written out
 * separately, so a new feature has to be added to both.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';

import { accountRoutes } from '../accounts/accountRoutes';
import { route } from '../core/navigation/feature';
import { editorRoutes, startRoutes } from '../editor/editorRoutes';
import { loadEditor } from '../editor/loadEditor';
import { createPostRoutes } from '../feed/create/createPostRoutes';
import { feedRoutes } from '../feed/feedRoutes';
import { messagingRoutes } from '../messaging/messagingRoutes';
import { playerRoutes } from '../players/playerRoutes';
import { profileRoutes } from '../profile/profileRoutes';
import { quizRoutes } from '../quiz/quizRoutes';
import { searchRoutes } from '../search/searchRoutes';
import { squadRoutes } from '../squad/squadRoutes';
import { tourRoutes } from '../tours/tourRoutes';

/** Browsers download the screens of each feature when one of them opens. */
export const features = [
  { routes: accountRoutes, load: () => import('../accounts/accountScreens') },
  { routes: createPostRoutes, load: () => import('../feed/create/createPostScreens') },
  { routes: startRoutes, load: () => import('../editor/start/startScreens') },
  { routes: editorRoutes, load: loadEditor },
  { routes: feedRoutes, load: () => import('../feed/feedScreens') },
  { routes: messagingRoutes, load: () => import('../messaging/messagingScreens') },
  { routes: playerRoutes, load: () => import('../players/playerScreens') },
  { routes: profileRoutes, load: () => import('../profile/profileScreens') },
  { routes: quizRoutes, load: () => import('../quiz/quizScreens') },
  { routes: searchRoutes, load: () => import('../search/searchScreens') },
  { routes: squadRoutes, load: () => import('../squad/squadScreens') },
  { routes: tourRoutes, load: () => import('../tours/tourScreens') },
];

/** The parameters may name the screen to show. */
const navigator = route<NavigatorScreenParams<Record<string, object | undefined>> | undefined>();

/**
 * The navigator entries share one value, whose parameters may be undefined. The feature tables are
 * spread after them, so a table with a key such as `feedDomain` would replace the navigator's
 * entry, and of two tables with the same key the later one wins.
 */
export const declaredRoutes = {
  domain: navigator,
  feedDomain: navigator,
  searchDomain: navigator,
  squadDomain: navigator,
  profileDomain: navigator,
  contentEditor: navigator,
  ...accountRoutes,
  ...createPostRoutes,
  ...startRoutes,
  ...editorRoutes,
  ...feedRoutes,
  ...messagingRoutes,
  ...playerRoutes,
  ...profileRoutes,
  ...quizRoutes,
  ...searchRoutes,
  ...squadRoutes,
  ...tourRoutes,
};

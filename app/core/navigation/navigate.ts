import type { NavigationAction } from '@react-navigation/native';

import type { ProfileParams } from './profileParams';
import type { RouteName } from './routes';

/** How the comments screen shows the post above its comments. */
export const CommentsHeaderType = { None: 0, Short: 1, Large: 2 } as const;

/** The routes that take parameters. */
interface KnownParams {
  tagFeed: { tag?: string };
  comments: { postId: string; header: (typeof CommentsHeaderType)[keyof typeof CommentsHeaderType] };
  userByIdProfile: ProfileParams;
  userByNameProfile: ProfileParams;
  squad: { squad?: { id: string } };
  seasons: { player: { fullname: string } };
  playerDetails: { id: string; season?: string; fullname: string; platform: string };
  messages: {
    conversation?: { id: string; title?: string };
    contact?: { username: string; name?: string | null };
  };
}

export type RouteParams = {
  [Name in RouteName]: Name extends keyof KnownParams ? KnownParams[Name] : object | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}

/** A screen's `navigation`, or the navigation container. */
export interface Navigation {
  dispatch(action: NavigationAction): void;
}

/** Opens a screen in the nearest stack that has it, or goes back to it if it is already open there. */
export function navigate<Name extends RouteName>(
  navigation: Navigation,
  name: Name,
  params?: RouteParams[Name],
): void {
  navigation.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } });
}

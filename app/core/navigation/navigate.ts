import type { NavigationAction } from '@react-navigation/native';

import type { declaredRoutes } from '../../navigation/features';
import type { Route } from './feature';

/** How the comments screen shows the post above its comments. */
export const CommentsHeaderType = { None: 0, Short: 1, Large: 2 } as const;

type Declared = typeof declaredRoutes;

/** The routes that can be opened, as the features declare them. */
export type ScreenName = keyof Declared;

export type RouteParams = {
  [Name in ScreenName]: Declared[Name] extends Route<infer Params> ? Params : never;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}

/** A route's name, followed by its parameters if it has any. */
export type Destination = {
  [Name in ScreenName]: undefined extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]];
}[ScreenName];

/** A screen's `navigation`, or the navigation container. */
export interface Navigation {
  dispatch(action: NavigationAction): void;
}

/** Opens a screen in the nearest stack that has it, or goes back to it if it is already open there. */
export function navigate(navigation: Navigation, ...[name, params]: Destination): void {
  navigation.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } });
}

/**
 * A screen that opens another one or goes back. The functions that take it do nothing unless it has the
 * focus, so neither a double tap nor a late response navigates from a covered screen.
 */
interface ScreenInFront extends Navigation {
  isFocused(): boolean;
}

/** Opens a screen on top of this one, even if one with the same route is already open. */
export function push(screen: ScreenInFront, ...destination: Destination): void {
  pushAll(screen, [destination]);
}

/** Opens screens on top of this one, the last in front. */
export function pushAll(screen: ScreenInFront, destinations: Destination[]): void {
  if (!screen.isFocused()) return;
  for (const [name, params] of destinations) screen.dispatch({ type: 'PUSH', payload: { name, params } });
}

/** Opens a screen in place of this one. */
export function replace(screen: ScreenInFront, ...[name, params]: Destination): void {
  if (screen.isFocused()) screen.dispatch({ type: 'REPLACE', payload: { name, params } });
}

/** Goes back from this screen. */
export function leave(screen: ScreenInFront & { goBack(): void }): void {
  if (screen.isFocused()) screen.goBack();
}

type InStack = Navigation & { getState(): { key: string } };

/** Closes exactly this screen. After a wait, `goBack` could close another one that the user has opened. */
export function close(screen: InStack, route: { key: string }): void {
  screen.dispatch({ type: 'POP', payload: { count: 1 }, source: route.key, target: screen.getState().key });
}

/** Closes all but the first screen of this stack, even if a screen delays and repeats the action. */
export function closeAll(screen: InStack): void {
  screen.dispatch({ type: 'POP_TO_TOP', target: screen.getState().key });
}

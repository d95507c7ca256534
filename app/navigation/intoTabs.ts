import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';

import { RootNavigatorNodes } from '../core/navigation/routes';

/**
 * Redirects a navigation from a modal to a screen of the tabs. React Navigation searches only the parent
 * navigators, so it doesn't find these. Returns an action that closes the modal, unless its screens prevent
 * that, and opens the route in the current tab or else in a tab that has it. Returns undefined if no tab has
 * it or the tabs aren't open.
 */
export function intoTabs(
  action: NavigationAction,
  root: NavigationState | PartialState<NavigationState> | undefined,
  tabs: Record<string, object>,
): NavigationAction | undefined {
  const domain = root?.routes.find(({ name }) => name === RootNavigatorNodes.Domain);
  if (!domain || (action.type !== 'NAVIGATE' && action.type !== 'PUSH')) return undefined;

  const { name, params } = action.payload as { name: string; params?: object };
  const open = (inner: object) => ({
    type: 'NAVIGATE',
    payload: { name: RootNavigatorNodes.Domain, params: inner, pop: true },
  });
  if (Object.hasOwn(tabs, name)) return open({ screen: name, params });

  const current = domain.state?.routes[domain.state.index ?? 0]?.name;
  const owners = Object.keys(tabs).filter((tab) => Object.hasOwn(tabs[tab]!, name));
  const tab = owners.find((owner) => owner === current) ?? owners[0];
  if (tab === undefined) return undefined;
  return open({
    screen: tab,
    params: { screen: name, params, initial: false, pop: action.type === 'NAVIGATE' },
  });
}

import { useFocusEffect } from '@react-navigation/native';
import { autorun } from 'mobx';
import { useCallback } from 'react';

import { navigate, type Navigation } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { smoothTimer } from '../../core/timers';
import { type AuthRoute, routeToFollow } from '../accountRules';

/** Navigates once nothing moves any more, unless the store has changed its mind by then. */
function authNavigation(route: AuthRoute, navigation: Navigation): void {
  const { auth } = rootStore;
  smoothTimer(() => auth.nextRoute === route && !auth.registrationCompleted && navigate(navigation, route));
}

/** While the screen is focused it follows the account store's `nextRoute`, also one that was set before. */
export function useAuthNavigation(navigation: Navigation, ownRoute: AuthRoute): void {
  useFocusEffect(
    useCallback(
      () =>
        autorun(() => {
          const route = routeToFollow(rootStore.auth.nextRoute, ownRoute);
          if (route) authNavigation(route, navigation);
        }),
      [navigation, ownRoute],
    ),
  );
}

import { useFocusEffect } from '@react-navigation/native';
import { autorun } from 'mobx';
import { useCallback } from 'react';

import { navigate, type Navigation } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { smoothTimer } from '../../core/timers';
import { type AuthRoute, routeToFollow } from '../accountRules';

/** Navigates when all animations have ended, unless `nextRoute` has changed by then. */
function authNavigation(route: AuthRoute, navigation: Navigation): void {
  const { auth } = rootStore;
  smoothTimer(() => auth.nextRoute === route && !auth.registrationCompleted && navigate(navigation, route));
}

/** Opens the account store's `nextRoute` while this screen is focused, also if it was set before. */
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

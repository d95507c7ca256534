import { NavigationContainerRefContext } from '@react-navigation/native';
import { reaction } from 'mobx';
import { use, useEffect } from 'react';

import { logCatch } from '../core/errors/logError';
import type { Navigation } from '../core/navigation/navigate';
import { rootStore } from '../core/rootStore';
import { showLink, showScreen } from '../messaging/showScreen';
import { push } from '../platform/backend/push';
import { appInfo } from '../platform/device/appInfo';
import { appState } from '../platform/device/appState';
import { badge } from '../platform/notifications/badge';
import { localNotifications, type PressedNotification } from '../platform/notifications/localNotifications';

/** While the tabs are there, turns pressed notifications and opened short links into screens. */
export function useOutsideOpenings(): void {
  // The container hands an action to the stack that the user is in, which a screen's navigation would not.
  const container = use(NavigationContainerRefContext);
  useEffect(() => {
    if (!container) return;
    const stops = [followNotifications(container), followLinks(container)];
    return () => stops.forEach((stop) => stop());
  }, [container]);
}

function followNotifications(navigation: Navigation): () => void {
  function open(notification: PressedNotification | undefined) {
    if (!notification) return;
    showScreen(notification, navigation);
    badge.decrement().catch(logCatch('Unable to decrement badge count'));
  }

  const stopPresses = localNotifications.onPress(open);
  const stopLaunches = appState.watch((state) => {
    if (state !== 'active' || appInfo.system !== 'android') return;
    push.takeLaunching().then(open).catch(logCatch('Get initial message'));
  });
  return () => {
    stopPresses();
    stopLaunches();
  };
}

function followLinks(navigation: Navigation): () => void {
  const { auth } = rootStore;
  return reaction(
    () => (auth.appState === 'active' ? auth.link : undefined),
    (link) => {
      if (!link) return;
      auth.setLink(undefined);
      // A link that started the app is here before the navigators have told the container their state.
      setTimeout(() => showLink(link, navigation));
    },
    { fireImmediately: true },
  );
}

/*
 * Opens the screen behind a pressed notification or an incoming link. Notifications come from two
 * sources, a press in the running app and the push that launched it, and share one path through
 * the push kinds. Links wait in the auth store until the app is active. Both end by closing open
 * dialogs and navigating through the container.
 */
import { NavigationContainerRefContext } from '@react-navigation/native';
import { reaction } from 'mobx';
import { use, useEffect } from 'react';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { logCatch, logError } from '../../core/errors/logError';
import { type Destination, navigate, type Navigation } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { push } from '../../platform/backend/push';
import { appState } from '../../platform/device/appState';
import { uiPriority } from '../../platform/dialogs/uiPriority';
import { badge } from '../../platform/notifications/badge';
import {
  localNotifications,
  type PressedNotification,
} from '../../platform/notifications/localNotifications';
import { type Ids, linkDestination } from './destinations';
import { pushKind } from './pushKinds';

/** Deep links: opens the screens for tapped notifications and short links while the tabs are mounted. */
export function useDeepLinks(): void {
  // The navigation container passes an action to the stack on screen. A screen's `navigation` wouldn't.
  const container = use(NavigationContainerRefContext);
  useEffect(() => {
    if (!container) return;
    // Each call subscribes and returns its own stop function, so unmounting ends them all.
    const stops = [followNotifications(container), followLinks(container)];
    return () => stops.forEach((stop) => stop());
  }, [container]);
}

function open(navigation: Navigation, destination: Destination): void {
  uiPriority.closeAll();
  navigate(navigation, ...destination);
}

function followNotifications(navigation: Navigation): () => void {
  function follow(notification: PressedNotification | undefined) {
    // The app also becomes active without a press, and then there is nothing to follow.
    if (!notification) return;
    // A push of an unknown type opens nothing, but it still lowers the badge.
    openPush(notification.data ?? {}, navigation);
    badge.decrement().catch(logCatch('Unable to decrement badge count'));
  }

  const stopPresses = localNotifications.onPress(follow);
  const stopLaunches = appState.watch((state) => {
    // This asks each time the app becomes active, since a press may be what brought it there.
    if (state === 'active') push.takeLaunching().then(follow).catch(logCatch('Get initial message'));
  });
  return () => {
    stopPresses();
    stopLaunches();
  };
}

function openPush(data: Ids, navigation: Navigation): void {
  const kind = pushKind(data);
  if (!kind) return;
  // A custom push throws on broken JSON or a missing parameter. The error is logged here, so the
  // caller goes on to lower the badge.
  try {
    const destination = kind.opens(data, rootStore.profile.platform);
    const show = () => open(navigation, destination);
    // Navigation is passed as a callback, so the permission check decides whether it runs.
    if (kind.needsPermission) actionWithPermissionCheck(kind.needsPermission, show);
    else show();
  } catch (error) {
    logError('Unable to open notification', error);
  }
}

function followLinks(navigation: Navigation): () => void {
  const { auth } = rootStore;
  // A link that arrives while the app is inactive counts as undefined, and is followed once the
  // state becomes active.
  return reaction(
    () => (auth.appState === 'active' ? auth.link : undefined),
    (link) => {
      if (!link) return;
      // Clearing the link keeps it from opening again at the next return to the foreground. The
      // reaction then runs once more with undefined and stops at the check above.
      auth.setLink(undefined);
      const destination = linkDestination(link.url, rootStore.profile.platform);
      // A link that started the app arrives before the container knows the state of the navigators.
      if (destination) setTimeout(() => open(navigation, destination));
    },
    { fireImmediately: true },
  );
}

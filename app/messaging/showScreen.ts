import { actionWithPermissionCheck } from '../accounts/permissions';
import { logError } from '../core/errors/logError';
import { type Destination, navigate, type Navigation } from '../core/navigation/navigate';
import { NotificationType } from '../core/NotificationType';
import { rootStore } from '../core/rootStore';
import { rightOfWay } from '../platform/dialogs/rightOfWay';
import type { PressedNotification } from '../platform/notifications/localNotifications';
import { linkDestination, notificationDestination } from './destinations';

function open(navigation: Navigation, destination: Destination | undefined): void {
  if (!destination) return;
  rightOfWay.closeAll();
  navigate(navigation, ...destination);
}

/** Opens the screen that a pressed notification is about. */
export function showScreen({ data }: Pick<PressedNotification, 'data'>, navigation: Navigation): void {
  if (!data) return;
  try {
    const destination = notificationDestination(data, rootStore.profile.platform);
    if (data.type === NotificationType.Message)
      actionWithPermissionCheck('comment', () => open(navigation, destination));
    else open(navigation, destination);
  } catch (error) {
    logError('Unable to open notification', error);
  }
}

/** Opens the screen that a short link leads to. */
export function showLink({ url }: { url?: string }, navigation: Navigation): void {
  if (url) open(navigation, linkDestination(url, rootStore.profile.platform));
}

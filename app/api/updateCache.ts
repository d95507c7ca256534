import { NotificationType } from '../core/NotificationType';
import type { PushMessage } from '../platform/backend/protocol';
import type { AppStateStatus } from '../platform/device/appState';

type PushData = PushMessage['data'];
type Refresh = 'refreshProfile' | 'refreshProfiles';

export type ShowNotification = (
  title: string,
  body: string,
  image: string,
  channelId: 'general',
  data: PushData,
) => unknown;

const refreshesByType = new Map<string | undefined, Refresh[]>([
  [NotificationType.Follow, ['refreshProfile', 'refreshProfiles']],
  [NotificationType.Like, ['refreshProfile']],
  [NotificationType.CopySquad, ['refreshProfiles']],
]);

/** Turns a push message into a notification, and makes the screens it concerns ask the server again. */
export function updateCache(
  message: Partial<PushMessage> | undefined,
  counters: Record<Refresh, () => void>,
  chat: { addMessage(data: PushData, appState: AppStateStatus): void },
  appState: AppStateStatus,
  showNotification: ShowNotification,
): void {
  const data = message?.data;
  if (!data) return;
  // The chat store shows its own notification, and only if that chat is not open.
  if (data.type === NotificationType.Message) return chat.addMessage(data, appState);

  const { title = '', body = '' } = message.notification ?? {};
  if (appState === 'active' && (title || body))
    showNotification(title, body, data.image ?? '', 'general', data);
  for (const refresh of refreshesByType.get(data.type) ?? []) counters[refresh]();
}

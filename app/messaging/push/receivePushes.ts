/*
 * Routes each incoming push to what it affects. In the foreground, the message in the auth store
 * triggers a reaction that marks responses stale, then either hands the data to the chat store or
 * shows a notification and raises counters. In the background, only the badge changes.
 */
import { reaction } from 'mobx';

import { markResponsesStale } from '../../api/links/staleResponses';
import { rootStore } from '../../core/rootStore';
import type { PushMessage } from '../../platform/backend/protocol';
import { push } from '../../platform/backend/push';
import { badge } from '../../platform/notifications/badge';
import { pushKind } from './pushKinds';
import { showNotification } from './showNotification';

/** Called once at start. */
export function receivePushes(): void {
  reaction(
    () => rootStore.auth.message,
    (message) => message && receive(message),
  );
  // The system shows a background push by itself: showing it here too would make it appear twice.
  push.setBackgroundHandler(() => badge.increment());
}

function receive({ notification, data }: PushMessage): void {
  markResponsesStale();
  const { auth, cache, chat } = rootStore;
  const kind = pushKind(data);
  // Chat messages stop here, so they get no general notification.
  if (kind?.toChat) return chat.addMessage(data, auth.appState);

  const { title, body } = notification ?? {};
  // A push with neither title nor body shows nothing, but still raises its counters below.
  if (auth.appState === 'active' && (title || body))
    showNotification(title, body, data.image, 'general', data);
  // An unknown type has no counters, though its notification is still shown.
  for (const refresh of kind?.refreshes ?? []) cache[refresh]();
}

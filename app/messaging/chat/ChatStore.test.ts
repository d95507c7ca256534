import { expect, test, vi } from 'vitest';

import type { AppStateStatus } from '../../platform/device/appState';
import { ChatStore } from './ChatStore';

const message = { conversationId: 'c', author: 'anna', text: 'Hello' };

test.each<[string, string, AppStateStatus, number[], number]>([
  ['the open chat refreshes it', 'c', 'active', [1, 0, 1], 0],
  ['another chat notifies', 'other', 'active', [0, 1, 1], 1],
  ['another chat only counts while the app is not in front', 'other', 'inactive', [0, 0, 1], 0],
])('a message for %s', (_, open, state, counters, notifications) => {
  const notify = vi.fn();
  const chat = new ChatStore(notify);
  chat.joinChat(open);
  chat.addMessage(message, state);
  expect([chat.chatNeedsUpdate, chat.conversationListNeedsUpdate, chat.messagesCountNeedsUpdate]).toEqual(
    counters,
  );
  expect(notify.mock.calls).toEqual(
    Array(notifications).fill(['@anna sent message', 'Hello', undefined, 'chat', message]),
  );
});

/*
 * Feeds messages into a fake store and records, in order, what each one causes: a notification, a
 * chat message or a refresh. The reaction under test is started once and serves all rows, so the
 * list of effects is emptied before each message.
 */
import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';

import { setRootStore } from '../../core/rootStore';
import type { PushMessage } from '../../platform/backend/protocol';
import type { AppStateStatus } from '../../platform/device/appState';
import { localNotifications } from '../../platform/notifications/localNotifications';
import { receivePushes } from './receivePushes';

const effects: string[] = [];
/**
 * The name is recorded during the call itself, before the returned promise settles.
 */
const note = (effect: string) => async () => void effects.push(effect);

vi.spyOn(localNotifications, 'display').mockImplementation(note('notification'));
const auth = observable<{ message?: PushMessage; appState: AppStateStatus }>({ appState: 'active' });
const cache = { refreshProfile: note('profile'), refreshProfiles: note('profiles') };
setRootStore({ auth, cache, chat: { addMessage: note('chat') } } as never);
// The reaction reads the store as soon as it is created, so the store must be set before this.
receivePushes();

const notification = { title: 'Anna', body: '' };

// An inactive app gets refreshes but no notification, and a chat message goes to the chat store
// alone.
test.each<[Omit<PushMessage, 'messageId'>, AppStateStatus, string[]]>([
  [{ notification, data: { type: 'like' } }, 'active', ['notification', 'profile']],
  [{ data: { type: 'like' } }, 'active', ['profile']],
  [{ notification, data: { type: 'follow' } }, 'inactive', ['profile', 'profiles']],
  [{ data: { type: 'copySquad' } }, 'active', ['profiles']],
  [{ notification, data: { type: 'message' } }, 'active', ['chat']],
  [{ notification, data: { type: 'custom' } }, 'active', ['notification']],
  [{ notification, data: { type: 'unheardOf' } }, 'active', ['notification']],
])('%j while %s leads to %j', (message, appState, expected) => {
  effects.length = 0;
  // Each row assigns a new message object, so the reaction runs although the id stays the same.
  runInAction(() => Object.assign(auth, { appState, message: { messageId: '1', ...message } }));
  // Without an image nothing is awaited before the display call, so all effects are already
  // recorded here.
  expect(effects).toEqual(expected);
});

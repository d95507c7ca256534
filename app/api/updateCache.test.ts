import { expect, test } from 'vitest';

import type { PushMessage } from '../platform/backend/protocol';
import type { AppStateStatus } from '../platform/device/appState';
import { updateCache } from './updateCache';

const notification = { title: 'Anna', body: '' };

test.each<[Partial<PushMessage>, AppStateStatus, string[]]>([
  [{ notification, data: { type: 'like' } }, 'active', ['notification', 'feed', 'profile']],
  [{ data: { type: 'like' } }, 'active', ['feed', 'profile']],
  [{ notification, data: { type: 'follow' } }, 'inactive', ['profile', 'profiles']],
  [{ data: { type: 'comment' } }, 'active', ['feed']],
  [{ data: { type: 'copySquad' } }, 'active', ['feed', 'profiles', 'mySquads', 'squads']],
  [{ notification, data: { type: 'message' } }, 'active', ['chat']],
  [{ notification, data: { type: 'custom' } }, 'active', ['notification']],
  [{ notification }, 'active', []],
])('%j while %s leads to %j', (message, appState, expected) => {
  const effects: string[] = [];
  const note = (effect: string) => () => void effects.push(effect);
  const counters = {
    refreshFeed: note('feed'),
    refreshProfile: note('profile'),
    refreshProfiles: note('profiles'),
    refreshSquads: note('squads'),
    refreshMySquads: note('mySquads'),
  };
  updateCache(message, counters, { addMessage: note('chat') }, appState, note('notification'));
  expect(effects).toEqual(expected);
});

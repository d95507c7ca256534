import { expect, test } from 'vitest';

import type { PushMessage } from '../platform/backend/protocol';
import type { AppStateStatus } from '../platform/device/appState';
import { updateCache } from './updateCache';

const notification = { title: 'Anna', body: '' };

test.each<[Partial<PushMessage>, AppStateStatus, string[]]>([
  [{ notification, data: { type: 'like' } }, 'active', ['notification', 'profile']],
  [{ data: { type: 'like' } }, 'active', ['profile']],
  [{ notification, data: { type: 'follow' } }, 'inactive', ['profile', 'profiles']],
  [{ data: { type: 'copySquad' } }, 'active', ['profiles']],
  [{ notification, data: { type: 'message' } }, 'active', ['chat']],
  [{ notification, data: { type: 'custom' } }, 'active', ['notification']],
  [{ notification }, 'active', []],
])('%j while %s leads to %j', (message, appState, expected) => {
  const effects: string[] = [];
  const note = (effect: string) => () => void effects.push(effect);
  const counters = {
    refreshProfile: note('profile'),
    refreshProfiles: note('profiles'),
  };
  updateCache(message, counters, { addMessage: note('chat') }, appState, note('notification'));
  expect(effects).toEqual(expected);
});

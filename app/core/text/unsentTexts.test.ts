// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { setSession } from '../../platform/backend/session';
import { newWriting, textKeepers, unsentTexts } from './unsentTexts';

let userId = 'ana';
const session = { userId: () => userId, idToken: async () => undefined };
setSession(session);

test('what failed, what is on its way and what stands in a field is there when the app was ended, for its author', async () => {
  const failed = newWriting('Failed');
  unsentTexts.keep('post', failed);
  const sending = Promise.withResolvers<boolean>();
  const arrival = unsentTexts.arrives('chat', newWriting('On its way'), sending.promise);
  textKeepers.add(() => unsentTexts.keep('squad', newWriting('Half a sen')));
  unsentTexts.store();
  sending.resolve(true);
  await arrival;
  expect(unsentTexts.take('chat').text).toBe('');

  vi.resetModules();
  (await import('../../platform/backend/session')).setSession(session);
  const { unsentTexts: nextRun } = await import('./unsentTexts');
  userId = 'ben';
  expect(nextRun.take('post').text).toBe('');
  userId = 'ana';
  expect(nextRun.take('post')).toEqual(failed);
  expect(nextRun.take('chat').text).toBe('On its way');
  expect(nextRun.take('squad').text).toBe('Half a sen');
});

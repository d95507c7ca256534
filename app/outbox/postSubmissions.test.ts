// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';

import type { PlayerList } from '../api/generated/playerFragments';
import { PostDraft } from '../feed/create/PostDraft';
import { setSession } from '../platform/backend/signIn/session';
import { sendableIdOf } from './idempotencyKeys';
import { postSubmissions, versionOf } from './postSubmissions';

const signIn = (id: string) => setSession({ userId: () => id, idToken: async () => undefined });
beforeEach(() => {
  signIn('ana');
  postSubmissions.forget('ana');
});

const keyFor = (version: string) => postSubmissions.keyFor('draft', version);

test('a post that is sent again keeps its key until something is changed', () => {
  const draft = new PostDraft({});
  const submission = (picture = 'picture') => postSubmissions.keyFor(draft.id, versionOf(draft, picture));
  const key = submission();
  expect(submission()).toBe(key);
  const changes = [
    () => draft.setText('Hello!'),
    () => draft.setOriginalQuality(true),
    () => draft.addImages(['a']),
    () => draft.tagPlayer({ id: 'a', season: '25' } as PlayerList),
  ];
  const keys = [key, ...changes.map((change) => (change(), submission())), submission('other picture')];
  expect([new Set(keys).size, new Set(keys.map(sendableIdOf)).size]).toEqual([6, 1]);
});

test('a post that is changed after it was accepted is a new post, and each is reported once', () => {
  const [first, second] = [keyFor('Suberb'), keyFor('Superb')];
  expect([first, second, first].map(postSubmissions.markAccepted)).toEqual(['Suberb', undefined, undefined]);
  expect(keyFor('Suberb')).toBe(first);
  expect(sendableIdOf(keyFor('Superb'))).not.toBe(sendableIdOf(second));
});

test("a user's submissions are deleted with the account, and no other user's", () => {
  const key = keyFor('Superb');
  for (const owner of ['guest', 'ana']) {
    postSubmissions.forget(owner);
    expect(keyFor('Superb') === key).toBe(owner === 'guest');
  }
});

test.each([
  ['was accepted', { accepted: true, text: 'Hello', hours: 0, same: false }],
  ['got no response', { accepted: false, text: '', hours: 0.5, same: true }],
  ['got no response days ago', { accepted: false, text: '', hours: 50, same: false }],
  [
    'got no response days ago, and still has its text',
    { accepted: false, text: 'Hello', hours: 50, same: true },
  ],
])('a post that %s is the same when it is begun again: $same', (_, { accepted, text, hours, same }) => {
  const key = keyFor(text);
  if (accepted) postSubmissions.markAccepted(key);
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
  postSubmissions.beginAgain('draft', text);
  expect(keyFor(text) === key).toBe(same);
  vi.restoreAllMocks();
});

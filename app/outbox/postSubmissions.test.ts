// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';

import type { PlayerList } from '../api/generated/playerFragments';
import { PostDraft } from '../feed/create/PostDraft';
import { setSession } from '../platform/backend/session';
import { postSubmissions } from './postSubmissions';

const signIn = (id: string) => setSession({ userId: () => id, idToken: async () => undefined });
beforeEach(() => {
  signIn('ana');
  postSubmissions.forget('ana');
});

const keyFor = (version: string) => postSubmissions.keyFor('draft', version);
const idOf = (key: string) => key.split('/')[0];

test('what is sent again is the same request until something is changed', () => {
  const draft = new PostDraft({});
  const submission = (picture = 'picture') => postSubmissions.keyFor(draft.id, draft.versionWith(picture));
  const key = submission();
  expect(submission()).toBe(key);
  const changes = [
    () => draft.setText('Hello!'),
    () => draft.setOriginalQuality(true),
    () => draft.addImages(['a']),
    () => draft.tagPlayer({ id: 'a', season: '25' } as PlayerList),
  ];
  const keys = [key, ...changes.map((change) => (change(), submission())), submission('other picture')];
  expect([new Set(keys).size, new Set(keys.map(idOf)).size]).toEqual([6, 1]);
});

test('what is changed after a version is out is another post, and each is told as out once', () => {
  const [first, second] = [keyFor('Suberb'), keyFor('Superb')];
  expect([first, second, first].map(postSubmissions.noteMade)).toEqual(['Suberb', undefined, undefined]);
  expect(keyFor('Suberb')).toBe(first);
  expect(idOf(keyFor('Superb'))).not.toBe(idOf(second));
});

test("what a user has sent is forgotten with his account, and no other user's", () => {
  const key = keyFor('Superb');
  for (const owner of ['guest', 'ana']) {
    postSubmissions.forget(owner);
    expect(keyFor('Superb') === key).toBe(owner === 'guest');
  }
});

test.each([
  ['is out', { made: true, text: 'Hello', hours: 0, same: false }],
  ['got no answer', { made: false, text: '', hours: 0.5, same: true }],
  ['got no answer days ago', { made: false, text: '', hours: 50, same: false }],
  ['got no answer days ago, and still has its text', { made: false, text: 'Hello', hours: 50, same: true }],
])('a post that %s is begun again', (_, { made, text, hours, same }) => {
  const key = keyFor(text);
  if (made) postSubmissions.noteMade(key);
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
  postSubmissions.beginAgain('draft', text);
  expect(keyFor(text) === key).toBe(same);
  vi.restoreAllMocks();
});

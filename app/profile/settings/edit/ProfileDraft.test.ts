import { expect, test, vi } from 'vitest';

import { ProfileDraft } from './ProfileDraft';

const record = { name: null, bio: 'Hi', avatarPath: 'http://a', backgroundPath: 'http://b', platform: 'pc' };
const unchanged = { ...record, name: '', xboxNickname: '', psNickname: '', pcNickname: '' };

function setUp() {
  const upload = vi.fn(async (path: string) => path.replace('file:', 'http:'));
  const send = vi.fn(async (_variables: object) => {});
  const load = vi.fn(async () => record);
  return { draft: new ProfileDraft(record, 'xbox', { load, upload, send }), load, upload, send };
}

test.each<[string, (draft: ProfileDraft) => void, object, string[]]>([
  ['nothing', () => {}, {}, []],
  ['the name', (draft) => draft.edit({ name: 'Ann' }), { name: 'Ann', platform: 'xbox' }, []],
  [
    'the avatar twice, and the background away',
    (draft) => {
      draft.setPicture('avatarPath', 'file://first');
      draft.setPicture('avatarPath', 'file://second');
      draft.setPicture('backgroundPath', '');
    },
    { avatarPath: 'http://second', backgroundPath: '' },
    ['file://second'],
  ],
])('a double save after changing %s', async (_, change, changed, uploads) => {
  const { draft, upload, send } = setUp();
  change(draft);
  expect(await Promise.all([draft.save(), draft.save()])).toEqual([true, false]);
  expect(send.mock.calls).toEqual([[{ ...unchanged, ...changed }]]);
  expect(upload.mock.calls.flat()).toEqual(uploads);
});

test('changes from another device stay, except in fields that were changed here', async () => {
  const { draft, load, send } = setUp();
  load.mockResolvedValue({ ...record, bio: 'Left back', avatarPath: 'http://theirs' });
  draft.edit({ name: 'Ann' });
  await draft.save();
  expect(send.mock.calls).toMatchObject([
    [{ name: 'Ann', bio: 'Left back', avatarPath: 'http://theirs', backgroundPath: 'http://b' }],
  ]);
});

test('a field that is set back to its old value is sent too, if the response to another value was lost', async () => {
  const { draft, load, send } = setUp();
  send.mockRejectedValueOnce(new Error('offline'));
  draft.edit({ bio: 'Left back' });
  await expect(draft.save()).rejects.toThrow('offline');
  load.mockResolvedValue({ ...record, bio: 'Left back' });
  draft.edit({ bio: 'Hi' });
  await draft.save();
  expect(send.mock.lastCall).toMatchObject([{ bio: 'Hi' }]);
});

test('a text that is too long blocks the save until it is shortened', async () => {
  const { draft, send } = setUp();
  draft.edit({ bio: undefined });
  draft.edit({ name: 'Ann' });
  expect(await draft.save()).toBe(false);
  draft.edit({ bio: '' });
  await draft.save();
  expect(send.mock.calls).toMatchObject([[{ name: 'Ann', bio: '' }]]);
});

test('after a failed upload nothing is sent, and the next attempt uploads only what is missing', async () => {
  const { draft, upload, send } = setUp();
  draft.setPicture('backgroundPath', 'file://pitch');
  draft.setPicture('avatarPath', 'file://face');
  upload.mockResolvedValueOnce('http://face').mockRejectedValueOnce(new Error('offline'));
  await expect(draft.save()).rejects.toThrow('offline');
  expect(send).not.toHaveBeenCalled();

  await draft.save();
  expect(upload.mock.calls.flat()).toEqual(['file://face', 'file://pitch', 'file://pitch']);
  expect(send.mock.calls).toMatchObject([[{ avatarPath: 'http://face', backgroundPath: 'http://pitch' }]]);
});

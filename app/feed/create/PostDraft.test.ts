import { expect, test } from 'vitest';

import type { PlayerList } from '../../api/generated/playerFragments';
import { playerKey, PostDraft } from './PostDraft';

const limits = { maxPostImages: 3, maxTaggedPlayers: 3 };
const player = (id: string, season = '25') => ({ id, season }) as PlayerList;

test("the editor's players are tagged once each, as far as the limit goes", () => {
  const selectedPlayers = [player('a'), player('a'), player('a', '24'), player('b'), player('c')];
  const draft = new PostDraft(limits, { selectedPlayers });
  expect(draft.selectedPlayers.map(playerKey)).toEqual(['a_25', 'a_24', 'b_25']);
  expect(draft).toMatchObject({ tagPlayerAvailable: false, photosLeft: 3 });
});

test('of more photos than there is room for, the first are taken', () => {
  const draft = new PostDraft(limits);
  draft.addImages(['a']);
  draft.addImages(['b', 'c', 'd']);
  expect(draft).toMatchObject({ selectedImages: ['a', 'b', 'c'], photosLeft: 0, tagPlayerAvailable: true });
});

test('what is sent again is the same request until something is changed, also from a draft that was kept before', () => {
  const first = new PostDraft(limits);
  first.setText('Hello');
  const keyOf = (draft: PostDraft, picture = 'picture') => draft.keyFor(draft.versionWith(picture));
  const kept = JSON.stringify(first.written);
  const key = keyOf(first);
  const draft = new PostDraft(limits, JSON.parse(kept));
  expect(keyOf(draft)).toBe(key);
  const changes = [
    () => draft.setText('Hello!'),
    () => draft.setOriginalQuality(true),
    () => draft.addImages(['a']),
    () => draft.tagPlayer(player('a')),
  ];
  const keys = [key, ...changes.map((change) => (change(), keyOf(draft))), keyOf(draft, 'other picture')];
  expect([new Set(keys).size, new Set(keys.map((each) => each.split('/')[0])).size]).toEqual([6, 1]);

  draft.sent.made = draft.versionWith('other picture');
  expect(keyOf(draft, 'other picture')).toBe(keys.at(-1));
  expect(keyOf(draft).split('/')[0]).not.toBe(key.split('/')[0]);
});

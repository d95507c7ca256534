/*
 * Checks how recent picks are ordered, capped at seven, merged into a loaded list and validated
 * when read from storage.
 */
import { expect, test } from 'vitest';

import { allPicksFirst, loadedPicksFirst, recentPicks, withPick } from './recentPicks';

/**
 * Each character becomes one item, so 'cab' means the ids c, a and b in that order.
 */
const items = (ids: string) => [...ids].map((id) => ({ id }));

test.each([
  ['', 'a', 'a'],
  ['abc', 'c', 'cab'],
  ['abcdefg', 'h', 'habcdef'],
  ['abcdefg', 'd', 'dabcefg'],
])('after the picks "%s", picking %s keeps "%s"', (earlier, id, kept) => {
  expect(withPick(items(earlier), { id })).toEqual(items(kept));
});

test('picks lead a list: the loaded ones in its order, or all of them, newest first', () => {
  // The pick x is not among the loaded items, so only allPicksFirst returns it.
  const [loaded, picks] = [items('abcd'), items('dxb')];
  expect(loadedPicksFirst(loaded, picks)).toEqual(items('bdac'));
  expect(allPicksFirst(loaded, picks)).toEqual(items('dxbac'));
});

test('damaged picks read as none', () => {
  const picks = recentPicks<{ id: string; imagePath?: string }>('picks', 'imagePath');
  picks.set([{ id: 'a', imagePath: 'a.png' }]);
  expect(picks.get()).toHaveLength(1);
  // The required imagePath is missing here, so the whole list fails validation.
  picks.set([{ id: 'a' }]);
  expect(picks.get()).toEqual([]);
});

// @vitest-environment happy-dom
import { afterEach, expect, test } from 'vitest';

import { setRootStore } from '../core/rootStore';
import { syncTexts } from '../platform/storage/syncTexts';
import type { RootStore } from '../RootStore';
import { FilterFactory } from './filters/playerFilters';
import { recentFilters, recentFirst, rememberFilter, selectedFilters } from './filters/storedFilters';
import { recentNames, rememberName } from './nameOptions';
import { storedPlayerView, storedSeason, storedSortOrder } from './storedChoices';

const currentSeason = { id: '25', name: 'EAFC25', current: true };
// The default of storedSeason reads `currentSeason` from the root store, so the store must be set
// before the tests ask for it.
setRootStore({ currentSeason } as RootStore);
// Keeps the choices of one test from reaching the next, which expects the default lists.
afterEach(() => window.localStorage.clear());

// Covers text that is cut off, a wrong type and a value outside the permitted set. "Popular" is a
// case of its own: it names a sort order, but only the number is accepted. The fallbacks 6 and 2
// are SortOrder.Popular and PlayerViewType.GridLarge.
test.each([
  ['{"id": "2', storedSeason, currentSeason],
  ['{"id": 24, "name": "EAFC24"}', storedSeason, currentSeason],
  ['null', storedSeason, currentSeason],
  ['"Popular"', storedSortOrder, 6],
  ['9', storedSortOrder, 6],
  ['3', storedPlayerView, 2],
  ['{}', selectedFilters, []],
  ['[null]', selectedFilters, []],
  ['[{"name": "1-2", "type": "price", "id": "price", "image": "", "min": "1"}]', selectedFilters, []],
])('the damaged value %s reads as the default', (text, stored, fallback) => {
  syncTexts.set(stored.key, text);
  expect(stored.get()).toEqual(fallback);
});

test('a chosen filter becomes the first of 21 recent ones', () => {
  // Takes the second of the default filters, so that the move to the front is visible.
  const [, france] = recentFilters.get();
  rememberFilter(france!);
  expect(
    recentFilters
      .get()
      .map(({ name }) => name)
      .slice(0, 3),
  ).toEqual(['France', 'ST', 'Brazil']);

  // Thirty new filters exceed the limit, so older ones have to drop out.
  for (let number = 0; number < 30; number++) rememberFilter(FilterFactory.fromPosition(`P${number}`)!);
  expect(recentFilters.get()).toHaveLength(21);
});

test('recent filters come first in the results, and the type distinguishes equal ids', () => {
  // The league is found second but expected first, because only the league is among the recent
  // filters. Matching by id alone would keep the nation in front.
  const found = [FilterFactory.fromNation('13')!, FilterFactory.fromLeague('13')!];
  expect(recentFirst(found, recentFilters.get()).map(({ type }) => type)).toEqual(['league', 'nation']);
});

test('eleven recent names are stored, each title once', () => {
  // These are 13 different titles, with "k" twice. The second "k" moves to the front, and "a" and
  // "b" drop out as the oldest.
  for (const title of 'abcdefghijklmk') rememberName({ title, subtitle: '' });
  expect(
    recentNames
      .get()
      .map(({ title }) => title)
      .join(''),
  ).toBe('kmljihgfedc');
});

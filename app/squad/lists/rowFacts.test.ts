/*
 * Checks the facts on a squad's row at the values where the result changes.
 */
import { expect, test } from 'vitest';

import type { FantasySquadList } from '../../api/generated/squadFragments';
import { countOfSeason, listedPrice, teamChemistryStars } from './rowFacts';

// The inputs sit on both sides of the limits 11, 21 and 33; 32 still gives two stars.
test('only full chemistry earns the third star', () => {
  expect([0, 10, 11, 20, 21, 32, 33].map(teamChemistryStars)).toEqual([0, 0, 1, 1, 2, 2, 3]);
});

test.each([
  [true, [1, 1, 1, 3]],
  [false, [1, 2, 1, 3]],
])('the price on each platform, with the counter model %s', (newChemistry, prices) => {
  // Each field has its own price, so the result tells which one was read: `st` falls back to
  // `psPrice`, 1.
  const squad = { newChemistry, psPrice: 1, xboxPrice: 2, pcPrice: 3 };
  expect(['ps', 'xbox', 'st', 'pc'].map((platform) => listedPrice(squad, platform))).toEqual(prices);
});

test('old and empty squads leave room for new ones', () => {
  const squad = (...seasons: string[]) =>
    ({ bestPlayers: seasons.map((season) => ({ player: { season } })) }) as FantasySquadList;
  expect(countOfSeason([squad('24', '25'), squad('24'), squad()], '25')).toBe(1);
});

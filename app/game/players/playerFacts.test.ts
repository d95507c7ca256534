/*
 * Checks the price helpers and the helpers for stats, ratings and labels on small hand-made
 * players. The inputs are chosen so that a wrong field or a skipped rule changes the expected
 * value.
 */
import { expect, test } from 'vitest';

import { makeDefaultPlayer } from './defaultPlayer.ts';
import {
  calculatePlayerRanks,
  heightLabel,
  isIconVersion,
  playerDescription,
  totalCardStats,
  totalStats,
} from './playerFacts.ts';
import { playerPrice, priceDifference } from './playerPrice.ts';

/**
 * Three different prices, so the result tells which field was read.
 */
const prices = { latestPsPrice: 1, latestXboxPrice: 2, latestPcPrice: 3 };

test.each([
  ['22', [1, 2, 3, 1]],
  ['23', [1, 1, 3, 1]],
  ['KOVIRA22', [1, 1, 3, 1]],
  [undefined, [1, 1, 3, 1]],
])('in season %s the four platforms pay %j', (season, expected) => {
  // Only season 22 has an Xbox price of its own. 'st' is neither 'pc' nor 'xbox' and falls back to
  // the PlayStation price.
  expect(['ps', 'xbox', 'pc', 'st'].map((platform) => playerPrice({ ...prices, season }, platform))).toEqual(
    expected,
  );
});

test('only a bought card gains or loses', () => {
  // 3 - 10 = -7. A purchase price of 0 or null means that there is nothing to compare with.
  expect(
    [10, 0, null].map((purchasePrice) => priceDifference({ player: prices, purchasePrice }, 'pc')),
  ).toEqual([-7, 0, 0]);
});

const face = { pace: 1, dribbling: 2, defending: 3, shooting: 4, passing: 5, physical: 6 };
const keeper = { gkdiving: 11, gkhandling: 12, gkkicking: 13, gkreflexes: 14, speed: 15, gkpositioning: 16 };

// The second row has a pace, so the face stats are printed under the keeper's labels. In the
// third, pace is null and the gk fields step in.
test.each([
  [{ position: 'ST', ...face }, '1 PAC   2 DRI   3 DEF \n4 SHO  5 PAS  6 PHY'],
  [{ position: 'GK', ...face, ...keeper }, '1 DIV   2 HAN   3 KIC \n4 REF  5 SPE  6 POS'],
  [{ position: 'GK', pace: null, ...keeper }, '11 DIV   12 HAN   13 KIC \n14 REF  15 SPE  16 POS'],
])('describes %j', (player, text) => expect(playerDescription(player)).toBe(text));

test('face stats and detailed stats are summed apart', () => {
  const player = { ...makeDefaultPlayer('A'), dribblingStat: 70, aggression: 5, gkdiving: 50 };
  // Six face stats of 90 make 540, and 70 + 5 = 75. The 50 of gkdiving is in neither sum.
  expect([totalCardStats(player), totalStats(player)]).toEqual([540, 75]);
});

test('a rating at a position weighs the stats that the player has', () => {
  const weights = { ST: { finishing: 0.5, volleys: 0.25 }, CB: { marking: 1 } };
  // 81 × 0.5 + 60 × 0.25 = 55.5. The missing marking counts as 0.
  expect(calculatePlayerRanks({ finishing: 81, volleys: 60 }, weights)).toEqual([
    { position: 'ST', value: 55.5 },
    { position: 'CB', value: 0 },
  ]);
});

test('a height that rounds up to a whole foot has no inches', () => {
  expect([180, 182].map(heightLabel)).toEqual(["180cm|5'11''", "182cm|6'0''"]);
});

test('a swap token is not an icon', () => {
  expect(['Prime ICON', 'Icon Swaps', 'Hero'].map(isIconVersion)).toEqual([true, false, false]);
});

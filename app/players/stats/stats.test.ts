/*
 * Checks the way from a chemistry style to a boosted player, then the comparison of two players
 * and the edges of the colour bands. The players come from testPlayer, which gives all stats one
 * value, so a result that differs from it comes from an override or a boost.
 */
import { describe, expect, test } from 'vitest';

import { hasChemistryBonus } from '../../game/tables';
import { testPlayer } from './testPlayer';
import { playerAttributes } from './statGroups';
import { statsColor } from './statsColor';
import { chemStyleStats, noPreview, type PlayerStats, updatePlayerWithStats } from './statTable';

/**
 * The table must be built from the same unboosted player that it is applied to, since its totals
 * replace the player's values.
 */
const boosted = (player: PlayerStats, style: string | null, level: number) =>
  updatePlayerWithStats(player, chemStyleStats(player, { style, level }));

describe('a chemistry style', () => {
  test('raises its stats up to 99, and the face stat to their weighted mean', () => {
    // Volleys start at 95, so the limit of 99 leaves room for a raise of only 4.
    const player = testPlayer(80, { acceleration: 78, sprintspeed: 82, volleys: 95 });
    // Both pace stats rise by 8 (78 to 86, 82 to 90), so their weighted mean also rises by 8, from
    // 80 to 88.
    const table = chemStyleStats(player, { style: 'Hunter', level: 3 });
    expect(table.pace).toEqual([
      { id: 'pace', value: 80, totalStat: 88, diffStat: 8 },
      { id: 'acceleration', value: 78, totalStat: 86, diffStat: 8 },
      { id: 'sprintspeed', value: 82, totalStat: 90, diffStat: 8 },
    ]);
    expect(updatePlayerWithStats(player, table)).toMatchObject({ pace: 88, volleys: 99, marking: 80 });
  });

  // Here `dribbling` is the face stat, which rises by 7, and `dribblingStat` the detailed one,
  // which rises by 12.
  test('tells the dribbling stat from its group, and leaves composure alone', () => {
    expect(boosted(testPlayer(70), 'finisher', 3)).toMatchObject({
      dribblingStat: 82,
      dribbling: 77,
      composure: 70,
    });
  });

  test.each([noPreview, { style: null, level: 3 }, { style: 'hunter', level: 0 }])(
    'changes nothing as %o, even where the detailed stats lie above the face stat',
    (preview) => {
      // Acceleration and sprint speed stay at 80, so a raise taken as their mean minus the face
      // stat would wrongly be 20.
      const player = testPlayer(80, { pace: 60 });
      expect(hasChemistryBonus(chemStyleStats(player, preview))).toBe(false);
      expect(boosted(player, preview.style, preview.level)).toEqual(player);
    },
  );

  test("uses the keeper's own tables, and adds no face stat that the keeper lacks", () => {
    // The null must survive: its raise is 0, and updatePlayerWithStats copies only entries with a
    // raise. Otherwise shooting would turn into 0.
    const keeper = testPlayer(50, { position: 'GK', shooting: null });
    expect(boosted(keeper, 'hunter', 3)).toEqual(keeper);
    expect(boosted(keeper, 'cat', 3)).toEqual({ ...keeper, acceleration: 54, pace: 52 });
  });
});

// The difference is the compared player minus the first, so agility gives 68 - 70 = -2. The face
// stat stays 70, as it is read and not recalculated.
test("a stat group shows the compared player's values and the difference", () => {
  const player = testPlayer(70);
  expect(playerAttributes(player).pace.difference).toEqual([]);
  expect(playerAttributes(player, testPlayer(70, { dribblingStat: 75, agility: 68 })).dribbling).toEqual({
    labels: ['Dribbling', 'Agility', 'Balance', 'Ball Control', 'Dribbling', 'Reaction', 'Composure'],
    values: [70, 68, 70, 70, 75, 70, 70],
    difference: [0, -2, 0, 0, 5, 0, 0],
  });
});

// Each band is tried at both ends. The fractions show that values aren't rounded up: 79.9 keeps
// the colour of 70.
test.each([
  ['#bd2f2f', 0, 49.9],
  ['#c87909', 50, 69],
  ['#e8b516', 70, 79.9],
  ['#99cf46', 80, 89],
  ['#4e8142', 90, 99],
])('%s is the colour of %d to %d', (colour, lowest, highest) => {
  expect([statsColor(lowest).fill, statsColor(highest).fill]).toEqual([colour, colour]);
});

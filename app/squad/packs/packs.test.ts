/*
 * Checks which cards of a pack the reserve list keeps and in which order, and how the contents of
 * a reward become titled lines.
 */
import { expect, test } from 'vitest';

import type { Reward } from '../../api/generated/rewards';
import { rewardLines } from './goods';
import { unassignedCards } from './unassignedCards';

test('the reserve lists special versions first, then better metals, then higher ratings', () => {
  const card = (version: string, rating: number, squadPosition = 'res') => ({
    squadPosition,
    player: { version, rating },
  });
  const best = [
    card('totw', 80),
    card('sudamericana_gold_rare', 85),
    card('gold_rare', 84),
    card('gold_non-rare', 88),
    card('gold_non-rare', 70),
    card('bronze_non_rare', 64),
  ];
  // The input is the expected list reversed, so an unsorted result fails. The `pos0` card would
  // rank first if its position did not exclude it.
  expect(unassignedCards([card('toty', 99, 'pos0'), ...best.toReversed()])).toEqual(best);
});

const pack = { name: 'Gold Pack' };

// Amounts of zero give no line, and equal packs are listed one by one instead of being counted.
test.each([
  [
    { packs: [pack, pack], boosts: 3, coins: 5000 },
    false,
    ['1 x Gold Pack', '1 x Gold Pack', '3 x Boosts', '5000 x Coins'],
  ],
  [{ packs: [], boosts: 0, coins: 50 }, true, ['50 x Kovira Coins']],
  [{ packs: [], boosts: 0, coins: 0 }, false, []],
])('the lines of the reward %j', (reward, userReward, titles) => {
  expect(rewardLines(reward as Reward, userReward).map(({ title }) => title)).toEqual(titles);
});

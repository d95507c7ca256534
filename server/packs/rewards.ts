/*
 * Defines the weekly prizes, stores rewards until they are redeemed, and pays them out. A reward's
 * pack kinds are kept in its row as JSON text, written by grantReward and read by packKindsOf.
 * Redeeming turns them into real packs of the same holder, and adds the coins and the boosts.
 */
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { creditSquad } from '../squads/squads.ts';
import { addCoins } from '../users/coins.ts';
import type { PackKind } from './packKinds.ts';
import { grantPack, type Holder } from './packs.ts';
import { weeklyRewardTexts } from './weeklyRewardTexts.ts';

export interface Reward {
  name: string;
  description: string;
  coins: number;
  boosts: number;
  packKinds: PackKind[];
}

export type RewardRow = Omit<Reward, 'packKinds'> & Holder & { id: string; packKinds: string };

/**
 * Must go from the best rank down, since the first match wins; the Infinity entry catches the
 * ranks after 100.
 */
const weeklyPrizes: (Pick<Reward, 'coins' | 'boosts' | 'packKinds'> & { downToRank: number })[] = [
  { downToRank: 1, coins: 25_000, boosts: 2, packKinds: ['special', 'rare_gold'] },
  { downToRank: 10, coins: 10_000, boosts: 1, packKinds: ['rare_gold'] },
  { downToRank: 100, coins: 5000, boosts: 1, packKinds: ['gold'] },
  { downToRank: Infinity, coins: 2000, boosts: 0, packKinds: ['silver'] },
];

export function weeklyReward(rank: number, { name, description } = weeklyRewardTexts.en): Reward {
  // Rank 10 stops at the second entry: 10,000 coins, 1 boost and a rare gold pack. Rank 11 goes on
  // to the third.
  const { coins, boosts, packKinds } = weeklyPrizes.find(({ downToRank }) => rank <= downToRank)!;
  return { name, description: description(rank), coins, boosts, packKinds };
}

export function grantReward(db: Database, { userId, squadId }: Holder, reward: Reward, id = newId()): void {
  // packKinds comes after the spread, so that the text replaces the array.
  db.insert('rewards', { ...reward, id, userId, squadId, packKinds: JSON.stringify(reward.packKinds) });
}

export const packKindsOf = (reward: RewardRow): PackKind[] => JSON.parse(reward.packKinds);

/** Gives the reward's content to its holder and deletes the reward. */
export function redeem(db: Database, reward: RewardRow): RewardRow {
  const { id, coins, boosts, userId, squadId } = reward;
  db.run('DELETE FROM rewards WHERE id = :id', { id });
  for (const kind of packKindsOf(reward)) grantPack(db, reward, kind);
  if (userId) addCoins(db, userId, coins);
  else creditSquad(db, squadId!, coins);
  // Only squads have boosts. Those of a user's reward go to the fantasy squad that the user saved last.
  db.run(
    `UPDATE squads SET boostsLeft = boostsLeft + :boosts WHERE id = coalesce(:squadId, (
       SELECT id FROM squads WHERE authorId = :userId AND fantasy = 1 ORDER BY updated DESC
     ))`,
    { boosts, squadId, userId },
  );
  // The row is deleted by now, but the caller can still show what was in it.
  return reward;
}

import type { Database } from '../base/Database.ts';
import type { Services } from '../base/Services.ts';
import { grantReward, weeklyReward } from '../packs/rewards.ts';
import { dayNumber, movePrices } from '../players/market.ts';
import { defaultRank, revalueSquads } from './squads.ts';

/** Weeks begin on Monday; day 0 was a Thursday. */
const weekOf = (day: number) => Math.floor((day + 3) / 7);

/**
 * On the first request of a day the prices move and the fantasy squads are ranked anew; on the first of a
 * week the ranked ones are rewarded. A timer would miss the nights in which the server is off.
 */
export function keepMarket({ db, clock, settings }: Services): void {
  const today = dayNumber(clock.now());
  const stored = db.get<{ day: number }>('SELECT day FROM market_day')?.day;
  if (stored === today) return;
  db.transaction(() => {
    db.run('INSERT OR REPLACE INTO market_day (id, day) VALUES (1, :today)', { today });
    if (stored !== undefined) {
      movePrices(db, today);
      revalueSquads(db);
    }
    const ranked = rankFantasySquads(db, settings.current().minFantasySquadChemistry);
    if (stored === undefined || weekOf(today) <= weekOf(stored)) return;
    for (const { id, currentRank } of ranked) grantReward(db, { squadId: id }, weeklyReward(currentRank));
  });
}

/** By starters and coins together. A squad with too little chemistry takes no part. */
function rankFantasySquads(db: Database, leastChemistry: number) {
  db.run('UPDATE squads SET currentRank = :defaultRank WHERE fantasy = 1', { defaultRank });
  return db.all<{ id: string; currentRank: number }>(
    `UPDATE squads SET currentRank = min(place, :defaultRank - 1) FROM (
       SELECT id AS placed, row_number() OVER (ORDER BY currentPrice + coinsLeft DESC, created) AS place
       FROM squads WHERE fantasy = 1 AND chemistry >= :leastChemistry
     ) WHERE id = placed RETURNING id, currentRank`,
    { defaultRank, leastChemistry },
  );
}

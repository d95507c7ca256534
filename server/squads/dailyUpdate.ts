import type { Database } from '../base/Database.ts';
import type { Job } from '../base/Upkeep.ts';
import { grantReward, weeklyReward } from '../packs/rewards.ts';
import { weeklyRewardTexts } from '../packs/weeklyRewardTexts.ts';
import { dayNumber, movePrices } from '../players/market.ts';
import { textsFor } from '../records/textsFor.ts';
import type { Services } from '../Services.ts';
import { defaultRank, revalueSquad } from './squads.ts';

/** Weeks begin on Monday; day 0 was a Thursday. */
const weekOf = (day: number) => Math.floor((day + 3) / 7);

const storedDay = (db: Database) => db.get<{ day: number }>('SELECT day FROM market_day')?.day;

/**
 * Each day the prices move and the fantasy squads are ranked anew; each week the ranked ones are rewarded. The day is
 * stored with the ranks: until then a server that is stopped begins anew.
 */
export const newDay = (services: Services): Job => ({
  isDue: () => storedDay(services.db) !== dayNumber(services.clock.now()),
  *work() {
    const { db, clock, settings } = services;
    const today = dayNumber(clock.now());
    const stored = storedDay(db);
    if (stored !== undefined) {
      yield* movePrices(db, today);
      for (const { id } of db.all<{ id: string }>('SELECT id FROM squads')) yield revalueSquad(db, id);
    }
    db.run('INSERT OR REPLACE INTO market_day (id, day) VALUES (1, :today)', { today });
    const ranked = rankFantasySquads(db, settings.current().minFantasySquadChemistry);
    if (!endsWeek(db, stored, today)) return;
    for (const { id, authorId, currentRank } of ranked) {
      const texts = textsFor(services, authorId, weeklyRewardTexts);
      grantReward(db, { squadId: id }, weeklyReward(currentRank, texts));
    }
  },
});

/** All at once, for a new world and for tests. */
export function dailyUpdate(services: Services): void {
  const { isDue, work } = newDay(services);
  if (isDue()) services.db.transaction(() => void [...work()]);
}

/** Answers true once for each week: after a wrong clock is set right, the same one ends again. */
function endsWeek(db: Database, lastDay: number | undefined, today: number): boolean {
  if (lastDay === undefined) db.insert('rewarded_weeks', { week: weekOf(today) - 1 });
  if (lastDay === undefined || weekOf(today) <= weekOf(lastDay)) return false;
  const close =
    'INSERT OR IGNORE INTO rewarded_weeks SELECT :week WHERE :week > (SELECT min(week) FROM rewarded_weeks)';
  return db.run(close, { week: weekOf(lastDay) }) > 0;
}

/** By starters and coins together. A squad with too little chemistry takes no part. */
function rankFantasySquads(db: Database, leastChemistry: number) {
  db.run('UPDATE squads SET currentRank = :defaultRank WHERE fantasy = 1', { defaultRank });
  return db.all<{ id: string; authorId: string; currentRank: number }>(
    `UPDATE squads SET currentRank = min(place, :defaultRank - 1) FROM (
       SELECT id AS placed, row_number() OVER (ORDER BY currentPrice + coinsLeft DESC, created) AS place
       FROM squads WHERE fantasy = 1 AND chemistry >= :leastChemistry
     ) WHERE id = placed RETURNING id, authorId, currentRank`,
    { defaultRank, leastChemistry },
  );
}

import type { Database } from '../base/Database.ts';
import { MINUTE } from '../base/durations.ts';
import { giveAwards } from './awards.ts';
import { openContest } from './contests.ts';
import { periodNames, periods, type TimeRange } from './periods.ts';

/**
 * Called before each request, but does its work only once a minute. Without a timer, the standings are also
 * right after the server was off for a week or a test has set the clock.
 */
export function updateStandings(db: Database, now: number): void {
  const thisMinute = Math.floor(now / MINUTE);
  if (db.get('SELECT 1 FROM standings_upkeep WHERE minute = :thisMinute', { thisMinute })) return;
  db.transactionIfPossible(() => {
    turnPeriods(db, now);
    rankUsers(db);
    db.run('INSERT OR REPLACE INTO standings_upkeep VALUES (1, :thisMinute)', { thisMinute });
  });
}

/** Starts the periods that are new at this time, and gives the awards for those that are over. */
export function turnPeriods(db: Database, now: number): void {
  for (const id of periodNames) {
    const current = periods[id](now);
    const counted = db.get<TimeRange>('SELECT starts, ends FROM contests WHERE id = :id', { id });
    if (counted?.starts === current.starts) continue;
    if (counted && counted.ends <= now) giveAwards(db, id, counted);
    openContest(db, { id, ...current });
  }
}

/**
 * The best 100 users get their place as their rank. The others with at least one like share twelve equal
 * tiers.
 */
export function rankUsers(db: Database): void {
  db.run(
    `WITH placed AS (
       SELECT number, row_number() OVER (ORDER BY likesCount DESC, number) AS place
       FROM users WHERE likesCount > 0
     ), others AS (
       SELECT max(12, count(*) - 100) AS size FROM users WHERE likesCount > 0
     ), ranked AS (
       SELECT number, iif(place <= 100, place, 101 + (place - 101) * 12 / size) AS rank FROM others, placed
     )
     UPDATE users SET inAppRank = rank FROM ranked WHERE users.number = ranked.number AND inAppRank != rank`,
  );
  db.run('UPDATE users SET inAppRank = 113 WHERE likesCount = 0 AND inAppRank != 113');
}

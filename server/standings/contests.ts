import type { Database } from '../base/Database.ts';
import { loadMany } from '../graph/batching.ts';
import type { Context } from '../graph/Context.ts';
import type { UserRow } from '../users/users.ts';
import type { Stretch } from './periods.ts';

export interface Contest extends Stretch {
  /** Letters, digits and "_": the id of an event becomes part of a field's name. */
  id: string;
  text?: string;
}

/**
 * A contest that had this id goes, with its standings. The new one starts with the likes that its time has already
 * seen: after a wrong clock is set right, a period is opened for the second time.
 */
export function openContest(db: Database, { id, text, starts, ends }: Contest): void {
  db.run('DELETE FROM contests WHERE id = :id', { id });
  db.run('INSERT INTO contests VALUES (:id, :text, :starts, :ends)', { id, text, starts, ends });
  db.run(
    `INSERT INTO standings SELECT receiverId, :id, count(*) FROM likes
     WHERE receiverId IS NOT NULL AND created >= :starts AND created < :ends
       AND receiverId NOT IN (SELECT id FROM deletion_queue) AND userId NOT IN (SELECT id FROM deletion_queue)
       AND subject NOT IN (SELECT id FROM deletion_queue)
     GROUP BY receiverId`,
    { id, starts, ends },
  );
}

export function listEvents(db: Database): Contest[] {
  return db.all('SELECT * FROM contests WHERE text IS NOT NULL ORDER BY starts DESC');
}

const scoresOf = loadMany<UserRow, { contestId: string; score: number }>(
  (user) => user.id,
  (keys, { db }) =>
    db.all(
      'SELECT userId AS key, contestId, score FROM json_each(:keys) k JOIN standings ON userId = k.value',
      { keys },
    ),
);

/** A field of `User`. */
export function scoreIn(contestId: string) {
  return (user: UserRow, _args: unknown, context: Context): number =>
    scoresOf(user, undefined, context).find((row) => row.contestId === contestId)?.score ?? 0;
}

import type { Database } from '../base/Database.ts';
import { loadMany } from '../graph/batching.ts';
import type { Context } from '../graph/Context.ts';
import type { UserRow } from '../users/users.ts';
import type { TimeRange } from './periods.ts';

export interface Contest extends TimeRange {
  /** Only letters, digits and "_", because an event's id becomes part of a GraphQL field's name. */
  id: string;
  text?: string;
}

/**
 * Replaces the contest with this id and its standings. The likes since its start count at once: after a wrong
 * clock was corrected, a period that has already begun is opened again.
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

/** Returns the resolver of a field of `User`: the user's likes in this contest. */
export function scoreIn(contestId: string) {
  return (user: UserRow, _args: unknown, context: Context): number =>
    scoresOf(user, undefined, context).find((row) => row.contestId === contestId)?.score ?? 0;
}

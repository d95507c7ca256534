import { z } from 'zod';

import { ApiError } from '../base/ApiError.ts';
import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import { DAY } from '../base/durations.ts';

/** An unfinished post may wait for weeks before its user tries again. */
const KEPT_FOR = 60 * DAY;

/** As a request has it. One that can't be kept counts as none. */
export const idempotencyKey = z.string().min(1).max(100).optional().catch(undefined);

interface Wish {
  db: Database;
  clock: Clock;
  uid: string;
  key?: string;
  /** What is asked for: one request may ask for several things. */
  name: string;
}

export class AlreadyAcceptedError extends ApiError {
  constructor() {
    super('already-accepted', 'This was already created by an earlier request.');
  }
}

/**
 * A text that got no answer is sent again, perhaps changed. Each such press has a key `<id of the text>/<id of the press>`,
 * and of all that begin with one id, one is made. Answers its key.
 */
export const findAcceptedKey = (db: Database, uid: string, id: string) =>
  db.get<{ key: string }>(
    "SELECT key FROM idempotency_keys WHERE uid = :uid AND key > :id || '/' AND key < :id || '0'",
    { uid, id },
  )?.key;

/**
 * A change with its answer, both stored or neither. For each key the work is done runOnce, however often it is asked for,
 * and the first answer counts each time.
 */
export function runOnce<Answer>({ db, clock, uid, key, name }: Wish, work: () => Answer): Answer {
  return db.transaction(() => {
    if (key === undefined) return work();
    const wish = { uid, key, name };
    const kept = db.get<{ answer: string }>(
      'SELECT answer FROM idempotency_keys WHERE uid = :uid AND key = :key AND name = :name',
      wish,
    );
    if (kept) return JSON.parse(kept.answer);
    const [id, press] = key.split('/');
    if (press && findAcceptedKey(db, uid, id!)) throw new AlreadyAcceptedError();
    const text = JSON.stringify(work() ?? null);
    const now = clock.now();
    db.run('DELETE FROM idempotency_keys WHERE created < :oldest', { oldest: now - KEPT_FOR });
    db.insert('idempotency_keys', { ...wish, answer: text, created: now });
    // Not as `work` gave it: an answer that can't be kept shows at runOnce, not only when one was lost.
    return JSON.parse(text);
  });
}

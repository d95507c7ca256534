import { z } from 'zod';

import { ApiError } from '../base/ApiError.ts';
import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import { DAY } from '../base/durations.ts';

/** A user may leave a draft for weeks before sending it again. */
const STORED_FOR = 60 * DAY;

/** The idempotency key in a request. An invalid one counts as none. */
export const idempotencyKey = z.string().min(1).max(100).optional().catch(undefined);

interface Change {
  db: Database;
  clock: Clock;
  uid: string;
  key?: string;
  /** Identifies the change within its request, which can hold several. */
  name: string;
}

export class AlreadyAcceptedError extends ApiError {
  constructor() {
    super('already-accepted', 'This was already created by an earlier request.');
  }
}

/**
 * Returns the key under which a draft was accepted. After a lost response the user may edit the draft and
 * submit it again. The key of each submission is `<id of the draft>/<id of the submission>`, and only one per
 * draft is accepted.
 */
export const findAcceptedKey = (db: Database, uid: string, id: string) =>
  db.get<{ key: string }>(
    "SELECT key FROM idempotency_keys WHERE uid = :uid AND key > :id || '/' AND key < :id || '0'",
    { uid, id },
  )?.key;

/**
 * Runs `work` once per idempotency key and stores its result in the same transaction. Repeated requests get
 * the stored result.
 */
export function runOnce<Result>({ db, clock, uid, key, name }: Change, work: () => Result): Result {
  return db.transaction(() => {
    if (key === undefined) return work();
    const change = { uid, key, name };
    const stored = db.get<{ answer: string }>(
      'SELECT answer FROM idempotency_keys WHERE uid = :uid AND key = :key AND name = :name',
      change,
    );
    if (stored) return JSON.parse(stored.answer);
    const [draftId, submissionId] = key.split('/');
    if (submissionId && findAcceptedKey(db, uid, draftId!)) throw new AlreadyAcceptedError();
    const json = JSON.stringify(work() ?? null);
    const now = clock.now();
    db.run('DELETE FROM idempotency_keys WHERE created < :oldest', { oldest: now - STORED_FOR });
    db.insert('idempotency_keys', { ...change, answer: json, created: now });
    // Every request gets the parsed copy, so a result that JSON can't hold is noticed at the first one.
    return JSON.parse(json);
  });
}

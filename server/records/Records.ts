import type { RecordValue } from '../../app/platform/backend/protocol.ts';
import type { Database } from '../base/Database.ts';
import { Listeners } from '../base/Listeners.ts';
import { parsePath } from './recordPath.ts';

export type UserRecord = Record<string, RecordValue>;

/**
 * Reads, writes and watches the live records, without any permission checks. Those are in `recordAccess.ts`.
 */
export class Records {
  readonly #db: Database;
  readonly #changes = new Listeners<void>();

  constructor(db: Database) {
    this.#db = db;
  }

  read(path: string): RecordValue {
    const { collection, key, field } = parsePath(path);
    if (collection === 'usernames') return this.ownerOfName(key);
    const record = this.userRecord(key);
    if (field === undefined || record === null) return record;
    return Object.hasOwn(record, field) ? record[field]! : null;
  }

  /** Calls the listener with the current value at once, and again after each change. */
  listen(path: string, listener: (value: RecordValue) => void): () => void {
    const { collection, key } = parsePath(path);
    let last: string | undefined;
    const reportChange = () => {
      const value = this.read(path);
      const text = JSON.stringify(value);
      if (text === last) return;
      last = text;
      listener(value);
    };
    const stop = this.#changes.add(`${collection}/${key}`, reportChange);
    reportChange();
    return stop;
  }

  userRecord(uid: string): UserRecord | null {
    const row = this.#db.get<{ json: string }>('SELECT json FROM user_records WHERE uid = :uid', { uid });
    return row ? JSON.parse(row.json) : null;
  }

  saveUserRecord(uid: string, record: UserRecord): void {
    const json = JSON.stringify(record);
    this.#db.run('INSERT OR REPLACE INTO user_records (uid, json) VALUES (:uid, :json)', { uid, json });
    this.#changed(`users/${uid}`);
  }

  /** A username belongs to the user who has it, even without a claim. */
  ownerOfName(name: string): string | null {
    const sql = `SELECT id AS uid FROM users WHERE username = :name
                 UNION ALL SELECT uid FROM name_claims WHERE name = :name`;
    return this.#db.get<{ uid: string }>(sql, { name })?.uid ?? null;
  }

  /** Returns whether the name now belongs to the user. */
  reserveName(name: string, uid: string): boolean {
    const owner = this.ownerOfName(name);
    if (owner !== null) return owner === uid;
    this.#db.run('INSERT INTO name_claims (name, uid) VALUES (:name, :uid)', { name, uid });
    this.#changed(`usernames/${name}`);
    return true;
  }

  freeName(name: string): void {
    this.#db.run('DELETE FROM name_claims WHERE name = :name', { name });
    this.#changed(`usernames/${name}`);
  }

  freeNamesOf(uid: string): void {
    const claims = this.#db.all<{ name: string }>('SELECT name FROM name_claims WHERE uid = :uid', { uid });
    for (const { name } of claims) this.freeName(name);
  }

  // Notifies the listeners after the transaction, which could still be rolled back.
  #changed(key: string): void {
    queueMicrotask(() => this.#changes.emit(key));
  }
}

import { LRUCache } from 'lru-cache';

import type { AuthUser } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import { HOUR } from '../base/durations.ts';
import { currentClient } from '../base/fairQueue.ts';
import { newId } from '../base/newId.ts';
import { passwordMatches } from './secrets.ts';

const MAX_WRONG_PASSWORDS = 10;

/** The ways to sign in to an account. An anonymous account has none. */
export interface Login {
  email: string;
  emailVerified: boolean;
  passwordHash?: string;
  identity?: string;
}

interface AccountRow {
  id: string;
  email: string | null;
  emailVerified: number;
}

export class Accounts {
  readonly #db: Database;
  readonly #clock: Clock;
  /** The number of wrong passwords by client and password hash, until an hour after the last one. */
  readonly #wrongPasswords: LRUCache<string, number>;

  constructor(db: Database, clock: Clock) {
    this.#db = db;
    this.#clock = clock;
    this.#wrongPasswords = new LRUCache({ ttl: HOUR, ttlAutopurge: true, perf: clock });
  }

  find(uid: string): AuthUser | undefined {
    return this.#findBy('id', uid);
  }

  findByEmail(email: string): AuthUser | undefined {
    return this.#findBy('email', email);
  }

  findByIdentity(identity: string): AuthUser | undefined {
    return this.#findBy('identity', identity);
  }

  /**
   * Throws if the password is wrong, or if this client has entered too many wrong ones. Other clients can still
   * sign in, or a stranger could lock the user out.
   */
  async checkPassword(uid: string, password: string): Promise<void> {
    const hash = this.#passwordHash(uid);
    if (hash === null) throw new ApiError('auth/wrong-password', 'This account has no password.');
    const isRight = await passwordMatches(password, hash);
    // With the hash, a new password starts a new count.
    const key = `${currentClient.getStore()?.address} ${hash}`;
    const wrongPasswords = this.#wrongPasswords.get(key) ?? 0;
    // Checked after the slow hashing. Before it, a hundred guesses sent at once would all pass.
    if (wrongPasswords >= MAX_WRONG_PASSWORDS)
      throw new ApiError('unavailable', 'Too many wrong passwords. Try again in an hour.');
    // A password that was reset in the meantime must not open another session.
    if (!isRight || this.#passwordHash(uid) !== hash) {
      this.#wrongPasswords.set(key, wrongPasswords + 1);
      throw new ApiError('auth/wrong-password', 'The password is wrong.');
    }
    this.#wrongPasswords.delete(key);
  }

  /** Returns the new user's id. */
  create(login?: Login, uid = newId()): string {
    this.#db.transaction(() => {
      this.#db.run('INSERT INTO accounts (id, created) VALUES (:uid, :now)', { uid, now: this.#clock.now() });
      if (login) this.link(uid, login);
    });
    return uid;
  }

  link(uid: string, { email, emailVerified, passwordHash, identity }: Login): void {
    // The account's own address counts too: a user who repeats a sign-up after a lost response should sign
    // in.
    this.#refuseTaken(email);
    const linked = this.#db.run(
      `UPDATE accounts
       SET email = :email, emailVerified = :emailVerified, passwordHash = :passwordHash, identity = :identity
       WHERE id = :uid AND email IS NULL`,
      { uid, email, emailVerified, passwordHash, identity },
    );
    if (!linked) throw new ApiError('auth/operation-not-allowed', 'Only an anonymous account can be linked.');
  }

  changeEmail(uid: string, email: string): void {
    this.#refuseTaken(email, uid);
    const sql = 'UPDATE accounts SET email = :email, emailVerified = 0 WHERE id = :uid AND email <> :email';
    this.#db.run(sql, { uid, email });
  }

  markVerified(uid: string): void {
    this.#db.run('UPDATE accounts SET emailVerified = 1 WHERE id = :uid', { uid });
  }

  /**
   * Sets a new password after the user has shown that the email address is theirs. A provider's account with another
   * address can no longer open this account: it may belong to somebody who had entered this address as
   * theirs.
   */
  resetLogin(uid: string, passwordHash: string): void {
    this.#db.run(
      'UPDATE accounts SET passwordHash = :passwordHash, identity = CASE identity WHEN email THEN email END WHERE id = :uid',
      { uid, passwordHash },
    );
  }

  remove(uid: string): void {
    this.#db.run('DELETE FROM accounts WHERE id = :uid', { uid });
  }

  #passwordHash(uid: string): string | null {
    const sql = 'SELECT passwordHash AS hash FROM accounts WHERE id = :uid';
    return this.#db.get<{ hash: string | null }>(sql, { uid })?.hash ?? null;
  }

  #refuseTaken(email: string, exceptUid?: string): void {
    const holder = this.findByEmail(email);
    if (holder && holder.uid !== exceptUid) {
      throw new ApiError('auth/email-already-in-use', 'Another account has this email address.');
    }
  }

  #findBy(column: 'id' | 'email' | 'identity', value: string): AuthUser | undefined {
    const sql = `SELECT id, email, emailVerified FROM accounts WHERE ${column} = :value`;
    const row = this.#db.get<AccountRow>(sql, { value });
    if (!row) return undefined;
    return {
      uid: row.id,
      email: row.email,
      emailVerified: row.emailVerified === 1,
      isAnonymous: row.email === null,
    };
  }
}

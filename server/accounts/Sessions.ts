import { ApiError } from '../base/ApiError.ts';
import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { fingerprint, newSecret } from './secrets.ts';
import type { Signer } from './Signer.ts';

export const TOKEN_LIFETIME = 60 * 60_000;

/** One sign-in on one device. */
export interface SessionRow {
  id: string;
  uid: string;
  signedIn: number;
}

export class Sessions {
  readonly #db: Database;
  readonly #clock: Clock;
  readonly #signer: Signer;

  constructor(db: Database, clock: Clock, signer: Signer) {
    this.#db = db;
    this.#clock = clock;
    this.#signer = signer;
  }

  /** Returns the refresh token. */
  open(uid: string): string {
    const refreshToken = newSecret();
    this.#db.run('INSERT INTO sessions (id, uid, refreshHash, signedIn) VALUES (:id, :uid, :hash, :now)', {
      id: newId(),
      uid,
      hash: fingerprint(refreshToken),
      now: this.#clock.now(),
    });
    return refreshToken;
  }

  issueToken(refreshToken: string): { uid: string; token: string } {
    const hash = fingerprint(refreshToken);
    const sql = 'SELECT id, uid FROM sessions WHERE refreshHash = :hash';
    const session = this.#db.get<{ id: string; uid: string | null }>(sql, { hash });
    if (!session) throw new ApiError('auth/user-token-expired', 'This session has ended. Sign in again.');
    const { id, uid } = session;
    // Only after this error does the app delete the user's unfinished work.
    if (uid === null) throw new ApiError('auth/account-gone', 'This account was deleted.');
    return { uid, token: this.#signer.sign('token', id, TOKEN_LIFETIME) };
  }

  findByToken(token: string): SessionRow | undefined {
    const id = this.#signer.verify('token', token);
    return id === undefined ? undefined : this.find(id);
  }

  find(id: string): SessionRow | undefined {
    const sql = 'SELECT id, uid, signedIn FROM sessions WHERE id = :id AND uid IS NOT NULL';
    return this.#db.get(sql, { id });
  }

  end(refreshToken: string): void {
    this.#db.run('DELETE FROM sessions WHERE refreshHash = :hash', { hash: fingerprint(refreshToken) });
  }

  endAll(uid: string): void {
    this.#db.run('DELETE FROM sessions WHERE uid = :uid', { uid });
  }
}

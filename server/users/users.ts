import type { Database } from '../base/Database.ts';
import type { Context } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { grantPack } from '../packs/packs.ts';
import type { Services } from '../Services.ts';
import { shareGifts } from '../sharing/gifts.ts';

export interface UserRow {
  id: string;
  username: string;
  name: string;
  avatarPath: string;
  backgroundPath: string;
  nation: string | null;
  club: string | null;
  coins: number;
  emailVerified: number;
  likesCount: number;
  inAppRank: number;
}

/** Creates the user unless they exist already. Throws if another user has the name. */
export function createUser(services: Services, { id, username }: { id: string; username: string }): void {
  const { db, clock } = services;
  db.transaction(() => {
    if (findUser(db, id)) return;
    db.run(
      `INSERT INTO users (id, number, username, created)
       SELECT :id, coalesce(max(number), 0) + 1, :username, :now FROM users`,
      { id, username, now: clock.now() },
    );
    grantPack(db, { userId: id }, 'gold');
    shareGifts(db, id);
  });
}

/**
 * Deletes the user with all their content, and updates the counts that included it. Rows that can be
 * thousands are only hidden at first, and `deletions` deletes them in the background.
 */
export function deleteUser(db: Database, id: string): void {
  db.run('DELETE FROM users WHERE id = :id', { id });
}

export function findUser(db: Database, id: string): UserRow | undefined {
  return db.get('SELECT * FROM users WHERE id = :id', { id });
}

/** Ignores the case, unless two names differ only in that. */
export function findUserByName(db: Database, username: string): UserRow | undefined {
  return db.get(
    `SELECT * FROM users WHERE username COLLATE NOCASE IN (:username, :lower, :upper)
     ORDER BY username = :username DESC`,
    // SQLite ignores the case of A to Z only, but a name can start with "É".
    { username, lower: username.toLowerCase(), upper: username.toUpperCase() },
  );
}

export function requireUser(db: Database, id: string): UserRow {
  return findUser(db, id) ?? refuse('There is no such user.', 'GONE');
}

export function callingUser({ db, caller }: Context): UserRow {
  return findUser(db, caller.id) ?? refuse('Choose a username first.');
}

export function hasBlocked(db: Database, userId: string, blockedId: string): boolean {
  const sql = 'SELECT 1 FROM blocks WHERE userId = :userId AND blockedId = :blockedId';
  return db.get(sql, { userId, blockedId }) !== undefined;
}

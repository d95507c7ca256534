/*
 * Stores achievements and resolves them for users. The same rows serve as badges and as history: a
 * badge is active while `wornUntil` lies in the future, and the row stays in the user's list after
 * that.
 */
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { loadMany } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { urlField } from '../graph/urlField.ts';
import type { UserRow } from '../users/users.ts';

export interface Achievement {
  userId: string;
  type: string;
  description: string;
  created: number;
  division?: number;
  rank?: number;
  image?: string;
  wornUntil?: number;
}

export function addAchievement(db: Database, achievement: Achievement): void {
  // The defaults come before the spread, so given values replace them. With a `wornUntil` of 0, an
  // achievement is listed but isn't an active badge.
  db.insert('achievements', { id: newId(), image: '', wornUntil: 0, ...achievement });
}

export const achievementResolvers = {
  Achievement: { image: urlField('image') },
  User: {
    activeBadges: loadMany<UserRow, Achievement>(
      (user) => user.id,
      (keys, { db, clock }) =>
        db.all(
          `SELECT achievements.*, userId AS key FROM json_each(:keys) k
           JOIN achievements ON userId = k.value AND wornUntil > :now ORDER BY wornUntil DESC`,
          { keys, now: clock.now() },
        ),
    ),
  },
  Query: {
    // Awards for the same period have the same `created`, so `rowid` puts the one added last
    // first.
    userAchievements: (_root, args: PageArgs & { userId: string }, { db }) =>
      db.all(
        `SELECT * FROM achievements WHERE userId = :userId
         ORDER BY created DESC, rowid DESC LIMIT :limit OFFSET :offset`,
        { userId: args.userId, ...page(args) },
      ),
  },
} satisfies Resolvers;

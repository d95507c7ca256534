/*
 * Stores who follows whom, and answers the fields of a user that depend on it. The mutation
 * toggles one row of `follows` and sends or withdraws the matching notification. The fields are
 * built by `usersOnSide` and `follows`, which take the direction as a parameter and answer for
 * many users with one query. Both return a `key` column that says which of these users a row
 * belongs to.
 */
import { notify, retract } from '../activity/notify.ts';
import { toAbsolute } from '../base/urls.ts';
import { loadFlag, loadMany } from '../graph/batching.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { callingUser, requireUser, type UserRow } from './users.ts';

const idOf = (user: UserRow) => user.id;

/** Follows or unfollows the user, and returns the new state. */
export function toggleFollow(context: Context, userId: string): boolean {
  const { db } = context;
  const me = callingUser(context);
  const other = requireUser(db, userId);
  // Comes before the first write, so a refused call leaves the table as it was.
  if (other.id === me.id) refuse('You cannot follow yourself.');
  const pair = { me: me.id, userId };
  // The deletion is also the test: if it removed a row, the caller was following and has now
  // stopped. If it removed none, the row is inserted below.
  if (db.run('DELETE FROM follows WHERE followerId = :me AND followedId = :userId', pair) > 0) {
    retract(context, { to: userId, action: 'follow' });
    return false;
  }
  db.run('INSERT INTO follows VALUES (:me, :userId)', pair);
  notify(context, { to: userId, action: 'follow' });
  return true;
}

/**
 * For `followers` this picks each `followerId` whose `followedId` is the key, and for `following`
 * the reverse. The inner query runs for each key, so the limit and the offset apply to each user's
 * own list and not to all lists together. The order is given twice: inside it decides who is on
 * the page, and outside it sorts the rows, since `IN` keeps no order.
 */
function usersOnSide(side: 'follower' | 'followed', ownSide: 'follower' | 'followed') {
  const sql = `
    SELECT users.*, k.value AS key FROM json_each(:keys) k
    JOIN users ON users.id IN (
      SELECT ${side}Id FROM follows CROSS JOIN users listed ON listed.id = ${side}Id
      WHERE ${ownSide}Id = k.value ORDER BY listed.inAppRank, listed.id LIMIT :limit OFFSET :offset)
    ORDER BY users.inAppRank, users.id`;
  return loadMany<UserRow, UserRow, PageArgs>(idOf, (keys, { db }, args) =>
    db.all(sql, { keys, ...page(args) }),
  );
}

/**
 * These are pieces of SQL and not values: `follows(me, eachUser)` becomes `followerId = :me AND
 * followedId = k.value`, and swapping the two asks for the opposite direction.
 */
const me = ':me';
const eachUser = 'k.value';

/**
 * Returns the resolver of a field that is true if `follower` follows `followed`. Both are SQL for a user's
 * id.
 */
const follows = (follower: string, followed: string) =>
  loadFlag(idOf, (keys, { db, caller }) =>
    db.all(
      `SELECT k.value AS key FROM json_each(:keys) k
       CROSS JOIN follows ON followerId = ${follower} AND followedId = ${followed}`,
      { keys, me: caller.id },
    ),
  );

export const followResolvers = {
  User: {
    followers: usersOnSide('follower', 'followed'),
    following: usersOnSide('followed', 'follower'),
    meFollowingUser: follows(me, eachUser),
    userFollowingMe: follows(eachUser, me),
  },
  Mutation: {
    follow(_root, { userId }: { userId: string }, context) {
      const me = callingUser(context);
      return {
        me: me.id,
        follower: userId,
        following: toggleFollow(context, userId),
        myUsername: me.username,
        image: toAbsolute(me.avatarPath, context.origin),
      };
    },
  },
} satisfies Resolvers;

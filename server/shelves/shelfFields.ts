import { loadFlag, loadOne } from '../graph/batching.ts';
import type { Context } from '../graph/Context.ts';
import { userBy } from '../users/userFields.ts';

interface Item {
  id: string;
  authorId?: string;
}

/** Without an author a thing stands on no shelf, and nothing is read for it. */
const shelfId = (item: Item) => (item.authorId === undefined ? null : item.id);

const likesOf = loadOne<Item, { count: number }>(shelfId, (keys, { db }) =>
  db.all(
    `SELECT itemId AS key, count(*) AS count FROM shelf_likes
     WHERE itemId IN (SELECT value FROM json_each(:keys)) GROUP BY itemId`,
    { keys },
  ),
);

const callerStandsIn = (table: 'shelf_likes' | 'shelf_shares') =>
  loadFlag(shelfId, (keys, { db, caller }) =>
    db.all(
      `SELECT itemId AS key FROM ${table} WHERE userId = :caller AND itemId IN (SELECT value FROM json_each(:keys))`,
      { keys, caller: caller.id },
    ),
  );

export const shelfFields = {
  author: userBy((item: Item) => item.authorId),
  likesCount: (item: Item, args: unknown, context: Context) => likesOf(item, args, context)?.count ?? 0,
  meLikes: callerStandsIn('shelf_likes'),
};

export const sharedWithCaller = callerStandsIn('shelf_shares');

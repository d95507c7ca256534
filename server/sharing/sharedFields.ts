import { loadFlag, loadOne } from '../graph/batching.ts';
import type { Context } from '../graph/Context.ts';
import { userBy } from '../users/userFields.ts';

interface Item {
  id: string;
  authorId?: string;
}

/** The game's own items have no author and are never shared, so no query is needed for them. */
const sharedItemId = (item: Item) => (item.authorId === undefined ? null : item.id);

const likesOf = loadOne<Item, { count: number }>(sharedItemId, (keys, { db }) =>
  db.all(
    `SELECT itemId AS key, count(*) AS count FROM shared_item_likes
     WHERE itemId IN (SELECT value FROM json_each(:keys)) GROUP BY itemId`,
    { keys },
  ),
);

const hasCallerIn = (table: 'shared_item_likes' | 'shared_item_shares') =>
  loadFlag(sharedItemId, (keys, { db, caller }) =>
    db.all(
      `SELECT itemId AS key FROM ${table} WHERE userId = :caller AND itemId IN (SELECT value FROM json_each(:keys))`,
      { keys, caller: caller.id },
    ),
  );

export const sharedFields = {
  author: userBy((item: Item) => item.authorId),
  likesCount: (item: Item, args: unknown, context: Context) => likesOf(item, args, context)?.count ?? 0,
  meLikes: hasCallerIn('shared_item_likes'),
};

export const sharedWithCaller = hasCallerIn('shared_item_shares');

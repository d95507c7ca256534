import { playerTopicKey } from '../feed/topics.ts';
import { loadFlag, loadMany } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { UserRow } from '../users/users.ts';

function likeFieldsBy<Parent extends object>(keyOf: (parent: Parent) => string) {
  function likers(condition: string) {
    const sql = `
      SELECT users.*, k.value AS key FROM json_each(:keys) k
      JOIN users ON users.id IN (
        SELECT userId FROM likes WHERE subject = k.value AND ${condition}
        ORDER BY userRank, userId LIMIT :limit OFFSET :offset)
      ORDER BY users.inAppRank, users.id`;
    return loadMany<Parent, UserRow, PageArgs>(keyOf, (keys, { db, caller }, args) =>
      db.all(sql, { keys, me: caller.id, ...page(args) }),
    );
  }

  return {
    likes: likers('true'),
    friendLikes: likers('EXISTS (SELECT 1 FROM follows WHERE followerId = :me AND followedId = userId)'),
    meLikes: loadFlag(keyOf, (keys, { db, caller }) =>
      db.all(
        'SELECT subject AS key FROM json_each(:keys) k CROSS JOIN likes ON subject = k.value AND userId = :me',
        { keys, me: caller.id },
      ),
    ),
  };
}

const byId = likeFieldsBy((row: { id: string }) => row.id);

export const likeFields = {
  Post: byId,
  Squad: byId,
  Player: likeFieldsBy(playerTopicKey),
} satisfies Resolvers;

/*
 * Resolves the like fields of posts, squads and players in batches. Each parent is turned into the
 * key under which its likes are stored, and one query then answers for a whole list of keys. The
 * stored likesCount decides beforehand whether a query is needed and which one finds the friends.
 */
import { playerTopicKey } from '../feed/topics.ts';
import { loadFlag, loadMany, loadOne } from '../graph/batching.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { UserRow } from '../users/users.ts';

const allLikers = `
  SELECT userId FROM likes CROSS JOIN users liker ON liker.id = userId WHERE subject = k.value`;

// Both queries return the likers whom the user follows. With many likers it is faster to begin with the
// followed users.
const MANY_LIKES = 100;
const friendsAmongLikers = `
  ${allLikers} AND EXISTS (SELECT 1 FROM follows WHERE followerId = :me AND followedId = userId)`;
/**
 * SQLite keeps the table order of a CROSS JOIN, so this really starts from the followed users and
 * looks up a like for each.
 */
const likersAmongFriends = `
  SELECT followedId FROM follows CROSS JOIN users liker ON liker.id = followedId
  WHERE followerId = :me AND EXISTS (SELECT 1 FROM likes WHERE subject = k.value AND userId = followedId)`;

function likeFieldsBy<Parent extends { likesCount: number }>(keyOf: (parent: Parent) => string) {
  // Both limits are included: with 1 and 99, a parent with 99 likes gives its key, and one with 0
  // or 100 gives null.
  const keyIfLikes = (min: number, max: number) => (parent: Parent) =>
    parent.likesCount >= min && parent.likesCount <= max ? keyOf(parent) : null;

  function users(ids: string, keyOfParent: (parent: Parent) => string | null) {
    // The inner query runs for each key, so the limit applies to each parent and not to the whole
    // batch. IN keeps no order, so the outer query sorts again. The ids query must name its users
    // liker and end inside a WHERE clause.
    const sql = `
      SELECT users.*, k.value AS key FROM json_each(:keys) k
      JOIN users ON users.id IN (${ids} ORDER BY liker.inAppRank, liker.id LIMIT :limit OFFSET :offset)
      ORDER BY users.inAppRank, users.id`;
    return loadMany<Parent, UserRow, PageArgs>(keyOfParent, (keys, { db, caller }, args) =>
      db.all(sql, { keys, me: caller.id, ...page(args) }),
    );
  }

  // Likes of users who are about to be deleted are still in the stored count.
  const likesInDeletion = loadOne<Parent, { count: number }>(keyIfLikes(1, Infinity), (keys, { db }) =>
    db.all(
      `SELECT subject AS key, count(*) AS count FROM deletion_queue
       CROSS JOIN json_each(:keys) k CROSS JOIN likes ON subject = k.value AND userId = deletion_queue.id
       GROUP BY subject`,
      { keys },
    ),
  );

  // The two ranges meet without a gap or overlap, at 99 and 100, and must agree with the choice in
  // friendLikes.
  const friendsOfFew = users(friendsAmongLikers, keyIfLikes(1, MANY_LIKES - 1));
  const friendsOfMany = users(likersAmongFriends, keyIfLikes(MANY_LIKES, Infinity));

  return {
    likesCount: (parent: Parent, _args: unknown, context: Context) =>
      parent.likesCount - (likesInDeletion(parent, undefined, context)?.count ?? 0),
    likes: users(allLikers, keyIfLikes(1, Infinity)),
    friendLikes: (parent: Parent, args: PageArgs, context: Context) =>
      (parent.likesCount < MANY_LIKES ? friendsOfFew : friendsOfMany)(parent, args, context),
    meLikes: loadFlag(keyIfLikes(1, Infinity), (keys, { db, caller }) =>
      db.all(
        'SELECT subject AS key FROM json_each(:keys) k CROSS JOIN likes ON subject = k.value AND userId = :me',
        { keys, me: caller.id },
      ),
    ),
  };
}

interface Liked {
  id: string;
  likesCount: number;
}

const byId = likeFieldsBy((row: Liked) => row.id);

/**
 * The key must equal the subject that the like mutations write, or likes are stored but never
 * found.
 */
export const likeFields = {
  Post: byId,
  Squad: byId,
  Player: likeFieldsBy((player: Liked & { season: string }) => playerTopicKey(player)),
} satisfies Resolvers;

import { loadMany, loadOne } from '../graph/batching.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { PlayerKey } from '../players/players.ts';
import { findPost, notDeleted, readable, notHidden, type PostRow } from './posts.ts';
import { playerTopicKey } from './topics.ts';

/**
 * SQL condition: the row of `posts` is a direct comment on the post, comment, squad or player with this key.
 */
const directlyUnder = (key: string) =>
  `posts.topic IS NOT NULL AND coalesce(posts.parentId, posts.topic) = ${key}`;

function commentsUnder({ db, caller }: Context, key: string, direction: 'ASC' | 'DESC', args: PageArgs) {
  return db.all<PostRow>(
    `SELECT * FROM posts WHERE ${directlyUnder(':key')} AND ${readable} AND ${notHidden}
     ORDER BY number ${direction} LIMIT :limit OFFSET :offset`,
    { key, me: caller.id, ...page(args) },
  );
}

function latestComments<Parent extends object>(keyOf: (parent: Parent) => string | null) {
  return loadMany<Parent, PostRow, PageArgs>(keyOf, (keys, { db, caller }, args) =>
    db.all(
      `SELECT latest.*, k.value AS key FROM json_each(:keys) k
       JOIN posts latest ON latest.number IN (
         SELECT number FROM posts WHERE ${directlyUnder('k.value')} AND ${notHidden}
         ORDER BY number DESC LIMIT :limit)
       ORDER BY latest.number DESC`,
      { keys, me: caller.id, ...page(args) },
    ),
  );
}

/**
 * Replies that are hidden from the caller are not counted: the app would offer to load more replies forever.
 */
const hiddenReplies = loadOne<PostRow, { count: number }>(
  (post) => (post.kind === 'comment' && post.commentsCount > 0 ? post.id : null),
  (keys, { db, caller }) =>
    db.all(
      `SELECT parentId AS key, count(*) AS count FROM json_each(:keys) k CROSS JOIN posts ON parentId = k.value
       WHERE NOT (${notHidden}) GROUP BY parentId`,
      { keys, me: caller.id },
    ),
);

interface Commentable {
  commentsCount: number;
}

/** The stored count without the comments that are about to be deleted. */
function commentsCount<Parent extends Commentable>(keyOf: (parent: Parent) => string | null) {
  const inDeletion = loadOne<Parent, { count: number }>(
    (parent) => (parent.commentsCount > 0 ? keyOf(parent) : null),
    (keys, { db }) =>
      db.all(
        // The deletion queue comes first in the join. It is nearly always empty, and then SQLite reads no
        // comments.
        `SELECT topic AS key, count(*) AS count FROM (SELECT 1 FROM deletion_queue LIMIT 1)
         CROSS JOIN json_each(:keys) k CROSS JOIN posts ON topic = k.value
         WHERE NOT ${notDeleted()} GROUP BY topic`,
        { keys },
      ),
  );
  return (parent: Parent, _args: unknown, context: Context) =>
    parent.commentsCount - (inDeletion(parent, undefined, context)?.count ?? 0);
}

const commentsOfPost = commentsCount((post: PostRow) => (post.kind === 'comment' ? null : post.id));

export const commentResolvers = {
  Post: {
    lastComments: latestComments((post: PostRow) => (post.commentsCount > 0 ? post.id : null)),
    commentsCount: (post: PostRow, args, context) =>
      commentsOfPost(post, args, context) - (hiddenReplies(post, undefined, context)?.count ?? 0),
  },
  Player: {
    comments: latestComments(playerTopicKey),
    commentsCount: commentsCount((player: Commentable & PlayerKey) => playerTopicKey(player)),
  },
  Squad: {
    comments: latestComments((squad: { id: string }) => squad.id),
    commentsCount: commentsCount((squad: Commentable & { id: string }) => squad.id),
  },
  Query: {
    postComments: (_root, args: PageArgs & { postId: string }, context) =>
      findPost(context, args.postId)?.kind === 'comment'
        ? commentsUnder(context, args.postId, 'DESC', args).reverse()
        : commentsUnder(context, args.postId, 'ASC', args),
    playerCommentsV2: (_root, args: PageArgs & { playerId: string; season: string }, context) =>
      commentsUnder(context, playerTopicKey({ season: args.season, id: args.playerId }), 'ASC', args),
    squadComments: (_root, args: PageArgs & { squadId: string }, context) =>
      commentsUnder(context, args.squadId, 'ASC', args),
  },
} satisfies Resolvers;

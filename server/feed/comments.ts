import { loadMany, loadOne } from '../graph/batching.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { PlayerKey } from '../players/players.ts';
import { findPost, isKept, readable, welcome, type PostRow } from './posts.ts';
import { playerTopicKey } from './topics.ts';

/** SQL: the row of `posts` stands directly under that post, comment, squad or player. */
const directlyUnder = (key: string) =>
  `posts.topic IS NOT NULL AND coalesce(posts.parentId, posts.topic) = ${key}`;

function commentsUnder({ db, caller }: Context, key: string, direction: 'ASC' | 'DESC', args: PageArgs) {
  return db.all<PostRow>(
    `SELECT * FROM posts WHERE ${directlyUnder(':key')} AND ${readable} AND ${welcome}
     ORDER BY number ${direction} LIMIT :limit OFFSET :offset`,
    { key, me: caller.id, ...page(args) },
  );
}

function latestComments<Parent extends object>(keyOf: (parent: Parent) => string | null) {
  return loadMany<Parent, PostRow, PageArgs>(keyOf, (keys, { db, caller }, args) =>
    db.all(
      `SELECT latest.*, k.value AS key FROM json_each(:keys) k
       JOIN posts latest ON latest.number IN (
         SELECT number FROM posts WHERE ${directlyUnder('k.value')} AND ${welcome}
         ORDER BY number DESC LIMIT :limit)
       ORDER BY latest.number DESC`,
      { keys, me: caller.id, ...page(args) },
    ),
  );
}

/** Left in the count, they would make the app offer more replies for ever. */
const hiddenReplies = loadOne<PostRow, { count: number }>(
  (post) => (post.kind === 'comment' && post.commentsCount > 0 ? post.id : null),
  (keys, { db, caller }) =>
    db.all(
      `SELECT parentId AS key, count(*) AS count FROM json_each(:keys) k CROSS JOIN posts ON parentId = k.value
       WHERE NOT (${welcome}) GROUP BY parentId`,
      { keys, me: caller.id },
    ),
);

interface Commented {
  commentsCount: number;
}

/** The stored count, without the comments that wait for their deletion. */
function commentsCount<Parent extends Commented>(keyOf: (parent: Parent) => string | null) {
  const inDeletion = loadOne<Parent, { count: number }>(
    (parent) => (parent.commentsCount > 0 ? keyOf(parent) : null),
    (keys, { db }) =>
      db.all(
        // Nearly always nobody is being deleted, and then no comment is read.
        `SELECT topic AS key, count(*) AS count FROM (SELECT 1 FROM deletion_queue LIMIT 1)
         CROSS JOIN json_each(:keys) k CROSS JOIN posts ON topic = k.value
         WHERE NOT ${isKept()} GROUP BY topic`,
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
    commentsCount: commentsCount((player: Commented & PlayerKey) => playerTopicKey(player)),
  },
  Squad: {
    comments: latestComments((squad: { id: string }) => squad.id),
    commentsCount: commentsCount((squad: Commented & { id: string }) => squad.id),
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

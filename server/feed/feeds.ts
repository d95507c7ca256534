import type { SqlValues } from '../base/Database.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { welcome, type PostRow } from './posts.ts';
import { normalTag } from './tags.ts';

/** A list of posts. `sql` may use `:me` and the field's arguments, and ends with its order. */
function feed(sql: string) {
  const paged = `${sql} LIMIT :limit OFFSET :offset`;
  return (_root: unknown, args: PageArgs & SqlValues, { db, caller }: Context) =>
    db.all<PostRow>(paged, { ...args, me: caller.id, ...page(args) });
}

const postsOfPlayer = `
  SELECT posts.* FROM post_players link JOIN posts ON posts.id = link.postId
  WHERE link.season = :season AND link.playerId = :playerId AND ${welcome}`;

const postsWithTag = feed(`
  SELECT posts.* FROM post_tags link JOIN posts ON posts.id = link.postId
  WHERE link.tag = :tag AND link.listed AND ${welcome}
  ORDER BY link.rowid DESC`);

export const feedResolvers = {
  Query: {
    // Goes author by author: from the newest of all posts it would be slow for whoever follows few.
    userFeed: feed(`
      SELECT posts.* FROM posts INDEXED BY posts_by_author
      WHERE authorId IN (SELECT followedId FROM follows WHERE followerId = :me) AND kind = 'post' AND ${welcome}
      ORDER BY number DESC`),
    userPosts: feed(`
      SELECT * FROM posts WHERE authorId = :userId AND kind = 'post' AND ${welcome}
      ORDER BY number DESC`),
    feedByTag: (root, args: { tag: string }, context) =>
      postsWithTag(root, { ...args, tag: normalTag(args.tag) }, context),
    playerRecentFeed: feed(`${postsOfPlayer} ORDER BY link.rowid DESC`),
    playerBestFeed: feed(`${postsOfPlayer} ORDER BY link.likesCount DESC, link.rowid DESC`),
    // A post stands once: where it was liked, or else where it was last commented on.
    likesAndComments: feed(`
      SELECT posts.*, likes.created AS touched FROM likes CROSS JOIN posts ON posts.id = likes.subject
      WHERE likes.userId = :userId AND posts.kind = 'post' AND ${welcome}
      UNION ALL
      SELECT posts.*, comment.created FROM posts comment CROSS JOIN posts ON posts.id = comment.topic
      WHERE comment.authorId = :userId AND comment.kind = 'comment' AND posts.kind = 'post' AND ${welcome}
        AND NOT EXISTS (SELECT 1 FROM likes WHERE subject = posts.id AND userId = :userId)
        AND comment.number = (SELECT max(number) FROM posts own WHERE own.topic = posts.id AND own.authorId = :userId)
      ORDER BY touched DESC, number DESC`),
  },
} satisfies Resolvers;

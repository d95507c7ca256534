import { removeConsecutiveNewlines } from '../../app/social/posts/postText.ts';
import { newId } from '../base/newId.ts';
import type { Context } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { callingUser } from '../users/users.ts';

export interface PostRow {
  id: string;
  kind: 'post' | 'comment' | 'message';
  authorId: string;
  text: string;
  created: number;
  conversationId: string | null;
  topic: string | null;
  parentId: string | null;
  /** `Content` as JSON. */
  content: string | null;
  commentsCount: number;
}

/** The content of a post. Its URLs are in their stored form. */
export interface Content {
  contentType: 'image' | 'video' | 'squad' | 'player' | 'repost';
  url: string;
  thumbUrl: string;
  carousel?: string[];
  width?: number | null;
  height?: number | null;
  squadId?: string;
  player?: { season: string; id: string };
  repostId?: string;
}

type NewPost = Pick<PostRow, 'kind' | 'text'> &
  Partial<Pick<PostRow, 'conversationId' | 'topic' | 'parentId'>> & { content?: Content };

/**
 * SQL condition: the row of `posts` is not about to be deleted with its author, its chat or the post,
 * comment, squad or player to which it belongs. Nobody may see such rows. `row` is the table's alias in the
 * query.
 */
export const notDeleted = (row = 'posts') => `(
  NOT EXISTS (SELECT 1 FROM deletion_queue) OR NOT EXISTS (
    SELECT 1 FROM deletion_queue deleted WHERE deleted.id IN (
      ${row}.authorId, ${row}.conversationId, ${row}.topic, ${row}.parentId,
      (SELECT authorId FROM posts root WHERE root.id = ${row}.topic),
      (SELECT authorId FROM posts answered WHERE answered.id = ${row}.parentId))))`;

/** SQL condition: the user `:me` may read the row of `posts`. Rows of a chat are only for its members. */
export const readable = `(${notDeleted()} AND (posts.conversationId IS NULL OR EXISTS (
  SELECT 1 FROM conversation_members WHERE conversationId = posts.conversationId AND userId = :me)))`;

/**
 * SQL condition: the user `:me` has neither blocked the author of the row of `posts` nor reported the row. A
 * user's own rows are never hidden, so that they can be deleted.
 */
export const notHidden = `(${notDeleted()} AND (posts.authorId = :me OR (
  NOT EXISTS (SELECT 1 FROM blocks WHERE userId = :me AND blockedId = posts.authorId)
  AND NOT EXISTS (SELECT 1 FROM reports WHERE userId = :me AND subject = posts.id))))`;

export function findPost({ db, caller }: Context, id: string): PostRow | undefined {
  return db.get(`SELECT * FROM posts WHERE id = :id AND ${readable}`, { id, me: caller.id });
}

export function requirePost(context: Context, id: string): PostRow {
  return findPost(context, id) ?? refuse('There is no such post.', 'GONE');
}

/** Stores the post with the caller as its author and the current time. */
export function insertPost(context: Context, post: NewPost): PostRow {
  return context.db.get<PostRow>(
    `INSERT INTO posts (id, kind, authorId, text, created, conversationId, topic, parentId, content)
     VALUES (:id, :kind, :authorId, :text, :created, :conversationId, :topic, :parentId, :content)
     RETURNING *`,
    {
      ...post,
      id: newId(),
      authorId: callingUser(context).id,
      // Otherwise a post could fill the feed with empty lines.
      text: removeConsecutiveNewlines(post.text),
      created: context.clock.now(),
      content: post.content && JSON.stringify(post.content),
    },
  )!;
}

export function contentOf(post: PostRow): Content | undefined {
  return post.content === null ? undefined : (JSON.parse(post.content) as Content);
}

/** Returns the URL of a preview picture, or an empty string. */
export function thumbnailOf(post: PostRow): string {
  const content = contentOf(post);
  if (!content) return '';
  return content.thumbUrl || (content.contentType === 'video' ? '' : content.url);
}

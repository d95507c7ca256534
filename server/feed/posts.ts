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

/** Its addresses are stored ones. */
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
 * SQL: the row of `posts` isn't about to be deleted with its author, its chat or what it stands under. Nobody may see such
 * rows. `row` is the name that the query has given it.
 */
export const isKept = (row = 'posts') => `(
  NOT EXISTS (SELECT 1 FROM deletion_queue) OR NOT EXISTS (
    SELECT 1 FROM deletion_queue deleted WHERE deleted.id IN (
      ${row}.authorId, ${row}.conversationId, ${row}.topic, ${row}.parentId,
      (SELECT authorId FROM posts root WHERE root.id = ${row}.topic),
      (SELECT authorId FROM posts answered WHERE answered.id = ${row}.parentId))))`;

/** SQL: `:me` may read the row of `posts`. What stands in a chat is for its members only. */
export const readable = `(${isKept()} AND (posts.conversationId IS NULL OR EXISTS (
  SELECT 1 FROM conversation_members WHERE conversationId = posts.conversationId AND userId = :me)))`;

/**
 * SQL: `:me` has not blocked the author of the row of `posts`, nor reported the row. His own stay in any case,
 * or he could not reach them to delete them.
 */
export const welcome = `(${isKept()} AND (posts.authorId = :me OR (
  NOT EXISTS (SELECT 1 FROM blocks WHERE userId = :me AND blockedId = posts.authorId)
  AND NOT EXISTS (SELECT 1 FROM reports WHERE userId = :me AND subject = posts.id))))`;

export function findPost({ db, caller }: Context, id: string): PostRow | undefined {
  return db.get(`SELECT * FROM posts WHERE id = :id AND ${readable}`, { id, me: caller.id });
}

export function requirePost(context: Context, id: string): PostRow {
  return findPost(context, id) ?? refuse('There is no such post.', 'GONE');
}

/** Writes it as the caller's, now. */
export function insertPost(context: Context, post: NewPost): PostRow {
  return context.db.get<PostRow>(
    `INSERT INTO posts (id, kind, authorId, text, created, conversationId, topic, parentId, content)
     VALUES (:id, :kind, :authorId, :text, :created, :conversationId, :topic, :parentId, :content)
     RETURNING *`,
    {
      ...post,
      id: newId(),
      authorId: callingUser(context).id,
      // Else one post could fill the feed with nothing.
      text: removeConsecutiveNewlines(post.text),
      created: context.clock.now(),
      content: post.content && JSON.stringify(post.content),
    },
  )!;
}

export function contentOf(post: PostRow): Content | undefined {
  return post.content === null ? undefined : (JSON.parse(post.content) as Content);
}

/** A still picture that stands for the post, or "". */
export function thumbnailOf(post: PostRow): string {
  const content = contentOf(post);
  if (!content) return '';
  return content.thumbUrl || (content.contentType === 'video' ? '' : content.url);
}

import type { Database } from '../base/Database.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { PostRow } from './posts.ts';

/** The tour points at the first of all tags and says that it marks the best post of each day. */
const dayPostTag = { text: 'postoftheday', order: 100 };

export function normalTag(tag: string): string {
  return tag.trim().replace(/^#/, '').toLowerCase();
}

export function addTags(db: Database, post: PostRow, tags: string[]): void {
  for (const tag of new Set(tags.map(normalTag))) {
    if (tag === '') continue;
    db.insert('post_tags', { postId: post.id, tag, listed: post.kind === 'post' });
  }
}

export function tagAsDayPost(db: Database, post: PostRow): void {
  const { text, order } = dayPostTag;
  db.run(
    'INSERT INTO tags (text, "order") VALUES (:text, :order) ON CONFLICT DO UPDATE SET "order" = :order',
    {
      text,
      order,
    },
  );
  db.run('INSERT OR IGNORE INTO post_tags VALUES (:id, :text, 1)', { id: post.id, text });
}

const BY_WEIGHT = 'ORDER BY "order" DESC, count DESC, text';
/**
 * The search goes through so many tags for each letter that a user types. A single post can add a thousand.
 */
const MAX_SEARCHED = 10_000;

export const tagResolvers = {
  Query: {
    Tag: (_root, args: PageArgs & { filter?: { text_contains?: string | null } | null }, { db }) =>
      db.all(
        `SELECT * FROM (SELECT * FROM tags ${BY_WEIGHT} LIMIT ${MAX_SEARCHED}) WHERE instr(text, :text)
         ${BY_WEIGHT} LIMIT :limit OFFSET :offset`,
        { text: normalTag(args.filter?.text_contains ?? ''), ...page(args) },
      ),
  },
} satisfies Resolvers;

import type { Database } from '../base/Database.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { PostRow } from './posts.ts';

export function normalTag(tag: string): string {
  return tag.trim().replace(/^#/, '').toLowerCase();
}

export function addTags(db: Database, post: PostRow, tags: string[]): void {
  for (const tag of new Set(tags.map(normalTag))) {
    if (tag === '') continue;
    db.run('INSERT INTO post_tags VALUES (:id, :tag, :created)', { id: post.id, tag, created: post.created });
  }
}

export const tagResolvers = {
  Query: {
    Tag: (_root, args: PageArgs & { filter?: { text_contains?: string | null } | null }, { db }) =>
      db.all(
        `SELECT * FROM tags WHERE instr(text, :text)
         ORDER BY "order" DESC, count DESC, text LIMIT :limit OFFSET :offset`,
        { text: normalTag(args.filter?.text_contains ?? ''), ...page(args) },
      ),
  },
} satisfies Resolvers;

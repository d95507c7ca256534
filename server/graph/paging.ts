import { MAX_PAGE_SIZE } from '../../app/platform/backend/protocol.ts';

export interface PageArgs {
  first?: number | null;
  limit?: number | null;
  offset?: number | null;
  skip?: number | null;
}

/** The values for `LIMIT :limit OFFSET :offset`. SQLite would read a negative limit as "everything". */
export function page({ first, limit, offset, skip }: PageArgs): { limit: number; offset: number } {
  return {
    limit: Math.min(Math.max(first ?? limit ?? MAX_PAGE_SIZE, 0), MAX_PAGE_SIZE),
    offset: Math.max(offset ?? skip ?? 0, 0),
  };
}

/** Returns the same page of a list that is already in memory. */
export function pageOf<Item>(items: readonly Item[], args: PageArgs): Item[] {
  const { limit, offset } = page(args);
  return items.slice(offset, offset + limit);
}

import { logError } from '../../../core/errors/logError';
import type { QueryRecord } from './useQueryRecord';

export type MergePage<Data> = (previous: Data, next: Data) => Data;

interface Paging<Data> {
  query: QueryRecord<Data>;
  countItems: (result: Data) => number;
  merge: MergePage<Data>;
  held: number;
  pageSize: number;
}

const mostPages = 5;

/**
 * Rows added at the top push known ones into the next page. Such a page leaves the list, and so the next
 * offset, as it was: without going on behind it the list would be stuck for good.
 * Resolves to false when a request has failed.
 */
export async function loadMore<Data>({
  query,
  countItems,
  merge,
  held,
  pageSize,
}: Paging<Data>): Promise<boolean> {
  let offset = held;
  for (let page = 0; page < mostPages; page++) {
    let knownRows = 0;
    try {
      await query.fetchMore({ offset, first: pageSize }, (previous, next) => {
        // A refresh has shortened the list meanwhile, and this page would leave a gap in it.
        if (countItems(previous) < held) return previous;
        try {
          const merged = merge(previous, next);
          if (countItems(merged) === countItems(previous)) knownRows = countItems(next);
          return merged;
        } catch (failure) {
          // Thrown in here, it would pass the promise by and end as an uncaught error.
          logError('Load more', failure);
          return previous;
        }
      });
    } catch (failure) {
      logError('Load more', failure);
      return false;
    }
    if (knownRows === 0) break;
    offset += knownRows;
  }
  return true;
}

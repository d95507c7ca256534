import { logError } from '../../../core/errors/logError';

export type MergeRows<Row> = (held: readonly Row[], page: readonly Row[]) => readonly Row[];

interface Paging<Row> {
  /** Asks one page, and puts what the function answers in the place of the held rows. */
  fetchPage(page: { offset: number; first: number }, merge: MergeRows<Row>): Promise<unknown>;
  merge: MergeRows<Row>;
  offset: number;
  pageSize: number;
}

const MAX_PAGES = 5;

/**
 * Rows added at the top push known ones into the next page. Such a page leaves the list, and so the next
 * offset, as it was: without going on behind it the list would be stuck for good.
 * Resolves to false when a request has failed.
 */
export async function loadMore<Row>({ fetchPage, merge, offset, pageSize }: Paging<Row>): Promise<boolean> {
  let next = offset;
  for (let page = 0; page < MAX_PAGES; page++) {
    let knownRows = 0;
    try {
      await fetchPage({ offset: next, first: pageSize }, (held, added) => {
        // A refresh has shortened the list meanwhile, and this page would leave a gap in it.
        if (held.length < offset) return held;
        try {
          const merged = merge(held, added);
          if (merged.length === held.length) knownRows = added.length;
          return merged;
        } catch (failure) {
          // Thrown in here, it would pass the promise by and end as an uncaught error.
          logError('Load more', failure);
          return held;
        }
      });
    } catch (failure) {
      logError('Load more', failure);
      return false;
    }
    if (knownRows === 0) break;
    next += knownRows;
  }
  return true;
}

import { logError } from '../../../core/errors/logError';

export type MergeRows<Row> = (existing: readonly Row[], page: readonly Row[]) => readonly Row[];

interface Paging<Row> {
  /** Fetches one page and replaces the rows with the result of `merge`. */
  fetchPage(page: { offset: number; first: number }, merge: MergeRows<Row>): Promise<unknown>;
  merge: MergeRows<Row>;
  offset: number;
  pageSize: number;
}

const MAX_PAGES = 5;

/**
 * Fetches the next page. New rows at the top of the server's list push known rows into that page. If it has
 * only known rows, the pages after it are fetched too, or the list would request the same page forever.
 * Resolves to false when a request has failed.
 */
export async function loadMore<Row>({ fetchPage, merge, offset, pageSize }: Paging<Row>): Promise<boolean> {
  let next = offset;
  for (let page = 0; page < MAX_PAGES; page++) {
    let knownRows = 0;
    try {
      await fetchPage({ offset: next, first: pageSize }, (existing, added) => {
        // If a refresh has shortened the list meanwhile, this page would leave a gap.
        if (existing.length < offset) return existing;
        try {
          const merged = merge(existing, added);
          if (merged.length === existing.length) knownRows = added.length;
          return merged;
        } catch (failure) {
          // An error thrown here would not reject the promise, but be uncaught.
          logError('Load more', failure);
          return existing;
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

import {
  NetworkStatus,
  type OperationVariables,
  type TypedDocumentNode,
  type WatchQueryFetchPolicy,
} from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useId } from 'react';

import { appendToList } from '../../../api/appendToList';
import { valueAt, withValueAt } from '../../../api/dottedPath';
import { fromGraphQLError, type KoviraError } from '../../../core/errors/KoviraError';
import { logCatch } from '../../../core/errors/logError';
import { loadMore, type MergeRows } from './loadMore';
import type { LoadMore } from './LoadMoreGuard';
import { mergeUniqueLists } from './mergeLists';

/** The props that a paging list gets from its query. */
export interface PagedQuery<Row> {
  items: readonly Row[];
  pending: boolean;
  /** A request is in flight while this is below `NetworkStatus.ready`. */
  networkStatus: NetworkStatus;
  fetchingMore: boolean;
  error: KoviraError | null;
  onLoadMore: LoadMore;
  /** Reloads the list from its first page. Never rejects: a failure becomes the `error`. */
  onRefetch: () => Promise<unknown>;
  /** Updates the list without a spinner and without changing the scroll position. */
  onReload: () => Promise<unknown>;
}

/** The path of a list in a response: "posts", "user.followers", or "post.0.topUserLikes" inside a list. */
type ListPath<Data> = {
  [Key in keyof Data & string]: NonNullable<Data[Key]> extends readonly (infer Row)[]
    ? Key | (Row extends object ? `${Key}.0.${ListPath<Row>}` : never)
    : NonNullable<Data[Key]> extends object
      ? `${Key}.${ListPath<NonNullable<Data[Key]>>}`
      : never;
}[keyof Data & string];

type Inside<Value, Key> = Value extends readonly (infer Row)[] ? Row : Value[Key & keyof Value];

type RowAt<Value, Path> = Path extends `${infer Key}.${infer Rest}`
  ? RowAt<NonNullable<Inside<Value, Key>>, Rest>
  : Inside<NonNullable<Inside<Value, Path>>, 0>;

interface Options<Variables, Path, Row> {
  variables: Variables;
  path: Path;
  /** Sends no request. The list is empty. */
  skip?: boolean;
  fetchPolicy?: WatchQueryFetchPolicy;
  /** The size of the pages after the first. The default is `variables.first`. */
  pageSize?: number;
  /** Returns the key of a row. Needed for rows without an `id`. */
  keyOf?: (row: Row) => string;
  /** Adds a page to the rows. By default it is appended, without rows that are already there. */
  merge?: MergeRows<Row>;
  /** Returns the offset of the next page. The default is the number of rows. */
  nextOffset?: (rows: readonly Row[]) => number;
}

type Keyed<Row> = Row extends { id: string } ? unknown : { keyOf: (row: Row) => string };

export const makePagingVariables = (first = 20) => ({ first, offset: 0 });

export const idOf = (row: { id: string }): string => row.id;

/** Whether the first page is loading. An empty list must not be shown as "no results" then. */
export const isFirstLoad = ({ networkStatus }: Pick<PagedQuery<never>, 'networkStatus'>) =>
  networkStatus === NetworkStatus.loading || networkStatus === NetworkStatus.setVariables;

const noRows: readonly never[] = [];
const idle = { data: undefined, loading: false, networkStatus: NetworkStatus.ready, error: undefined };

/**
 * Runs the query of a list screen and returns the props for its list. Cached rows are shown at once and
 * refetched. Later pages are appended, without rows that are already there.
 */
export function usePagedQuery<Data, Variables extends OperationVariables, Path extends ListPath<Data>>(
  query: TypedDocumentNode<Data, Variables>,
  options: Options<NoInfer<Variables>, Path, RowAt<Data, Path>> & Keyed<RowAt<Data, Path>>,
): PagedQuery<RowAt<Data, Path>> {
  type Row = RowAt<Data, Path>;
  const { variables, path, skip, fetchPolicy = 'cache-and-network' } = options;
  const {
    pageSize = variables.first as number,
    keyOf = idOf as (row: unknown) => string,
    merge = (existing, page) => mergeUniqueLists(existing, page, (a, b) => keyOf(a) === keyOf(b)),
    nextOffset = (rows) => rows.length,
  }: Options<Variables, Path, Row> = options;

  const listId = useId();
  const request = useQuery(query as TypedDocumentNode<Data, OperationVariables>, {
    variables,
    skip,
    fetchPolicy,
    notifyOnNetworkStatusChange: true,
    context: { listPath: path, listId },
  });
  const { data: response, loading, networkStatus, error } = skip ? idle : request;
  const rowsOf = (data: unknown) => (valueAt(data, path) ?? noRows) as readonly Row[];
  const items = rowsOf(response);

  function fetchPage(page: { offset: number; first: number }, mergeInto: MergeRows<Row>) {
    const currentVariables = () => JSON.stringify(request.observable.variables);
    const requested = currentVariables();
    return request.fetchMore({
      variables: { offset: (variables.offset ?? 0) + page.offset, first: page.first },
      updateQuery(data, { fetchMoreResult }) {
        // Apollo would add a late page of the previous search to the result of the new one.
        if (!data || !fetchMoreResult || requested !== currentVariables()) return data;
        const existing = rowsOf(data);
        const merged = mergeInto(existing, rowsOf(fetchMoreResult));
        if (merged === existing) return data;
        const cached = { query, variables: request.observable.variables, data };
        // If this returns undefined, Apollo writes nothing to the cache itself.
        if (appendToList(request.client.cache, cached, path, merged))
          return undefined as unknown as typeof data;
        return withValueAt(data, path, merged);
      },
    });
  }

  return {
    items,
    pending: loading,
    networkStatus,
    fetchingMore: networkStatus === NetworkStatus.fetchMore,
    error: fromGraphQLError(error) ?? null,
    async onLoadMore() {
      if (skip || networkStatus < NetworkStatus.ready) return false;
      return loadMore({ fetchPage, merge, offset: nextOffset(items), pageSize });
    },
    onRefetch: async () => (skip ? undefined : request.refetch().catch(logCatch('Refetch'))),
    async onReload() {
      if (skip) return;
      await request.client.query({ query, variables, fetchPolicy: 'network-only' }).catch(logCatch('Reload'));
    },
  };
}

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

/** All that a paging list needs to know of its query. */
export interface PagedQuery<Row> {
  items: readonly Row[];
  pending: boolean;
  /** A request is in flight while this is below `NetworkStatus.ready`. */
  networkStatus: NetworkStatus;
  fetchingMore: boolean;
  error: KoviraError | null;
  onLoadMore: LoadMore;
  /** Starts the list anew, at its first page. Resolves after a failure too, which is then the `error`. */
  onRefetch: () => Promise<unknown>;
  /** Brings news without a spinner, and leaves the user where he is. */
  onReload: () => Promise<unknown>;
}

/** Where an answer holds lists: "posts", "user.followers", or "post.0.topUserLikes" inside a list's first entry. */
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
  /** The list is empty, and asks nothing. */
  skip?: boolean;
  fetchPolicy?: WatchQueryFetchPolicy;
  /** The size of the pages after the first, where it is not `first` of the variables. */
  pageSize?: number;
  /** Tells rows without an `id` apart. */
  keyOf?: (row: Row) => string;
  /** Puts a page into the held rows, where it does not simply follow them. */
  merge?: MergeRows<Row>;
  /** How many of the held rows the server counts before the next page, where that is not all of them. */
  nextOffset?: (rows: readonly Row[]) => number;
}

type Keyed<Row> = Row extends { id: string } ? unknown : { keyOf: (row: Row) => string };

export const makePagingVariables = (first = 20) => ({ first, offset: 0 });

export const idOf = (row: { id: string }): string => row.id;

/** A new search starts without rows, which must not read as "no results". Cached rows show at once. */
export const isFirstLoad = ({ networkStatus }: Pick<PagedQuery<never>, 'networkStatus'>) =>
  networkStatus === NetworkStatus.loading || networkStatus === NetworkStatus.setVariables;

const noRows: readonly never[] = [];
const idle = { data: undefined, loading: false, networkStatus: NetworkStatus.ready, error: undefined };

/**
 * The query of a list screen, ready to be spread over its list. Cached rows show at once and are asked for
 * again; later pages are added without the rows that are there already.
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
    merge = (held, page) => mergeUniqueLists(held, page, (a, b) => keyOf(a) === keyOf(b)),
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
  const { data: answer, loading, networkStatus, error } = skip ? idle : request;
  const rowsOf = (data: unknown) => (valueAt(data, path) ?? noRows) as readonly Row[];
  const items = rowsOf(answer);

  function fetchPage(page: { offset: number; first: number }, mergeInto: MergeRows<Row>) {
    const question = () => JSON.stringify(request.observable.variables);
    const asked = question();
    return request.fetchMore({
      variables: { offset: (variables.offset ?? 0) + page.offset, first: page.first },
      updateQuery(data, { fetchMoreResult }) {
        // The client would put a late page of the last search into the result of the new one.
        if (!data || !fetchMoreResult || asked !== question()) return data;
        const held = rowsOf(data);
        const merged = mergeInto(held, rowsOf(fetchMoreResult));
        if (merged === held) return data;
        const cached = { query, variables: request.observable.variables, data };
        // Without an answer, the client writes nothing itself.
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

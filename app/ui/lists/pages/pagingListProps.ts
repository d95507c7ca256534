/*
 * Turns an Apollo query record into the props a paging list is drawn from: rows, load state, error
 * and handlers. `usePagingListProps` runs the query and hands its record to `makePagingListProps`,
 * which also serves containers that already have one. Rows are read from the record by a path or a
 * function, and the same reader counts rows while pages load. Props are built anew on each call,
 * so a handler works with the record and row count of the call that made it.
 */
import { NetworkStatus, type OperationVariables, type TypedDocumentNode } from '@apollo/client';

import { fromGraphQLError, type KoviraError } from '../../../core/errors/KoviraError';
import { logCatch } from '../../../core/errors/logError';
import { makeProfileParams, type ProfileParams } from '../../../core/navigation/profileParams';
import { ProfileNavigatorNodes } from '../../../core/navigation/routes';
import { tr } from '../../../i18n/tr';
import type { AdRecord } from '../rows/adRows';
import { loadMore, type MergePage } from './loadMore';
import type { LoadMore } from './LoadMoreGuard';
import { listAt, type MaybeList } from './mergePages';
import { type QueryOptions, type QueryRecord, useQueryRecord } from './useQueryRecord';

export interface AdSource {
  items: readonly AdRecord[];
  loading: boolean;
  refetch(): void;
}

export interface PagingListProps<Item> {
  items: readonly Item[];
  pending: boolean;
  /** A request is in flight while this is below `NetworkStatus.ready`. */
  networkStatus: number;
  fetchingMore: boolean;
  error: KoviraError | null;
  onLoadMore: LoadMore;
  onRefetch: () => Promise<unknown>;
  onPress: (item: Item) => void;
  adContent?: AdSource;
  adFrequency?: number;
  firstAdIndex?: number;
}

type Extractor<Data, Item> = (data: Partial<Data>) => MaybeList<Item>;

/**
 * One shared array, so a list without data gets the same reference at every render instead of a
 * new empty list.
 */
const noItems: readonly never[] = [];

/** For a container that runs its query itself, with `useQueryRecord`, and passes the record as `data`. */
export function makePagingListProps<Data, Item, Own extends object>(
  container: Own & { data?: QueryRecord<Data> },
  onItemPress: ((item: Item, own: Own) => void) | undefined,
  pathOrExtractor: string | Extractor<Data, Item>,
  merge: MergePage<Data>,
  pageSize = 10,
  adContent?: AdSource,
  adFrequency?: number,
  firstAdIndex?: number,
): PagingListProps<Item> {
  const query = container.data;
  // Null and absent lists become `noItems` for both kinds of reader, so callers can take the
  // length without a check.
  const itemsOf = (data: Partial<Data>) =>
    (typeof pathOrExtractor === 'string' ? listAt<Item>(data, pathOrExtractor) : pathOrExtractor(data)) ??
    noItems;
  const items = itemsOf(query ?? {});
  // A missing record counts as `error`, which lies above `ready`, so the list does not look as if
  // a request were in flight.
  const networkStatus = query?.networkStatus ?? NetworkStatus.error;

  return {
    items,
    pending: query?.loading ?? false,
    networkStatus,
    fetchingMore: networkStatus === NetworkStatus.fetchMore,
    error: fromGraphQLError(query?.error) ?? null,
    async onLoadMore() {
      // False tells the load-more guard that no page came, so it can try again at a later scroll.
      // The `error` status passes this check, so a list can still grow after a failed refresh.
      if (!query || networkStatus < NetworkStatus.ready) return false;
      return loadMore({
        query,
        countItems: (data) => itemsOf(data).length,
        merge,
        held: items.length,
        pageSize,
      });
    },
    // Ads are refetched even if there is no query record. A failed refetch ends in the catch
    // handler, and with no record or no `refetch` the whole chain gives undefined.
    async onRefetch() {
      adContent?.refetch();
      return query?.refetch?.().catch(logCatch('Refetch'));
    },
    // The container goes along with the row, so a press handler such as `onProfilePress` can reach
    // its `navigation`.
    onPress: (item) => onItemPress?.(item, container),
    adContent,
    adFrequency,
    firstAdIndex,
  };
}

export function usePagingListProps<Data, Variables extends OperationVariables, Item>(
  query: TypedDocumentNode<Data, Variables>,
  options: QueryOptions<NoInfer<Variables>>,
  onItemPress: ((item: Item) => void) | undefined,
  extractor: Extractor<Data, Item>,
  merge: MergePage<Data>,
  pageSize?: number,
  adContent?: AdSource,
  adFrequency?: number,
  firstAdIndex?: number,
): PagingListProps<Item> {
  // The press handler is wrapped to leave out the container, which holds nothing here but the
  // record. An absent `pageSize` is passed as undefined and so becomes the default of 10.
  return makePagingListProps<Data, Item, object>(
    { data: useQueryRecord(query, options) },
    (item) => onItemPress?.(item),
    extractor,
    merge,
    pageSize,
    adContent,
    adFrequency,
    firstAdIndex,
  );
}

export const makePagingVariables = (first = 20) => ({ first, offset: 0 });

/**
 * Null, absent and empty text all give an empty label.
 */
export const makeSearchLabel = (text?: string | null): string =>
  text ? `${tr('common.searchingFor')} "${text}" ...` : '';

interface ProfileOpener {
  navigation: { push(route: typeof ProfileNavigatorNodes.UserByIdProfile, params: ProfileParams): void };
}

export function onProfilePress(user: { id: string; username: string }, { navigation }: ProfileOpener): void {
  navigation.push(ProfileNavigatorNodes.UserByIdProfile, makeProfileParams(user));
}

/*
 * Shows the pages of a query in one scrolling list, with a loader for the first load and pull to
 * refresh afterwards. The items pass through `useStableRows` before they reach
 * `RefreshablePagingList`, which also shows the empty state or the failure. `useLoadMore` supplies
 * the scroll handlers that ask for the next page, at most one for each scroll. Parents scroll the
 * list through the `PagingListHandle` in `ref`.
 */
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactElement, type Ref, useCallback, useImperativeHandle, useRef } from 'react';

import { haptics } from '../../platform/device/haptics';
import type { EmptyStateParams } from '../placeholders/Empty';
import { LoaderPlaceholder } from '../placeholders/LoaderPlaceholder';
import { useLoadFailure } from './pages/useLoadFailure';
import { useLoadMore } from './pages/useLoadMore';
import { isFirstLoad, type PagedQuery } from './pages/usePagedQuery';
import { RefreshablePagingList } from './RefreshablePagingList';
import { useStableRows } from './rows/useStableRows';

export interface PagingListHandle {
  scrollToTop(): void;
  scrollToEnd(): void;
  getCurrentScrollOffset(): number;
  scrollToOffset(x: number, y: number, animated: boolean): void;
  /** Scrolls a row to the middle, unless it is visible. */
  showRow(index: number): void;
  getNativeScrollRef(): unknown;
}

type FlashListProp =
  | 'keyExtractor'
  | 'getItemType'
  | 'numColumns'
  | 'initialScrollIndex'
  | 'onViewableItemsChanged'
  | 'ListHeaderComponent'
  | 'ListFooterComponent';

interface Props<Item> extends PagedQuery<Item>, Pick<FlashListProps<Item>, FlashListProp> {
  /** A new function re-renders every visible row, so keep it stable between renders. */
  renderItem: (item: Item, index: number) => ReactElement | null;
  /** A new value re-renders the visible rows. */
  extendedState?: unknown;
  loaderText?: string;
  empty?: EmptyStateParams;
  ref?: Ref<PagingListHandle>;
}

/** In screen heights: the end counts as reached when less than this is left to scroll. */
const END_THRESHOLD = 0.5;
/**
 * A row counts as viewable when it covers 60 percent of the list's area, or when it is entirely
 * visible.
 */
const viewabilityConfig = { viewAreaCoveragePercentThreshold: 60 };

/** A paging list with rows of any height. */
export const PagingListComponent = observer(function PagingListComponent<Item>(props: Props<Item>) {
  const { pending, renderItem, onLoadMore } = props;
  const list = useRef<FlashListRef<Item>>(null);
  const paging = useLoadMore(list, onLoadMore, { onePerScroll: true });
  const rows = useStableRows(props.items);
  const failure = useLoadFailure(props.error, pending);
  // The wrapper changes only when `renderItem` does. An inline function would be new on each
  // render and re-render the visible rows.
  const renderRow = useCallback(
    ({ item, index }: { item: Item; index: number }) => renderItem(item, index),
    [renderItem],
  );

  // The handle is built once. That works because its methods read `list.current` when they are
  // called, so they do nothing, or return 0 for the offset, until the list is mounted.
  useImperativeHandle(
    props.ref,
    () => ({
      scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
      scrollToEnd: () => void list.current?.scrollToEnd({ animated: true }),
      getCurrentScrollOffset: () => list.current?.getAbsoluteLastScrollOffset() ?? 0,
      // The list scrolls along one axis, so the larger coordinate is taken as the offset: (0, 300)
      // scrolls to 300.
      scrollToOffset: (x, y, animated) => list.current?.scrollToOffset({ offset: Math.max(x, y), animated }),
      showRow(index) {
        const { startIndex = 0, endIndex = 0 } = list.current?.computeVisibleIndices() ?? {};
        // The first and last visible rows may be cut off, so they don't count as visible here.
        // With rows 3 to 8 on screen, 4 to 7 stay put, while 3 and 8 are scrolled to the middle. A
        // negative index, such as that of a failed search, is ignored.
        if (index < 0 || (index > startIndex && index < endIndex)) return;
        void list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
      },
      getNativeScrollRef: () => list.current?.getNativeScrollRef(),
    }),
    [],
  );

  // This return must stay below the hooks, which have to run in the same order on every render.
  if (rows.length === 0 && isFirstLoad(props)) return <LoaderPlaceholder text={props.loaderText} />;

  return (
    <RefreshablePagingList
      setRef={list}
      data={rows}
      renderItem={renderRow}
      extraData={props.extendedState}
      keyExtractor={props.keyExtractor}
      getItemType={props.getItemType}
      numColumns={props.numColumns}
      initialScrollIndex={props.initialScrollIndex}
      ListHeaderComponent={props.ListHeaderComponent}
      ListFooterComponent={props.ListFooterComponent}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={props.onViewableItemsChanged}
      empty={props.empty}
      failure={failure}
      fetchingMore={props.fetchingMore}
      loading={pending}
      onRefresh={() => {
        // The list also uses `onRefresh` for the retry button of a failed load, so the haptic
        // plays there too.
        haptics.play('impactMedium');
        return props.onRefetch();
      }}
      onEndReachedThreshold={END_THRESHOLD}
      {...paging}
    />
  );
});

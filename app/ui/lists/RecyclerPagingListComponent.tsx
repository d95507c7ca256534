/*
 * Shows a paged list or grid whose row sizes come from a layout provider, with ads mixed in if
 * there are any. On each render, `AdDataProvider` merges items and ads into one array of rows, and
 * `AdLayoutProvider` gives the matching types and sizes by index. `gridOf` turns those widths into
 * columns and spans, and `renderRow` puts each row into a box of its size. `RefreshablePagingList`
 * then handles refreshing, loaders and notices.
 */
import { NetworkStatus } from '@apollo/client';
import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactElement, type Ref, useCallback, useImperativeHandle, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { haptics } from '../../platform/device/haptics';
import type { EmptyStateParams } from '../placeholders/Empty';
import { LoaderPlaceholder } from '../placeholders/LoaderPlaceholder';
import type { LoadMore } from './pages/LoadMoreGuard';
import { useLoadFailure } from './pages/useLoadFailure';
import { useLoadMore } from './pages/useLoadMore';
import { isFirstLoad, type PagedQuery } from './pages/usePagedQuery';
import { type ListSize, RefreshablePagingList } from './RefreshablePagingList';
import { type AdRecord, isAdRecord } from './rows/adRows';
import { AdDataProvider, type DataProvider } from './rows/DataProvider';
import {
  AD_LAYOUT_TYPE,
  AdLayoutProvider,
  type LayoutProvider,
  type LayoutType,
} from './rows/LayoutProvider';
import { useStableRows } from './rows/useStableRows';

/**
 * `fetchingMore` is left out because it is derived from `networkStatus` below.
 */
interface Props<Item, Ad> extends Omit<PagedQuery<Item>, 'onLoadMore' | 'fetchingMore'> {
  onLoadMore?: LoadMore;
  /** A new function re-renders every visible row, so keep it stable between renders. */
  renderItem: (item: Item, type: LayoutType, index: number) => ReactElement | null;
  dataProvider: DataProvider<Item>;
  layoutProvider: LayoutProvider;
  ad?: {
    adItems: readonly Ad[];
    renderAdItem?: (ad: Ad) => ReactElement | null;
    adLayoutProvider: LayoutProvider;
  };
  adFrequency?: number;
  firstAdIndex?: number;
  /** A new value re-renders the visible rows. */
  extendedState?: unknown;
  style?: StyleProp<ViewStyle>;
  empty?: EmptyStateParams;
  ref?: Ref<{ scrollToTop(): void }>;
}

/** In points: the end counts as reached when less than this is left to scroll. */
const END_DISTANCE = 100;

const widthOf = (layouts: LayoutProvider, index: number) =>
  layouts.sizeOf(layouts.typeOf(index), index).width;

/** The first row, which is never an ad, sets the width of a column. Wider rows span several columns. */
function gridOf(layouts: LayoutProvider, { width }: ListSize) {
  // Reads the size of row 0, so there must be at least one row.
  const column = widthOf(layouts, 0);
  // The extra point absorbs fractions: a width of 359.5 with columns of 120 gives 3 columns, where
  // plain division would give 2. A row wider than the list still gets one column.
  const numColumns = Math.max(1, Math.floor((width + 1) / column));
  return {
    numColumns,
    overrideItemLayout(layout: { span?: number }, _row: unknown, index: number) {
      // With columns of 120 in a list of 3, a row of 240 spans 2. A narrower row still spans 1,
      // and a wider one is cut to the 3 that exist.
      layout.span = Math.max(1, Math.min(numColumns, Math.round(widthOf(layouts, index) / column)));
    },
  };
}

/** A paging list or grid whose row sizes are known in advance. */
export const RecyclerPagingListComponent = observer(function RecyclerPagingListComponent<
  Item,
  Ad extends AdRecord = AdRecord,
>(props: Props<Item, Ad>) {
  const { networkStatus, pending, renderItem, layoutProvider, ad, empty, style } = props;
  // Without `firstAdIndex`, the first ad stands at the index equal to the frequency.
  const { adFrequency = 0, firstAdIndex = adFrequency } = props;
  const { adLayoutProvider, renderAdItem } = ad ?? {};
  const list = useRef<FlashListRef<Item | Ad>>(null);
  const failure = useLoadFailure(props.error, pending);

  // The frequency and first index must be the ones given to `AdLayoutProvider` below, or the sizes
  // would no longer belong to the rows at their indexes.
  const store = AdDataProvider.fromDataProvider<Item, Ad>(props.dataProvider).cloneWithRowsAndAd(
    props.items,
    adFrequency,
    firstAdIndex,
    ad?.adItems,
  );
  const rows = useStableRows(store.rows, store.rowHasChanged);
  // Unlike in `PagingListComponent`, asking isn't limited to one page for each scroll.
  const paging = useLoadMore(list, () => props.onLoadMore?.(), { onePerScroll: false });
  // New layouts make a new `renderRow`, which re-renders the visible rows, so callers should keep
  // both layout providers stable between renders.
  const layouts = useMemo(
    () =>
      adLayoutProvider
        ? new AdLayoutProvider(layoutProvider, adLayoutProvider, adFrequency, firstAdIndex)
        : layoutProvider,
    [layoutProvider, adLayoutProvider, adFrequency, firstAdIndex],
  );

  const renderRow = useCallback(
    ({ item, index }: { item: Item | Ad; index: number }) => {
      // Here the record itself tells whether the row is an ad, while the grid and `getItemType` go
      // by the index alone.
      const type = isAdRecord(item) ? AD_LAYOUT_TYPE : layouts.typeOf(index);
      return (
        <View style={layouts.sizeOf(type, index)}>
          {isAdRecord(item) ? renderAdItem?.(item as Ad) : renderItem(item, type, index)}
        </View>
      );
    },
    [layouts, renderItem, renderAdItem],
  );

  useImperativeHandle(
    props.ref,
    () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }) }),
    [],
  );

  // Once the first load is over, an empty list goes on to the code below, where it can show the
  // empty state or the failure and be pulled to refresh.
  if (rows.length === 0 && isFirstLoad(props)) return <LoaderPlaceholder />;

  // Apollo's `fetchMore` status is also below `ready`. It is excluded from `loading`, so that
  // fetching the next page shows only the loader at the bottom and doesn't count as a refresh.
  const fetchingMore = networkStatus === NetworkStatus.fetchMore;
  // While there are no rows, the grid is skipped, since it needs row 0, and so are the paging
  // handlers, so an empty list doesn't ask for more. FlashList takes the threshold as a fraction
  // of the list's height: 100 points in a list of 800 become 0.125.
  return (
    <RefreshablePagingList
      setRef={list}
      style={style}
      data={rows}
      renderItem={renderRow}
      extraData={props.extendedState}
      keyExtractor={store.getStableId}
      getItemType={(_row, index) => layouts.typeOf(index)}
      fitTo={(size) => ({
        ...(rows.length > 0 && gridOf(layouts, size)),
        onEndReachedThreshold: END_DISTANCE / size.height,
      })}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      empty={empty}
      failure={failure}
      fetchingMore={fetchingMore}
      loading={networkStatus < NetworkStatus.ready && !fetchingMore}
      onRefresh={() => {
        haptics.play('impactLight');
        return props.onRefetch();
      }}
      {...(rows.length > 0 && paging)}
    />
  );
});

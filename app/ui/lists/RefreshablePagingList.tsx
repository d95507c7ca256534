import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type Ref, use, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';

import { ListDragContext } from '../../platform/keyboard/bottomInset';
import { FlashList } from '../../platform/scrolling/FlashList';
import { noteScroll } from '../../platform/scrolling/whenIdle';
import { Empty, type EmptyStateParams, LoadFailure } from '../placeholders/Empty';
import { LoaderPlaceholder } from '../placeholders/LoaderPlaceholder';
import { HostedList } from './scrolling/HostedList';
import { ListPace, ListPaceContext } from './scrolling/ListPace';
import { PullToRefresh, type Refreshing } from './scrolling/PullToRefresh';
import { ScrollHostContext } from './scrolling/ScrollHost';

export interface ListSize {
  width: number;
  height: number;
}

interface Props<Row> extends Omit<FlashListProps<Row>, 'onRefresh' | 'style'>, Refreshing {
  fetchingMore: boolean;
  /** Shown when there are no rows. It can be pulled to refresh, too. */
  empty?: EmptyStateParams;
  /** The error to show when the rows could not be loaded. */
  failure?: string;
  /** Returns the FlashList props that depend on the size of the list. */
  fitTo?: (size: ListSize) => Partial<FlashListProps<Row>>;
  setRef?: Ref<FlashListRef<Row>>;
  style?: StyleProp<ViewStyle>;
}

// Otherwise FlashList keeps the old first row in place, and the new rows of a refresh stay hidden above it.
const stayAtTop = { disabled: true };

const styles = StyleSheet.create({ fill: { flexGrow: 1 } });

/** The base of both paging lists: a FlashList with pull to refresh above and a loader below. */
export function RefreshablePagingList<Row>({
  refreshHeight,
  loading,
  onRefresh,
  fetchingMore,
  empty,
  failure,
  onScrollBegin,
  fitTo,
  setRef,
  style,
  ListFooterComponent,
  ...listProps
}: Props<Row>) {
  const window = useWindowDimensions();
  const hosting = use(ScrollHostContext);
  const onDrag = use(ListDragContext);
  const [ownSize, setSize] = useState<ListSize>(window);
  const [pace] = useState(() => new ListPace());
  const size = hosting?.size ?? ownSize;

  const notice =
    failure === undefined ? (
      empty && <Empty {...empty} />
    ) : (
      <LoadFailure message={failure} onRetry={onRefresh} retrying={loading} />
    );
  const renderList = (scrollProps: Partial<FlashListProps<Row>>) => (
    <ListPaceContext value={pace}>
      <FlashList
        ref={setRef}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode={onDrag}
        maintainVisibleContentPosition={stayAtTop}
        ListFooterComponent={fetchingMore ? LoaderPlaceholder : ListFooterComponent}
        contentContainerStyle={listProps.data?.length ? undefined : styles.fill}
        ListEmptyComponent={notice}
        {...listProps}
        {...fitTo?.(size)}
        {...scrollProps}
        onScroll={(event) => {
          noteScroll();
          pace.scrolled(event.nativeEvent.contentOffset.y);
          scrollProps.onScroll?.(event);
          listProps.onScroll?.(event);
        }}
      />
    </ListPaceContext>
  );

  if (hosting) {
    return (
      <HostedList {...hosting} onRefresh={onRefresh} onScrollBegin={onScrollBegin}>
        {renderList}
      </HostedList>
    );
  }
  return (
    <PullToRefresh
      {...{ refreshHeight, loading, onRefresh, onScrollBegin, style }}
      // A list in a hidden tab has a size of 0, which would remove its columns.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && layout.height > 0 && setSize(layout)}
    >
      {renderList}
    </PullToRefresh>
  );
}

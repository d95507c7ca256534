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
  /** Shown in place of the rows when there are none, and can be pulled like them. */
  empty?: EmptyStateParams;
  /** The same, when they could not be loaded. */
  failure?: string;
  /** The engine's settings that depend on the room the list has. */
  fitTo?: (size: ListSize) => Partial<FlashListProps<Row>>;
  setRef?: Ref<FlashListRef<Row>>;
  style?: StyleProp<ViewStyle>;
}

// Otherwise the engine holds on to the old first row, and what a refresh brings stays hidden above it.
const stayAtTop = { disabled: true };

const styles = StyleSheet.create({ fill: { flexGrow: 1 } });

/** The engine under both paging lists: recycled rows, a band to pull open above them and a loader below. */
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
  ...engineProps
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
  const engine = (scrollProps: Partial<FlashListProps<Row>>) => (
    <ListPaceContext value={pace}>
      <FlashList
        ref={setRef}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode={onDrag}
        maintainVisibleContentPosition={stayAtTop}
        ListFooterComponent={fetchingMore ? LoaderPlaceholder : ListFooterComponent}
        contentContainerStyle={engineProps.data?.length ? undefined : styles.fill}
        ListEmptyComponent={notice}
        {...engineProps}
        {...fitTo?.(size)}
        {...scrollProps}
        onScroll={(event) => {
          noteScroll();
          pace.scrolled(event.nativeEvent.contentOffset.y);
          scrollProps.onScroll?.(event);
          engineProps.onScroll?.(event);
        }}
      />
    </ListPaceContext>
  );

  if (hosting) {
    return (
      <HostedList {...hosting} onRefresh={onRefresh} onScrollBegin={onScrollBegin}>
        {engine}
      </HostedList>
    );
  }
  return (
    <PullToRefresh
      {...{ refreshHeight, loading, onRefresh, onScrollBegin, style }}
      // A list in a hidden tab measures 0, and its columns would be lost.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && layout.height > 0 && setSize(layout)}
    >
      {engine}
    </PullToRefresh>
  );
}

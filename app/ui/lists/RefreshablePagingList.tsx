import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type Ref, use, useState } from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { FlashList } from '../../platform/scrolling/FlashList';
import { LoadFailure } from '../placeholders/Empty';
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
  /** Shown in place of the rows when there are none. */
  failure?: string;
  /** The engine's settings that depend on the room the list has. */
  fitTo?: (size: ListSize) => Partial<FlashListProps<Row>>;
  setRef?: Ref<FlashListRef<Row>>;
  style?: StyleProp<ViewStyle>;
}

// Otherwise the engine holds on to the old first row, and what a refresh brings stays hidden above it.
const stayAtTop = { disabled: true };

/** The engine under both paging lists: recycled rows, a band to pull open above them and a loader below. */
export function RefreshablePagingList<Row>({
  refreshHeight,
  loading,
  onRefresh,
  fetchingMore,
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
  const [ownSize, setSize] = useState<ListSize>(window);
  const [pace] = useState(() => new ListPace());
  const size = hosting?.size ?? ownSize;

  const engine = (scrollProps: Partial<FlashListProps<Row>>) => (
    <ListPaceContext value={pace}>
      <FlashList
        ref={setRef}
        keyboardShouldPersistTaps="always"
        maintainVisibleContentPosition={stayAtTop}
        ListFooterComponent={fetchingMore ? LoaderPlaceholder : ListFooterComponent}
        ListEmptyComponent={
          failure === undefined ? null : (
            // The middle of a hosted list may lie below the fold.
            <View style={!hosting && { minHeight: size.height }}>
              <LoadFailure message={failure} onRetry={onRefresh} retrying={loading} />
            </View>
          )
        }
        {...engineProps}
        {...fitTo?.(size)}
        {...scrollProps}
        onScroll={(event) => {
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

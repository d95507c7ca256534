import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useState } from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { makeStyles } from '../../core/theme/ThemeContext';
import { PullArea } from '../../platform/views/PullArea';
import { BallActivityIndicator } from '../placeholders/BallActivityIndicator';
import { LoadFailure } from '../placeholders/Empty';
import { LoaderPlaceholder } from '../placeholders/LoaderPlaceholder';
import { ListPace, ListPaceContext } from './ListPace';
import { useRefreshBand } from './useRefreshBand';

export interface ListSize {
  width: number;
  height: number;
}

interface Props<Row> extends Omit<FlashListProps<Row>, 'onRefresh' | 'style'> {
  refreshHeight?: number;
  /** Keeps the band open after a pull. */
  loading: boolean;
  onRefresh: () => unknown;
  fetchingMore: boolean;
  /** Shown in place of the rows when there are none. */
  failure?: string;
  /** Once for each scroll by finger or wheel, with or without momentum. */
  onScrollBegin?: () => void;
  /** The engine's settings that depend on the room the list has. */
  fitTo?: (size: ListSize) => Partial<FlashListProps<Row>>;
  setRef?: Ref<FlashListRef<Row>>;
  style?: StyleProp<ViewStyle>;
}

// Otherwise the engine holds on to the old first row, and what a refresh brings stays hidden above it.
const stayAtTop = { disabled: true };

/** The engine under both paging lists: recycled rows, a band to pull open above them and a loader below. */
export function RefreshablePagingList<Row>({
  refreshHeight = 100,
  loading,
  onRefresh,
  fetchingMore,
  failure,
  onScrollBegin,
  fitTo,
  setRef,
  style,
  ...engineProps
}: Props<Row>) {
  const styles = useStyles();
  const window = useWindowDimensions();
  const [size, setSize] = useState<ListSize>(window);
  const [pace] = useState(() => new ListPace());
  const { distance, refreshing, release } = useRefreshBand(refreshHeight, loading, onRefresh);
  const pulledDown = useAnimatedStyle(() => ({ transform: [{ translateY: distance.get() }] }));

  return (
    <View
      style={[styles.area, style]}
      // A list in a hidden tab measures 0, and its columns would be lost.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && layout.height > 0 && setSize(layout)}
    >
      <View aria-hidden={!refreshing} style={styles.band}>
        <BallActivityIndicator refreshHeight={refreshHeight} contentOffset={distance} />
      </View>
      <PullArea
        distance={distance}
        limit={refreshHeight}
        enabled={!refreshing}
        onRelease={release}
        onScrollBegin={onScrollBegin}
      >
        {(scrollProps) => (
          <Animated.View style={[styles.area, pulledDown]}>
            <ListPaceContext value={pace}>
              <FlashList
                ref={setRef}
                keyboardShouldPersistTaps="always"
                maintainVisibleContentPosition={stayAtTop}
                ListFooterComponent={fetchingMore ? LoaderPlaceholder : null}
                ListEmptyComponent={
                  failure === undefined ? null : (
                    <View style={{ minHeight: size.height }}>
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
          </Animated.View>
        )}
      </PullArea>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  area: { flex: 1, overflow: 'hidden', backgroundColor: theme['background-basic-color-1'] },
  band: { position: 'absolute', top: 0, left: 0, right: 0 },
}));

import { View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { makeStyles } from '../../../core/theme/ThemeContext';
import { PullArea, type PullAreaProps } from '../../../platform/scrolling/PullArea';
import { BallActivityIndicator } from '../../placeholders/BallActivityIndicator';
import { useRefreshBand } from './useRefreshBand';

export interface Refreshing {
  refreshHeight?: number;
  /** Keeps the band open after a pull. */
  loading: boolean;
  onRefresh: () => unknown;
  /** Once for each scroll by finger or wheel, with or without momentum. */
  onScrollBegin?: () => void;
}

type Props = Refreshing & Pick<PullAreaProps, 'children'> & Pick<ViewProps, 'style' | 'onLayout'>;

/** A band to pull open above something that scrolls. */
export function PullToRefresh({
  refreshHeight = 100,
  loading,
  onRefresh,
  onScrollBegin,
  style,
  onLayout,
  children,
}: Props) {
  const styles = useStyles();
  const { distance, refreshing, release } = useRefreshBand(refreshHeight, loading, onRefresh);
  const pulledDown = useAnimatedStyle(() => ({ transform: [{ translateY: distance.get() }] }));

  return (
    <View style={[styles.area, style]} onLayout={onLayout}>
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
          <Animated.View style={[styles.area, pulledDown]}>{children(scrollProps)}</Animated.View>
        )}
      </PullArea>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  area: { flex: 1, overflow: 'hidden', backgroundColor: theme['background-basic-color-1'] },
  band: { position: 'absolute', top: 0, left: 0, right: 0 },
}));

import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { logCatch } from '../../../core/errors/logError';
import { makeStyles } from '../../../core/theme/ThemeContext';
import { wait } from '../../../core/timers';
import { PullArea, type PullAreaProps } from '../../../platform/scrolling/PullArea';
import { BallActivityIndicator } from '../../placeholders/BallActivityIndicator';

export interface Refreshing {
  refreshHeight?: number;
  /** Keeps the loader visible after a pull. */
  loading: boolean;
  onRefresh: () => unknown;
  /** Called once for each scroll by finger or wheel, with or without momentum. */
  onScrollBegin?: () => void;
}

type Props = Refreshing & Pick<PullAreaProps, 'children'> & Pick<ViewProps, 'style' | 'onLayout'>;

/** If the loader closed at once, the pull would seem to have done nothing. */
const MIN_OPEN_MS = 500;

/** Pull to refresh: shows a loader above scrolling content when it is pulled down. */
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
  /** How far the content is pulled down. */
  const distance = useSharedValue(0);
  const pulledDown = useAnimatedStyle(() => ({ transform: [{ translateY: distance.get() }] }));
  const [phase, setPhase] = useState<'closed' | 'asking' | 'answered'>('closed');
  if (phase === 'answered' && !loading) setPhase('closed');
  const refreshing = phase !== 'closed';

  useEffect(() => {
    if (!refreshing) distance.set(withTiming(0));
  }, [refreshing, distance]);

  async function release(pulled: number) {
    if (pulled < refreshHeight) return distance.set(withTiming(0));
    setPhase('asking');
    await Promise.all([Promise.resolve().then(onRefresh).catch(logCatch('onRefresh')), wait(MIN_OPEN_MS)]);
    setPhase('answered');
  }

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

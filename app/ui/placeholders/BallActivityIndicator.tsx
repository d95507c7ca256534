import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { tr } from '../../i18n/tr';
import { BouncingBall } from './BouncingBall';

interface Props {
  refreshHeight: number;
  /** How far the list is pulled down. Without it, the ball is a plain loader. */
  contentOffset?: SharedValue<number>;
}

/** In points: the ball appears when the list is pulled further than this. */
const MIN_PULL = 20;

export function BallActivityIndicator({ refreshHeight, contentOffset }: Props) {
  const waitsForPull = Platform.OS === 'ios' && contentOffset !== undefined;
  const [pulled, setPulled] = useState(false);

  useAnimatedReaction(
    () => waitsForPull && contentOffset.get() > MIN_PULL,
    (now, before) => {
      if (now !== before) scheduleOnRN(setPulled, now);
    },
  );
  const visibility = useAnimatedStyle(() => ({
    opacity: contentOffset === undefined || contentOffset.get() > MIN_PULL ? 1 : 0,
  }));

  return (
    <Animated.View
      role="progressbar"
      aria-label={tr('common.loading')}
      style={[styles.box, { height: refreshHeight }, visibility]}
    >
      <BouncingBall size={refreshHeight - 20} playing={pulled || !waitsForPull} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ box: { width: '100%', alignItems: 'center', justifyContent: 'center' } });

/*
 * Draws a heart that stays mounted but invisible until the parent calls `animate` through the ref.
 * One shared value runs from 0 to 1 and back, and both opacity and scale follow it, so the
 * component needs no React state.
 */
import { type Ref, useImperativeHandle } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
} from 'react-native-reanimated';

import { Icon } from '../../ui';
import { LIKED_COLOR } from '../../ui/posts/PostButtons';

export interface LikeHandle {
  animate(): void;
}

/** The big heart that grows over a post's picture and fades. `style` sets its position and size. */
export function Like({ ref, style }: { ref?: Ref<LikeHandle>; style?: StyleProp<ViewStyle> }) {
  const shown = useSharedValue(0);
  // The first spring is underdamped and swings a little past 1. The second is critically damped
  // and settles at 0 without bouncing.
  useImperativeHandle(ref, () => ({
    animate: () =>
      shown.set(
        withSequence(
          withSpring(1, { duration: 300, dampingRatio: 0.6 }),
          withSpring(0, { duration: 250, dampingRatio: 1 }),
        ),
      ),
  }));
  // At 0 the heart has half its size, at 1 its full size.
  const swelling = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ scale: 0.5 + shown.get() / 2 }],
  }));
  return (
    <Animated.View style={[styles.heart, style, swelling]}>
      <Icon name="heart" width="100%" height="100%" tintColor={LIKED_COLOR} />
    </Animated.View>
  );
}

/**
 * Touches pass through to what lies beneath, even while the heart is invisible.
 */
const styles = StyleSheet.create({ heart: { pointerEvents: 'none' } });

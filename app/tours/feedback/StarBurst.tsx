/*
 * Draws a looping burst from nested views: a still, rotated wrapper gives a star its direction,
 * and the moving view inside it only travels up its own axis. The disc comes last, so it covers
 * the stars at their start. All sizes are shares of `size`, and both motions take their period
 * from `loop`, which keeps pulse and stars in step.
 */
import { StyleSheet, View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';

import { useTheme } from '../../core/theme/ThemeContext';
import { type GlyphName, Icon, MovingView } from '../../ui';
import { STAR_COLOR } from './FeedbackItem';

/**
 * Also sets the angle between rays: 360 / 8 = 45 degrees.
 */
const STARS = 8;
const loop = { animationDuration: 2000, animationIterationCount: 'infinite' } as const;

/**
 * Back at rest by 50%, the disc stays still for the second half of the period.
 */
const beat: CSSAnimationProperties = {
  ...loop,
  animationName: {
    '0%': { transform: [{ scale: 1 }] },
    '15%': { transform: [{ scale: 1.1 }] },
    '50%': { transform: [{ scale: 1 }] },
  },
};

/**
 * Negative `translateY` is outwards, because the parent ray is already rotated. With `size` 100
 * the distance is 43: a star is 38.7 out at 60%, then fades over the last 4.3.
 */
const fly = (distance: number, delay: number): CSSAnimationProperties => ({
  ...loop,
  animationDelay: delay,
  animationTimingFunction: 'ease-out',
  animationName: {
    '0%': { opacity: 1, transform: [{ translateY: 0 }, { scale: 0.4 }] },
    '60%': { opacity: 1, transform: [{ translateY: -0.9 * distance }, { scale: 1 }] },
    '100%': { opacity: 0, transform: [{ translateY: -distance }, { scale: 0.7 }] },
  },
});

/** An endless animation: a pulsing disc that throws out stars in two waves. */
export function StarBurst({ size, glyph }: { size: number; glyph: GlyphName }) {
  const theme = useTheme();
  const square = (share: number) => ({ width: size * share, height: size * share });
  const disc = { ...square(0.5), borderRadius: size, backgroundColor: theme['color-primary-default'] };
  // Odd stars start 1000 ms late, half of the 2000 ms period, which makes the two waves alternate.
  return (
    <View aria-hidden style={[styles.centre, square(1)]}>
      {Array.from({ length: STARS }, (_, index) => (
        <View key={index} style={[styles.ray, { transform: [{ rotate: `${(360 / STARS) * index}deg` }] }]}>
          <MovingView motion={fly(size * 0.43, (index % 2) * 1000)}>
            <Icon name="star" {...square(0.14)} tintColor={STAR_COLOR} />
          </MovingView>
        </View>
      ))}
      <MovingView style={[styles.centre, disc]} motion={beat}>
        <Icon name={glyph} {...square(0.28)} tintColor={theme['text-control-color']} />
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  ray: { position: 'absolute' },
});

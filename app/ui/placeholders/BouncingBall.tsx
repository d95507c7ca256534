/*
 * Draws a football that bounces and spins above its shadow, at a size set by the caller. Three
 * looping animations run side by side: the ball's hop, its spin and the shrinking of the shadow.
 * They stay in step only through their durations, so changing one means adjusting the others. When
 * playing is false, all three views get no motion and the drawing rests.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CSSAnimationProperties, cubicBezier } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

import { ThemeContext, useTheme } from '../../core/theme/ThemeContext';
import { MovingView } from '../MovingView';

/**
 * Shared by the ball and its shadow so that both turn around at the same moment. With alternate,
 * one way takes 380 ms and a full bounce 760 ms.
 */
const hop: Omit<CSSAnimationProperties, 'animationName'> = {
  animationDuration: 380,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: cubicBezier(0.2, 0.6, 0.45, 1),
};

/**
 * Percentages refer to the ball's own height. At a size of 100 the ball is 40 high, so it rises
 * about 25 points. On the ground it is slightly flattened.
 */
const bounce: CSSAnimationProperties = {
  ...hop,
  animationName: {
    from: { transform: [{ translateY: '3%' }, { scaleX: 1.06 }, { scaleY: 0.92 }] },
    to: { transform: [{ translateY: '-62%' }, { scaleX: 1 }, { scaleY: 1 }] },
  },
};

/**
 * Runs from the ground upwards like the bounce, so the shadow is narrowest and faintest when the
 * ball is highest.
 */
const shrink: CSSAnimationProperties = {
  ...hop,
  animationName: {
    from: { opacity: 1, transform: [{ scaleX: 1 }] },
    to: { opacity: 0.45, transform: [{ scaleX: 0.55 }] },
  },
};

/**
 * One turn takes 1520 ms, exactly two full bounces, and linear timing avoids a visible halt
 * between turns.
 */
const spin: CSSAnimationProperties = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 1520,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
};

/** The app's loading animation. It keeps moving while the JavaScript thread is busy with a new screen. */
export function BouncingBall({ size, playing = true }: { size: number; playing?: boolean }) {
  const theme = useTheme();
  const isDark = use(ThemeContext).currentTheme === 'dark';
  const patch = theme['color-primary-default'];
  const ball = { width: size * 0.4, height: size * 0.4 };
  const shadow = {
    width: size * 0.34,
    height: size * 0.05,
    borderRadius: size,
    backgroundColor: theme['background-basic-color-4'],
  };
  // The hop and the spin both animate transform with different timing, so each needs its own view.
  // The spin is the inner one; otherwise the ball's upward path would rotate with it. The same
  // patch is drawn five times, 72 degrees apart.
  return (
    <View style={[styles.stage, { width: size, height: size, paddingBottom: size * 0.16 }]}>
      <MovingView style={ball} motion={playing && bounce}>
        <MovingView style={ball} motion={playing && spin}>
          <Svg viewBox="-12 -12 24 24" {...ball} fill={patch} stroke={patch} strokeLinejoin="round">
            <Circle
              r={11.3}
              fill={theme['text-control-color']}
              stroke={isDark ? 'none' : patch}
              strokeWidth={1.3}
            />
            <Path d="M0-4.2 4-1.3 2.47 3.4h-4.94L-4-1.3z" strokeWidth={0.8} />
            {[0, 72, 144, 216, 288].map((turn) => (
              <Path
                key={turn}
                d="M0-4V-7.8L-3.7-10.3A11 11 0 0 1 3.7-10.3L0-7.8z"
                strokeWidth={0.8}
                transform={`rotate(${turn})`}
              />
            ))}
          </Svg>
        </MovingView>
      </MovingView>
      <MovingView style={shadow} motion={playing && shrink} />
    </View>
  );
}

const styles = StyleSheet.create({ stage: { alignItems: 'center', justifyContent: 'flex-end' } });

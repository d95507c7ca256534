/*
 * Draws the guide lines of a snap over the panel and fades them, working on shared values so that
 * a new snap needs no render. Snapped lines arrive as a new array in `activeAnchors`. The reaction
 * ticks if one of them is new and restarts the one fade that the guides share. Each guide picks
 * from the same array the line with its direction and owner, and stays hidden if there is none. A
 * fade that runs to its end empties the array.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Line } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import type { Size } from '../../../core/geometry';
import { useTheme } from '../../../core/theme/ThemeContext';
import { haptics } from '../../../platform/device/haptics';
import { NotCaptured } from '../../../platform/media/NotCaptured';
import { movingStyle } from '../../../platform/views/styles';
import type { CanvasSharedValues } from '../gestures/sharedValues';
import type { Anchor } from './anchors';

/** How long the lines stay after the last snap, in ms. */
const HOLD = 700;
// With reduced motion the lines would be gone before they were seen.
const reduceMotion = ReduceMotion.Never;
// It restarts with every snapped move, so it must not start slowly.
const fadeIn = { duration: 80, easing: Easing.out(Easing.quad), reduceMotion };
const fadeOut = { duration: 300, reduceMotion };

/**
 * Runs on the JS thread. The reaction runs on the UI thread and can reach it only through
 * `scheduleOnRN`.
 */
const tick = () => haptics.play('impactMedium');

/** Shows the lines that a layer has snapped to, with a haptic tick for each new one. */
export const AnchorLines = memo(function AnchorLines({
  sharedValues,
  size,
}: {
  sharedValues: CanvasSharedValues;
  size: Size;
}) {
  const { activeAnchors } = sharedValues;
  const opacity = useSharedValue(0);
  // The ids at the last tick. They change only when a new id turns up: from A and B to A and back
  // to both is silent, but A, B, A ticks three times.
  const known = useSharedValue<string[]>([]);

  useAnimatedReaction(
    () => activeAnchors.get(),
    (lines, before) => {
      // The reset at the end of a fade comes back here as an empty array, and must not start
      // another fade.
      if (lines.length === 0 || lines === before) return;
      if (lines.some(({ id }) => !known.get().includes(id))) {
        known.set(lines.map(({ id }) => id));
        scheduleOnRN(tick);
      }
      const fade = withTiming(0, fadeOut, (finished) => {
        // A newer snap replaces the running animation, which then ends unfinished. Clearing here
        // would remove the lines of that newer snap.
        if (!finished) return;
        activeAnchors.set([]);
        // Forgetting the ids lets the same line tick again when it is next snapped to.
        known.set([]);
      });
      // Starts from the current opacity, so a restart while the lines are visible doesn't flash.
      // Without another snap they are gone after 80 + 700 + 300 = 1080 ms.
      opacity.set(withSequence(reduceMotion, withTiming(1, fadeIn), withDelay(HOLD, fade, reduceMotion)));
    },
  );

  const shared = { lines: activeAnchors, opacity };
  return (
    <NotCaptured style={[styles.overlay, size]}>
      <Guide {...shared} length={size.height} vertical ofPanel />
      <Guide {...shared} length={size.height} vertical />
      <Guide {...shared} length={size.width} ofPanel />
      <Guide {...shared} length={size.width} />
    </NotCaptured>
  );
});

interface GuideProps {
  lines: SharedValue<Anchor[]>;
  opacity: SharedValue<number>;
  length: number;
  vertical?: boolean;
  ofPanel?: boolean;
}

/** One guide line. It renders once, and is then only moved and faded. */
function Guide({ lines, opacity, length, vertical = false, ofPanel = false }: GuideProps) {
  const color = useTheme()[ofPanel ? 'color-danger-active-border' : 'color-success-active-border'];
  const thickness = ofPanel ? 2 : 1;
  const middle = thickness / 2;

  const at = useDerivedValue(
    () =>
      lines.get().find((line) => line.vertical === vertical && ofPanel === (line.layerId === undefined))?.at,
  );
  // Without a matching line the offset falls back to the panel's edge, so the guide must be
  // invisible there.
  const shown = useDerivedValue(() => (at.get() === undefined ? 0 : opacity.get()));
  const style = useAnimatedStyle(() => {
    // Puts the middle of the stroke on the line: a panel guide 2 thick for x = 200 starts at 199.
    const offset = (at.get() ?? 0) - middle;
    return { opacity: shown.get(), transform: [vertical ? { translateX: offset } : { translateY: offset }] };
  });

  const box = vertical ? { width: thickness, height: length } : { width: length, height: thickness };
  const ends = vertical ? { x1: middle, x2: middle, y2: length } : { y1: middle, y2: middle, x2: length };
  return (
    <Animated.View
      testID={`guide-${ofPanel ? 'panel' : 'layer'}-${vertical ? 'vertical' : 'horizontal'}`}
      style={[styles.guide, movingStyle, style]}
    >
      <Svg {...box}>
        <Line {...ends} stroke={color} strokeWidth={thickness} strokeDasharray={ofPanel ? 5 : 4} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', left: 0, top: 0, pointerEvents: 'none' },
  guide: { position: 'absolute', left: 0, top: 0 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  useHoverGesture,
  usePanGesture,
  useSimultaneousGestures,
} from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { Size } from '../../core/geometry';
import { radius, space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { priceFormat } from '../../i18n/numbers';
import { tr } from '../../i18n/tr';
import { letListScroll } from '../../platform/scrolling/letListScroll';
import { Text } from '../../ui';
import { nearestIndex, type PlacedPoint } from './chartGeometry';

interface Props {
  points: readonly PlacedPoint[];
  /** The area of the points within the chart. */
  plot: Size & { x: number; y: number };
}

const label = { width: 100, height: 90 };
const DOT_RADIUS = 6;
const NOWHERE = -1;

/** Covers the whole chart. The pointer stays after the touch ends, since the finger was covering it. */
export function ChartPointer({ points, plot }: Props) {
  const styles = useStyles();
  const [index, setIndex] = useState(NOWHERE);
  const reported = useSharedValue(NOWHERE);
  const count = points.length;

  function show(next: number) {
    'worklet';
    if (next === reported.get()) return;
    reported.set(next);
    scheduleOnRN(setIndex, next);
  }

  function follow({ x }: { x: number }) {
    'worklet';
    show(nearestIndex(x - plot.x, plot.width, count));
  }

  const gesture = useSimultaneousGestures(
    // Vertical gestures scroll the page.
    usePanGesture(
      letListScroll({ activeOffsetX: [-4, 4], failOffsetY: [-12, 12], onBegin: follow, onUpdate: follow }),
    ),
    useHoverGesture(
      letListScroll({
        onUpdate: follow,
        onDeactivate() {
          'worklet';
          show(NOWHERE);
        },
      }),
    ),
  );

  const point = points[index];
  // On the side of the pointer that has more room. On the pointer itself, the label would cover the point.
  const labelLeft = (x: number) => (x > plot.width / 2 ? x - label.width - space(3) : x + space(3));
  return (
    <GestureDetector gesture={gesture}>
      <View role="figure" aria-label={tr('screens.squads.priceRange')} style={StyleSheet.absoluteFill}>
        {point && (
          <View style={[styles.origin, { left: plot.x, top: plot.y }]}>
            <View
              style={[styles.strip, { left: point.x - 1, top: point.y, height: plot.height - point.y }]}
            />
            <View style={[styles.dot, { left: point.x - DOT_RADIUS, top: point.y - DOT_RADIUS }]} />
            <View role="status" style={[styles.label, { left: labelLeft(point.x) }]}>
              <Text category="c1" appearance="hint">
                {point.date}
              </Text>
              <Text category="s2">{priceFormat(point.value)}</Text>
            </View>
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

const useStyles = makeStyles((theme) => ({
  origin: { position: 'absolute', pointerEvents: 'none' },
  strip: { position: 'absolute', width: 2, backgroundColor: theme['color-success-active-border'] },
  dot: {
    position: 'absolute',
    width: 2 * DOT_RADIUS,
    height: 2 * DOT_RADIUS,
    borderRadius: DOT_RADIUS,
    borderWidth: 2,
    borderColor: theme['color-success-active-border'],
    backgroundColor: theme['background-basic-color-3'],
  },
  label: {
    ...label,
    position: 'absolute',
    top: -space(4),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: theme['border-basic-color-4'],
    backgroundColor: theme['background-basic-color-3'],
  },
}));

import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import type { Size } from '../../../core/geometry';
import { space } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { Icon, Text } from '../../../ui';
import { type FingerHandlers, useFingers } from '../../canvas/gestures/useFingers';
import { limitedValue } from '../../model/geometry';
import type { Zoom } from './useZoomedRect';

/** How far to either side of the line a finger can grab it. */
const REACH = 28;
/** The space for a label on either side of the line. */
const LABEL_SPACE = 200;

interface Props {
  borderX: SharedValue<number>;
  zoom: Zoom;
  view: Size;
}

/** The line between "Before" and "After". Its labels and handle stay in view while the picture is zoomed. */
export function Divider({ borderX, zoom, view: { width, height } }: Props) {
  const { imageRect, dividerHeld } = zoom;
  const fingerToLine = useSharedValue(0);
  const gesture = useFingers(
    useMemo<FingerHandlers>(
      () => ({
        slop: 0,
        onGrip: ([finger]) => {
          'worklet';
          dividerHeld.set(true);
          if (finger) fingerToLine.set(borderX.get() - finger.x);
        },
        onMove: ([finger]) => {
          'worklet';
          // A mouse can leave the view, and without the limit the line would end up out of reach.
          if (finger && dividerHeld.get()) borderX.set(limitedValue(finger.x + fingerToLine.get(), width, 0));
          return true;
        },
        onEnd: () => {
          'worklet';
          dividerHeld.set(false);
        },
      }),
      [borderX, fingerToLine, dividerHeld, width],
    ),
    zoom,
  );
  const place = useAnimatedStyle(() => ({
    height: Math.min(height, imageRect.get().height),
    transform: [{ translateX: borderX.get() }, { translateY: Math.max(0, imageRect.get().y) }],
  }));

  return (
    <>
      <Animated.View style={[styles.labels, place]}>
        <Label text={tr('screens.contentCreator.before')} alignItems="flex-end" />
        <Label text={tr('screens.contentCreator.after')} alignItems="flex-start" />
      </Animated.View>
      <GestureDetector gesture={gesture}>
        <Animated.View testID="divider" collapsable={false} style={[styles.strip, place]}>
          <View style={styles.line} />
          <View style={[styles.plate, styles.handle]}>
            <Icon name="code-outline" style={styles.icon} />
          </View>
        </Animated.View>
      </GestureDetector>
    </>
  );
}

function Label({ text, alignItems }: { text: string; alignItems: 'flex-start' | 'flex-end' }) {
  return (
    <View style={[styles.side, { alignItems }]}>
      <Text category="c1" style={[styles.plate, styles.label]}>
        {text}
      </Text>
    </View>
  );
}

// White on a dark overlay in both themes, since they lie on the user's picture.
const styles = StyleSheet.create({
  labels: { position: 'absolute', top: 0, left: -LABEL_SPACE, flexDirection: 'row', pointerEvents: 'none' },
  side: { width: LABEL_SPACE, paddingTop: 5, paddingHorizontal: 40 },
  strip: { position: 'absolute', top: 0, left: -REACH, width: 2 * REACH, alignItems: 'center' },
  line: { width: 2, flex: 1, backgroundColor: 'white', boxShadow: '0 0 2px #00000080' },
  plate: { borderWidth: 1, borderRadius: 10, borderColor: 'white', backgroundColor: '#00000080' },
  label: { paddingHorizontal: space(2), paddingVertical: 2, overflow: 'hidden', color: 'white' },
  handle: {
    position: 'absolute',
    bottom: 10,
    width: 36,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 20, height: 20, tintColor: 'white' },
});

import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { space } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { Icon, Text } from '../../../ui';
import { type FingerHandlers, useFingers } from '../../canvas/gestures/useFingers';
import type { Rect } from '../../model/geometry';

/** How far the strip that takes the finger reaches to either side of the line. */
const REACH = 36;
const LABEL_GAP = 40;

interface Props {
  borderX: SharedValue<number>;
  imageRect: SharedValue<Rect>;
  viewHeight: number;
}

/** The line between "Before" and "After". Its labels and its handle stay in view however far the picture is zoomed. */
export function Divider({ borderX, imageRect, viewHeight }: Props) {
  const fingerToLine = useSharedValue(0);
  const gesture = useFingers(
    useMemo<FingerHandlers>(
      () => ({
        slop: 0,
        onGrip: ([finger]) => {
          'worklet';
          if (finger) fingerToLine.set(borderX.get() - finger.x);
        },
        onMove: ([finger]) => {
          'worklet';
          if (finger) borderX.set(finger.x + fingerToLine.get());
          return true;
        },
      }),
      [borderX, fingerToLine],
    ),
  );
  const place = useAnimatedStyle(() => ({
    height: Math.min(viewHeight, imageRect.get().height),
    transform: [{ translateX: borderX.get() }, { translateY: Math.max(0, imageRect.get().y) }],
  }));

  return (
    <Animated.View style={[styles.divider, place]}>
      <View style={[styles.side, styles.before]}>
        <Text category="c1" style={[styles.plate, styles.label]}>
          {tr('screens.contentCreator.before')}
        </Text>
      </View>
      <GestureDetector gesture={gesture}>
        <View testID="divider" collapsable={false} style={styles.strip}>
          <View style={styles.line} />
          <View style={[styles.plate, styles.handle]}>
            <Icon name="code-outline" style={styles.icon} />
          </View>
        </View>
      </GestureDetector>
      <View style={[styles.side, styles.after]}>
        <Text category="c1" style={[styles.plate, styles.label]}>
          {tr('screens.contentCreator.after')}
        </Text>
      </View>
    </Animated.View>
  );
}

const SIDE = 140;

// White on shade: they lie on the user's picture, whatever the theme.
const styles = StyleSheet.create({
  divider: {
    position: 'absolute',
    top: 0,
    left: -SIDE - REACH,
    flexDirection: 'row',
    pointerEvents: 'box-none',
  },
  side: { width: SIDE, paddingTop: 5, paddingHorizontal: LABEL_GAP - REACH, pointerEvents: 'none' },
  before: { alignItems: 'flex-end' },
  after: { alignItems: 'flex-start' },
  strip: { width: 2 * REACH, alignItems: 'center' },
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

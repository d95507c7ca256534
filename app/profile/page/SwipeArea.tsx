import type { ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

import { dropClicksAfterDrags } from '../../platform/taps/taps';
import { letListScroll } from '../../platform/scrolling/letListScroll';

/** In points. Shorter horizontal moves are accidental. */
const MIN_SWIPE = 40;

/** Reports a swipe to the next (1) or the previous (-1) page. */
export function SwipeArea({ onSwipe, children }: { onSwipe(step: number): void; children: ReactNode }) {
  const gesture = usePanGesture(
    letListScroll({
      activeOffsetX: [-20, 20],
      failOffsetY: [-12, 12],
      // The left edge is for the swipe that goes back.
      hitSlop: { left: -24 },
      onDeactivate({ canceled, translationX }) {
        'worklet';
        if (!canceled && Math.abs(translationX) > MIN_SWIPE) scheduleOnRN(onSwipe, -Math.sign(translationX));
      },
    }),
  );
  return (
    <GestureDetector gesture={gesture}>
      <View ref={dropClicksAfterDrags} collapsable={false}>
        {children}
      </View>
    </GestureDetector>
  );
}

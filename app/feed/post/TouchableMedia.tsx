import type { ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector, useExclusiveGestures, useTapGesture } from 'react-native-gesture-handler';

import { letListScroll } from '../../platform/scrolling/letListScroll';
import { isTapDropped } from '../../platform/taps/taps';

interface Props {
  /** Called only when no second tap can follow. */
  onPress?: () => void;
  onLike: () => void;
  children: ReactNode;
}

/** Distinguishes a single tap on a post's picture from a double tap. */
export function TouchableMedia({ onPress, onLike, children }: Props) {
  const doubleTap = useTapGesture(
    letListScroll({
      runOnJS: true,
      numberOfTaps: 2,
      maxDelay: 250,
      // Without a limit, two quick swipes through a carousel would count as a like.
      maxDistance: 40,
      onActivate: onLike,
    }),
  );
  const singleTap = useTapGesture(
    letListScroll({
      runOnJS: true,
      maxDistance: 4,
      onActivate: () => !isTapDropped() && onPress?.(),
    }),
  );
  const taps = useExclusiveGestures(doubleTap, singleTap);
  return (
    <GestureDetector gesture={taps}>
      <View testID="post-media" collapsable={false}>
        {children}
      </View>
    </GestureDetector>
  );
}

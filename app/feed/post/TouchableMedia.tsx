import type { ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector, useExclusiveGestures, useTapGesture } from 'react-native-gesture-handler';

import { letListScroll } from '../../platform/scrolling/letListScroll';
import { isTapDropped } from '../../platform/taps/taps';

interface Props {
  /** Called only once a second tap is ruled out. */
  onPress?: () => void;
  onLike: () => void;
  children: ReactNode;
}

/** Tells a single tap on a post's picture from a double one. */
export function TouchableMedia({ onPress, onLike, children }: Props) {
  const twice = useTapGesture(
    letListScroll({
      runOnJS: true,
      numberOfTaps: 2,
      maxDelay: 250,
      // Without a limit, two quick swipes through a carousel would count as a like.
      maxDistance: 40,
      onActivate: onLike,
    }),
  );
  const once = useTapGesture(
    letListScroll({
      runOnJS: true,
      maxDistance: 4,
      onActivate: () => !isTapDropped() && onPress?.(),
    }),
  );
  const taps = useExclusiveGestures(twice, once);
  return (
    <GestureDetector gesture={taps}>
      <View testID="post-media" collapsable={false}>
        {children}
      </View>
    </GestureDetector>
  );
}

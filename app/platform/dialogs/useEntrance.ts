import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { trackInteraction } from '../interactions';

/** An animated value that runs from 0 to 1 when the view appears, and back to 0 when `leaving` is true. */
export function useEntrance(leaving = false, onLeft?: () => void): Animated.Value {
  const duration = useReducedMotion() ? 0 : leaving ? 160 : 220;
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: leaving ? 0 : 1,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    const endInteraction = trackInteraction();
    animation.start(({ finished }) => {
      endInteraction();
      if (finished && leaving) onLeft?.();
    });
    return () => animation.stop();
  }, [progress, leaving, duration, onLeft]);
  return progress;
}

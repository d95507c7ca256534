import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { trackInteraction } from '../interactions';

/** Runs from 0 to 1 when the view appears, and back while it is `leaving`. */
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

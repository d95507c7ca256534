import { Animated, StyleSheet } from 'react-native';

import { movingStyle } from '../views/styles';
import { useLook } from './look';

/** Not a `Pressable`, because that would take the keyboard's focus. */
export function Backdrop({ entrance, onPress }: { entrance: Animated.Value; onPress?(): void }) {
  const { backdrop } = useLook();
  return (
    <Animated.View
      testID="dialog-backdrop"
      // Without a layer of its own, Chromium darkens it twice behind a panel's round corners.
      style={[StyleSheet.absoluteFill, movingStyle, { backgroundColor: backdrop, opacity: entrance }]}
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
    />
  );
}

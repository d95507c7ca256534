import { Animated, StyleSheet } from 'react-native';

import { movingStyle } from '../views/styles';
import { useLook } from './look';

/** No Pressable: it would take the keyboard's focus. */
export function Backdrop({ entrance, onPress }: { entrance: Animated.Value; onPress?(): void }) {
  const { backdrop } = useLook();
  return (
    <Animated.View
      testID="dialog-backdrop"
      // With a layer of its own, or Chromium darkens it once more behind a panel's round corners.
      style={[StyleSheet.absoluteFill, movingStyle, { backgroundColor: backdrop, opacity: entrance }]}
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
    />
  );
}

import { Animated, StyleSheet } from 'react-native';

import { useLook } from './look';

/** No Pressable: it would take the keyboard's focus. */
export function Backdrop({ entrance, onPress }: { entrance: Animated.Value; onPress?(): void }) {
  const { backdrop } = useLook();
  return (
    <Animated.View
      testID="dialog-backdrop"
      style={[StyleSheet.absoluteFill, { backgroundColor: backdrop, opacity: entrance }]}
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
    />
  );
}

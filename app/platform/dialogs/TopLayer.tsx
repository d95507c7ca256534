import type { PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** Lies over every screen and lets touches through where it is empty. */
export function TopLayer({ children }: PropsWithChildren) {
  const layer = <View style={[StyleSheet.absoluteFill, { pointerEvents: 'box-none' }]}>{children}</View>;
  // On iOS, modal screens lie in front of the root view and everything in it.
  return Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{layer}</FullWindowOverlay>
  ) : (
    layer
  );
}

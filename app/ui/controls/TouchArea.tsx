import { StyleSheet, View } from 'react-native';

import { TOUCH_TARGET } from '../../core/theme/metrics';

/**
 * Extends the touch area of the small control around it to a full touch target, without changing the layout.
 * `hitSlop` would do the same on phones, but the browser ignores it.
 */
export function TouchArea() {
  return (
    <View style={styles.control}>
      {/* React Native removes views that only lay out their children, and they would get no touches. */}
      <View collapsable={false} style={styles.area} />
    </View>
  );
}

const styles = StyleSheet.create({
  // On phones, "50%" of a control doesn't include its padding.
  control: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  area: { width: '100%', minWidth: TOUCH_TARGET, height: TOUCH_TARGET, flexShrink: 0 },
});

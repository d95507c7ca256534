import { StyleSheet, View } from 'react-native';

import { TOUCH_TARGET } from '../../core/theme/metrics';

/**
 * Put inside a small control, it stretches what can be tapped to a full touch target without taking room.
 * `hitSlop` would do the same on phones, but the browser ignores it.
 */
export function TouchArea() {
  return (
    <View style={styles.control}>
      {/* React Native makes no native view of one that only lays out, and it would hear no touch. */}
      <View collapsable={false} style={styles.area} />
    </View>
  );
}

const styles = StyleSheet.create({
  // On phones "50%" of a control leaves out its padding.
  control: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  area: { width: '100%', minWidth: TOUCH_TARGET, height: TOUCH_TARGET, flexShrink: 0 },
});

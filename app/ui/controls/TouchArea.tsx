import { StyleSheet, View } from 'react-native';

import { touchTarget } from '../../core/theme/metrics';

/**
 * Put inside a small control, it stretches what can be tapped to a full touch target without taking room.
 * `hitSlop` would do the same on phones, but the browser ignores it.
 */
export function TouchArea() {
  return <View style={styles.area} />;
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    minWidth: touchTarget,
    height: touchTarget,
    transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
  },
});

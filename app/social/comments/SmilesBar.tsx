import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TOUCH_TARGET } from '../../core/theme/metrics';
import { Text, Touchable } from '../../ui';

interface SmilesBarProps {
  smiles: readonly string[];
  onPress: (index: number) => void;
  /** Makes the emoji small. By default they fill the row. */
  width?: number;
}

/** The row of emoji for a quick comment. */
export function SmilesBar({ smiles, onPress, width }: SmilesBarProps) {
  const eighth = useWindowDimensions().width / 8;
  const [height, fontSize] = width === undefined ? [eighth, eighth / 2] : [TOUCH_TARGET, 13];
  return (
    <View style={[styles.row, { width, height }]}>
      {smiles.map((smile, index) => (
        <Touchable key={smile} onPress={() => onPress(index)} style={styles.smile}>
          <Text style={{ fontSize }}>{smile}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  smile: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

import { StyleSheet, View } from 'react-native';

import { touchTarget } from '../../core/theme/metrics';
import { Text, Touchable } from '../../ui';

interface SmilesBarProps {
  smiles: readonly string[];
  onPress: (index: number) => void;
  /** With it the emoji are small; without it they fill the row. */
  width?: number;
}

export function SmilesBar({ smiles, onPress, width }: SmilesBarProps) {
  return (
    <View style={[styles.row, { width }]}>
      {smiles.map((smile, index) => (
        <Touchable key={smile} onPress={() => onPress(index)} style={styles.smile}>
          <Text style={width === undefined ? styles.large : styles.small}>{smile}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: touchTarget },
  smile: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  large: { fontSize: 23 },
  small: { fontSize: 13 },
});

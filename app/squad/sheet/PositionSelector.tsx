import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { Button } from '../../ui';

interface Props {
  current: string;
  choices: readonly string[];
  onSelected(position: string): void;
}

export function PositionSelector({ current, choices, onSelected }: Props) {
  if (choices.length < 2) return null;
  return (
    <View style={styles.row}>
      {choices.map((position) => (
        <Button
          key={position}
          size="tiny"
          status={position === current ? 'success' : 'warning'}
          aria-pressed={position === current}
          onPress={() => onSelected(position)}
        >
          {position}
        </Button>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space(1) },
});

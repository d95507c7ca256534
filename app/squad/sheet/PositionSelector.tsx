/*
 * Lists the positions a card can take and highlights the current one, as buttons if there is a
 * handler and as plain labels otherwise.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { Button, Text } from '../../ui';

interface Props {
  current: string;
  choices: readonly string[];
  /** Without it the choices are shown but can't be pressed. */
  onSelected?(position: string): void;
}

export function PositionSelector({ current, choices, onSelected }: Props) {
  // A single position is no choice, and the list can also be empty, for instance when the link
  // model has no entry for the card's position.
  if (choices.length < 2) return null;
  return (
    <View style={styles.row}>
      {choices.map((position) => {
        // A current position that isn't among the choices leaves all of them in the "warning"
        // status.
        const status = position === current ? 'success' : 'warning';
        if (!onSelected) {
          return (
            <Text key={position} category="c2" status={status} style={styles.label}>
              {position}
            </Text>
          );
        }
        return (
          <Button
            key={position}
            size="tiny"
            status={status}
            aria-selected={position === current}
            onPress={() => onSelected(position)}
          >
            {position}
          </Button>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space(1) },
  label: { lineHeight: 28, paddingHorizontal: space(2) },
});

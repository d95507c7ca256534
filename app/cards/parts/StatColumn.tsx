import { StyleSheet, View, type ViewStyle } from 'react-native';

import { formatPlayerStat } from '../../game/tables';
import type { OnCardPress } from '../cardInputs';
import type { ShownStat } from '../cardStats';
import type { CardTextStyle } from './CardText';
import { TouchableText } from './Touchable';

interface Props {
  stats: readonly ShownStat[];
  sheet: {
    statColumn?: ViewStyle;
    statValue: ViewStyle & CardTextStyle;
    statLabel: ViewStyle & CardTextStyle;
  };
  color: string;
  onPress: OnCardPress | undefined;
}

/** Half of the stats of a card up to season 23: rows of a value and its label. */
export function StatColumn({ stats, sheet, color, onPress }: Props) {
  return (
    <View style={[styles.column, sheet.statColumn]}>
      {stats.map(({ value, label, valueOption, labelOption }) => (
        <View key={valueOption} style={styles.row}>
          <TouchableText
            text={formatPlayerStat(value)}
            style={sheet.statValue}
            option={valueOption}
            {...{ color, onPress }}
          />
          <TouchableText text={label} style={sheet.statLabel} option={labelOption} {...{ color, onPress }} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
});

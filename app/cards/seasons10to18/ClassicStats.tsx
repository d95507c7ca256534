/*
 * Shows the stats of a regular classic card as two columns side by side. The font settings of the
 * sheet are turned into one pair of value and label styles, which both columns share. The
 * component is memoised, so a new render of the parent reaches it only when one of its props is a
 * different value or object.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { cardColors } from '../cardColors';
import type { OnCardPress } from '../cardInputs';
import type { CardPlayer } from '../cardRecords';
import { inTwoColumns, olderCardStats } from '../cardStats';
import { StatColumn } from '../parts/StatColumn';
import type { Scaled } from '../sheets';
import type { RegularLayout } from './ClassicLayout';

interface Props {
  sheet: Scaled<RegularLayout>;
  cardWidth: number;
  player: CardPlayer;
  onPress: OnCardPress | undefined;
}

export const ClassicStats = memo(function ClassicStats({ sheet, cardWidth, player, onPress }: Props) {
  const { value, label, size, fit = 1, lineFactor, evenValues } = sheet.statFont;
  // With a size of 20, a `fit` of 0.9 and a `lineFactor` of 1.1, letters are 18 high on lines of
  // 22.
  const line = { fontSize: size * fit, lineHeight: size * lineFactor };
  // For that font size of 18, `evenValues` reserves at least 21.6 for a value, so labels line up
  // beside narrow and wide numbers.
  const texts = {
    statValue: {
      ...line,
      fontFamily: value,
      minWidth: evenValues ? 1.2 * line.fontSize : undefined,
      textAlign: 'center' as const,
    },
    statLabel: { ...line, fontFamily: label, marginLeft: 0.03 * cardWidth },
  };
  // Goalkeepers keep their own label even where the layout asks for "HEA".
  const physicalLabel = sheet.heading && player.position !== 'GK' ? 'HEA' : undefined;
  const [left, right] = inTwoColumns(olderCardStats(player, { physicalLabel }));
  const color = cardColors(player.playerVersion).lines;
  return (
    <View style={[styles.block, sheet.stats]}>
      <StatColumn stats={left} sheet={texts} color={color} onPress={onPress} />
      <StatColumn stats={right} sheet={texts} color={color} onPress={onPress} />
    </View>
  );
});

const styles = StyleSheet.create({ block: { position: 'absolute', flexDirection: 'row' } });

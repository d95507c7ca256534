/*
 * Draws the lower part of a full-size card from top to bottom: a long rule, two stat columns with
 * a divider between them, a short rule and the chemistry icon. The scaled sheet comes from the
 * card and the colours from the player's version.
 */
import { View } from 'react-native';

import { CardOption } from '../../game/enums';
import { cardColors, chemistryTint } from '../cardColors';
import type { RegularCardProps } from '../cardInputs';
import { inTwoColumns, olderCardStats } from '../cardStats';
import { chemistryIcon } from '../chemistryIcon';
import { StatColumn } from '../parts/StatColumn';
import { TouchableImage } from '../parts/Touchable';
import type { RegularSheet } from './layouts';

/** Two columns of stats between ruled lines, and the chemistry spot under them. */
export function PlayerStats(props: RegularCardProps & { sheet: RegularSheet }) {
  const { sheet, player, chemistry, onPress } = props;
  const colors = cardColors(player.playerVersion);
  // One colour style serves all three rules, and the sheet gives each its own size.
  const line = { backgroundColor: colors.lines };
  // The whole props object serves as the options, so any option that is also a card input gets
  // through without being listed here.
  const [left, right] = inTwoColumns(olderCardStats(player, props));
  return (
    <View style={sheet.stats}>
      <View style={[sheet.longLine, line]} />
      <View style={sheet.statColumns}>
        <StatColumn stats={left} sheet={sheet} color={colors.text} onPress={onPress} />
        <View style={[sheet.divider, line]} />
        <StatColumn stats={right} sheet={sheet} color={colors.text} onPress={onPress} />
      </View>
      <View style={[sheet.shortLine, line]} />
      {/* The empty spot takes taps too: there the user chooses a card's first style. */}
      <TouchableImage
        source={chemistry ? chemistryIcon(chemistry).imageSource : undefined}
        style={sheet.chemistry}
        tintColor={chemistryTint(chemistry ?? '', colors.text)}
        option={CardOption.Chemistry}
        onPress={onPress}
      />
    </View>
  );
}

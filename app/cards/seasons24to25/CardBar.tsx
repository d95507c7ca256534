/*
 * Draws the column with the rating, the position and, when present, the chemistry icon and the
 * first-owner mark. All of them start from the top colour of the player's version, though the
 * chemistry icon may get its own tint. CardElements supplies the scaled sheet and the list of
 * hidden options.
 */
import { View } from 'react-native';

import firstOwnerMark from '../../assets/icons/first-owner.png';
import { CardOption } from '../../game/enums';
import { formatPlayerStat } from '../../game/tables';
import { Picture } from '../../platform/pictures/Picture';
import { cardColors, chemistryTint } from '../cardColors';
import type { RegularCardProps } from '../cardInputs';
import { chemistryIcon } from '../chemistryIcon';
import { TouchableImage, TouchableText } from '../parts/Touchable';
import type { LayoutSheet } from './layouts';

interface Props extends Pick<
  RegularCardProps,
  'player' | 'overridePosition' | 'chemistry' | 'showFirstOwner' | 'onPress'
> {
  sheet: LayoutSheet;
  /**
   * Consulted here for the rating and the position, which stay in the column and are only flagged
   * as hidden.
   */
  hidden: readonly CardOption[];
}

/** The column of rating, position, chemistry style and first-owner mark. */
export function CardBar({
  sheet,
  hidden,
  player,
  overridePosition,
  chemistry,
  showFirstOwner,
  onPress,
}: Props) {
  const color = cardColors(player.playerVersion).top;
  // An empty override falls through: '' with a player position of "CM" shows "CM". The chemistry
  // test ends in null because an empty string left by `&&` would be bare text inside a View, which
  // React Native does not accept.
  return (
    <View style={sheet.column}>
      <TouchableText
        text={formatPlayerStat(player.rating)}
        style={sheet.rating}
        color={color}
        hidden={hidden.includes(CardOption.Rating)}
        option={CardOption.Rating}
        onPress={onPress}
      />
      <TouchableText
        text={overridePosition || player.position || ''}
        style={sheet.position}
        color={color}
        hidden={hidden.includes(CardOption.Position)}
        option={CardOption.Position}
        onPress={onPress}
      />
      {chemistry ? (
        <TouchableImage
          source={chemistryIcon(chemistry).imageSource}
          style={sheet.chemistry}
          tintColor={chemistryTint(chemistry, color)}
          option={CardOption.Chemistry}
          onPress={onPress}
        />
      ) : null}
      {showFirstOwner && (
        <Picture source={firstOwnerMark} fit="contain" tintColor={color} style={sheet.firstOwner} />
      )}
    </View>
  );
}

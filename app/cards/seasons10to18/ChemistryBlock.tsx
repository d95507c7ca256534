/*
 * Draws a card's chemistry style as one tappable row, the icon first and then the name in
 * capitals. The caller hands over an already scaled style with place and font, while the icon and
 * the gap are sized from the card width alone. The tint of the icon depends on both the chemistry
 * and the text colour.
 */
import { StyleSheet } from 'react-native';

import { CardOption } from '../../game/enums';
import { Picture } from '../../platform/pictures/Picture';
import { chemistryTint } from '../cardColors';
import type { OnCardPress } from '../cardInputs';
import { chemistryIcon } from '../chemistryIcon';
import { CardText } from '../parts/CardText';
import { Touchable } from '../parts/Touchable';
import type { Scaled } from '../sheets';
import type { RegularLayout } from './ClassicLayout';

interface Props {
  chemistry: string;
  style: NonNullable<Scaled<RegularLayout>['chemistry']>;
  cardWidth: number;
  color: string;
  onPress: OnCardPress | undefined;
}

export function ChemistryBlock({ chemistry, style, cardWidth, color, onPress }: Props) {
  // The font fields go to the text; what is left, such as the offsets, places the absolute box.
  const { fontFamily, fontSize, ...box } = style;
  // On a card 300 wide the icon is 21 square and the gap is 6.
  const side = 0.07 * cardWidth;
  return (
    <Touchable
      style={[styles.block, box, { gap: 0.02 * cardWidth }]}
      option={CardOption.Chemistry}
      onPress={onPress}
    >
      <Picture
        source={chemistryIcon(chemistry).imageSource}
        fit="contain"
        tintColor={chemistryTint(chemistry, color)}
        style={{ width: side, height: side }}
      />
      <CardText fontFamily={fontFamily} fontSize={fontSize} color={color}>
        {chemistry.toUpperCase()}
      </CardText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { position: 'absolute', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});

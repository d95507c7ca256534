/*
 * Draws a text on a background picture of fixed size, 70 by 35. The chemistry model decides the
 * picture as well as the offset and colour of the text, so that the two fit together.
 */
import { StyleSheet, View } from 'react-native';

import { imageBelow, imageSquadSlot } from '../../core/media/images';
import { lowLine, Picture, Text } from '../../ui';

interface Props {
  text: string;
  newChemistry: boolean;
  /**
   * Has an effect only together with newChemistry: the yellow comes last in the style list and so
   * replaces the blue. In the link model the flag is ignored.
   */
  wrongPosition?: boolean;
}

/** The plate under a card. It is positioned at the bottom of its parent, so render it before the card. */
export function CardPosition({ text, newChemistry, wrongPosition }: Props) {
  const plate = newChemistry ? imageSquadSlot : imageBelow;
  return (
    <View style={styles.plate}>
      <Picture source={plate.imageSource} fit="contain" style={StyleSheet.absoluteFill} />
      <Text
        category="label"
        status="control"
        style={[
          styles.text,
          newChemistry ? styles.counted : styles.linked,
          newChemistry && wrongPosition && styles.wrong,
        ]}
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  plate: {
    position: 'absolute',
    bottom: 0,
    width: 70,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: lowLine(14),
  counted: { top: 2, color: '#5FA7DA' },
  linked: { top: 7 },
  wrong: { color: '#F9EC0B' },
});

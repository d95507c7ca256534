import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { emptyCard } from '../../core/images';
import { AddIcon, Picture, Touchable } from '../../ui';

const PositionCardMultiplier = 0.9;

interface PositionProps {
  cardWidth: number;
  cardHeight: number;
  onPress?: () => void;
  /** What screen readers call the button. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** An empty slot with its add button. It takes the room of a card. */
export function Position({ cardWidth, cardHeight, onPress, label = '+', style }: PositionProps) {
  const picture = { width: cardWidth * PositionCardMultiplier, height: cardHeight * PositionCardMultiplier };
  return (
    <Touchable
      aria-label={label}
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={[styles.slot, { width: cardWidth, height: cardHeight }, style]}
    >
      <Picture source={emptyCard.imageSource} fit="contain" style={[styles.picture, picture]} />
      <AddIcon />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  slot: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
});

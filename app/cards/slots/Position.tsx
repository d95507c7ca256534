import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { emptyCard } from '../../core/images';
import { AddIcon, Picture, Touchable } from '../../ui';

const PositionCardMultiplier = 0.9;

interface PositionProps {
  cardWidth: number;
  cardHeight: number;
  /** Without it the slot has no add button. */
  onPress?: () => void;
  disabled?: boolean;
  /** What screen readers call the button. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** An empty slot with its add button. It takes the room of a card. */
export function Position({ cardWidth, cardHeight, onPress, disabled, label = '+', style }: PositionProps) {
  const room = [styles.slot, { width: cardWidth, height: cardHeight }, style];
  const size = { width: cardWidth * PositionCardMultiplier, height: cardHeight * PositionCardMultiplier };
  const picture = <Picture source={emptyCard.imageSource} fit="contain" style={[styles.picture, size]} />;
  if (!onPress) return <View style={room}>{picture}</View>;
  return (
    <Touchable aria-label={label} disabled={disabled} onPress={() => onPress()} style={room}>
      {picture}
      <AddIcon />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  slot: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
});

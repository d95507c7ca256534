import { StyleSheet, View } from 'react-native';

import { emptyCard } from '../../core/media/images';
import { NotCaptured } from '../../platform/media/NotCaptured';
import { AddIcon, Picture, Touchable } from '../../ui';

const PositionCardMultiplier = 0.9;
const COVERED_SCALE = 0.72;

interface PositionProps {
  cardWidth: number;
  cardHeight: number;
  /** Without it the slot has no add button. */
  onPress?: () => void;
  disabled?: boolean;
  /** A card covers the slot. It is drawn smaller, or its corners would show behind the card. */
  covered?: boolean;
  /** The button's name for screen readers. */
  label?: string;
}

/** An empty slot with its add button, as large as a card. */
export function Position({ cardWidth, cardHeight, onPress, disabled, covered, label = '+' }: PositionProps) {
  const room = [styles.slot, { width: cardWidth, height: cardHeight }];
  const scale = covered ? COVERED_SCALE : PositionCardMultiplier;
  const size = { width: cardWidth * scale, height: cardHeight * scale };
  const picture = <Picture source={emptyCard.imageSource} fit="contain" style={[styles.picture, size]} />;
  if (covered || !onPress) return <View style={room}>{picture}</View>;
  return (
    <Touchable aria-label={label} disabled={disabled} onPress={() => onPress()} style={room}>
      {picture}
      {/* In the browser an icon without this wrapper would be behind the picture. */}
      <NotCaptured style={null}>
        <AddIcon />
      </NotCaptured>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  slot: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
});

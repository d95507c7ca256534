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
  /** A card lies on it: the slot is drawn smaller, or its corners would show around the card's. */
  covered?: boolean;
  /** What screen readers call the button. */
  label?: string;
}

/** An empty slot with its add button. It takes the room of a card. */
export function Position({ cardWidth, cardHeight, onPress, disabled, covered, label = '+' }: PositionProps) {
  const room = [styles.slot, { width: cardWidth, height: cardHeight }];
  const scale = covered ? COVERED_SCALE : PositionCardMultiplier;
  const size = { width: cardWidth * scale, height: cardHeight * scale };
  const picture = <Picture source={emptyCard.imageSource} fit="contain" style={[styles.picture, size]} />;
  if (covered || !onPress) return <View style={room}>{picture}</View>;
  return (
    <Touchable aria-label={label} disabled={disabled} onPress={() => onPress()} style={room}>
      {picture}
      {/* In the browser a bare icon would lie under the picture. */}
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

import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { factsOf } from '../../game/tables';
import type { CardPlayer } from '../cardRecords';
import { CardText } from '../parts/CardText';

interface BadgeLook {
  cardWidth: number;
  /** The fill. */
  tintColor?: string | null;
  /** The border and the text. */
  borderColor?: string | null;
}

interface ColumnProps extends BadgeLook {
  /** The column's position. */
  style?: StyleProp<ViewStyle>;
}

interface BadgeProps extends BadgeLook {
  text: string;
  round?: boolean;
}

const Badge = memo(function Badge({ text, round, cardWidth, tintColor, borderColor }: BadgeProps) {
  const unit = 0.12 * cardWidth;
  // On a small card the border leaves no room for three letters in full size.
  const fontSize = round ? Math.min(0.5 * unit, 0.58 * (unit - 2)) : 0.6 * unit;
  const fill = tintColor ?? 'grey';
  const shape = round
    ? { width: unit, height: unit, borderRadius: unit / 2 }
    : { borderRadius: unit / 4, paddingHorizontal: 0.07 * unit };
  return (
    <View
      style={[
        styles.badge,
        { ...shape, marginVertical: 0.07 * unit, backgroundColor: fill, borderColor: borderColor ?? fill },
      ]}
    >
      <CardText
        fontFamily="DINPro-CondensedMedium"
        // In full size "M/M" would push its badge over the last stat.
        fontSize={text.includes('/') ? 0.7 * fontSize : fontSize}
        lineHeight={1.2 * fontSize}
        color={borderColor ?? 'white'}
      >
        {text}
      </CardText>
    </View>
  );
});

// The index is the key of each badge, so that a recycled list row reuses them for the next player.

export function AltPositions({
  positions,
  style,
  ...look
}: ColumnProps & { positions: CardPlayer['altPositions'] }) {
  return (
    <View style={style}>
      {positions?.map(({ id }, place) => (
        <Badge key={place} {...look} text={id} round />
      ))}
    </View>
  );
}

/** Foot, skill moves with weak foot, and the work rates of the seasons that have them. */
export function CardInfo({ player, style, ...look }: ColumnProps & { player: CardPlayer }) {
  const texts = [player.rightFoot ? 'R' : 'L', `${player.skillsMoves ?? ''}*${player.weakFoot ?? ''}`];
  if (factsOf(player.season).workRates) texts.push(`${player.attWr?.[0] ?? ''}/${player.defWr?.[0] ?? ''}`);
  return (
    <View style={style}>
      {texts.map((text, place) => (
        <Badge key={place} {...look} text={text} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});

import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { seasonKey } from '../cardGeometry';
import type { CardPlayer } from '../cardRecords';
import { CardText } from '../parts/CardText';

interface BadgeLook {
  cardWidth: number;
  /** The fill. */
  tintColor?: string | null;
  /** The border and the text. */
  borderColor?: string | null;
}

interface BadgeProps extends BadgeLook {
  text: string;
  round?: boolean;
}

const Badge = memo(function Badge({ text, round, cardWidth, tintColor, borderColor }: BadgeProps) {
  const unit = 0.12 * cardWidth;
  const fontSize = (round ? 0.5 : 0.6) * unit;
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
        fontSize={fontSize}
        lineHeight={1.2 * fontSize}
        color={borderColor ?? 'white'}
      >
        {text}
      </CardText>
    </View>
  );
});

// Badges are keyed by their place, so that a recycled list row reuses them for the next player.

export function AltPositions({ positions, ...look }: BadgeLook & { positions: CardPlayer['altPositions'] }) {
  return positions?.map(({ id }, place) => <Badge key={place} {...look} text={id} round />);
}

/** Foot, skill moves with weak foot, and the work rates, which season 25 no longer has. */
export function CardInfo({ player, ...look }: BadgeLook & { player: CardPlayer }) {
  const texts = [player.rightFoot ? 'R' : 'L', `${player.skillsMoves ?? ''}*${player.weakFoot ?? ''}`];
  if (seasonKey(player.season) !== '25') texts.push(`${player.attWr?.[0] ?? ''}/${player.defWr?.[0] ?? ''}`);
  return (
    <View>
      {texts.map((text, place) => (
        <Badge key={place} {...look} text={text} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});

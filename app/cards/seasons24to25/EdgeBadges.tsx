import { StyleSheet, View, type ViewStyle } from 'react-native';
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
  fontSize: number;
  style: ViewStyle;
}

function Badge({ text, fontSize, style, tintColor, borderColor }: BadgeProps) {
  const fill = tintColor ?? 'grey';
  return (
    <View style={[styles.badge, style, { backgroundColor: fill, borderColor: borderColor ?? fill }]}>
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
}

export function AltPositions({ positions, ...look }: BadgeLook & { positions: CardPlayer['altPositions'] }) {
  const side = 0.12 * look.cardWidth;
  const style = { width: side, height: side, borderRadius: side / 2, marginVertical: 0.07 * side };
  return positions?.map(({ id }) => (
    <Badge key={id} {...look} text={id} fontSize={0.5 * side} style={style} />
  ));
}

/** Foot, skill moves with weak foot, and the work rates, which season 25 no longer has. */
export function CardInfo({ player, ...look }: BadgeLook & { player: CardPlayer }) {
  const unit = 0.12 * look.cardWidth;
  const style = { borderRadius: unit / 4, marginVertical: 0.07 * unit, paddingHorizontal: 0.07 * unit };
  const texts = [player.rightFoot ? 'R' : 'L', `${player.skillsMoves ?? ''}*${player.weakFoot ?? ''}`];
  if (seasonKey(player.season) !== '25') texts.push(`${player.attWr?.[0] ?? ''}/${player.defWr?.[0] ?? ''}`);
  return (
    <View>
      {texts.map((text) => (
        <Badge key={text} {...look} text={text} fontSize={0.6 * unit} style={style} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});

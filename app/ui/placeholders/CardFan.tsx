/*
 * Draws an icon on a blank card, with two more cards that spread out from behind it. The side
 * cards are built once for the whole module from a side of -1 or 1, which sets both their resting
 * place and their animation. Drawing order puts the front card over them and the icon on top.
 */
import { StyleSheet, View } from 'react-native';
import { type CSSAnimationProperties, cubicBezier } from 'react-native-reanimated';

import { useTheme } from '../../core/theme/ThemeContext';
import { type GlyphName, Icon } from '../icons/Icon';
import { MovingView } from '../MovingView';
import { CardShape } from './CardShape';

/**
 * The same proportions as the view box of CardShape, so the outline isn't distorted.
 */
const card = { width: 92, height: 128 };

/**
 * A side of -1 gives 42 points to the left and a tilt of -14 degrees. A side of 0 is upright in
 * the middle, where the animation starts.
 */
const placed = (side: number) => ({
  transform: [{ translateX: side * 42 }, { translateY: 6 }, { rotate: `${side * 14}deg` }, { scale: 0.84 }],
});

/**
 * The 1.3 in the curve carries the cards slightly past their place before they settle.
 */
const fanOut = (side: number): CSSAnimationProperties => ({
  animationName: { from: placed(0), to: placed(side) },
  animationDuration: 700,
  animationTimingFunction: cubicBezier(0.2, 1.3, 0.4, 1),
});

/**
 * The place equals the end of the motion, so a card stays spread when the animation is over.
 */
const sides = [-1, 1].map((side) => ({ place: placed(side), motion: fanOut(side) }));

interface Props {
  icon: GlyphName;
  color: string;
  /** Half as high, to leave room for the text below. */
  small?: boolean;
}

/** Three blank cards that fan out once. The front one shows an icon. */
export function CardFan({ icon, color, small }: Props) {
  const theme = useTheme();
  return (
    <View aria-hidden style={[styles.stage, small && styles.small]}>
      {sides.map(({ place, motion }, index) => (
        <MovingView key={index} style={[styles.layer, place]} motion={motion}>
          <CardShape
            fill={theme['background-basic-color-2']}
            stroke={theme['border-basic-color-3']}
            style={card}
          />
        </MovingView>
      ))}
      <View style={styles.layer}>
        <CardShape
          fill={theme['background-basic-color-3']}
          stroke={theme['border-basic-color-4']}
          style={card}
        />
      </View>
      <View style={styles.icon}>
        <Icon name={icon} width={36} height={36} tintColor={color} />
      </View>
    </View>
  );
}

/**
 * A scale doesn't change the space a view takes up, so the small stage also needs a lower height.
 * The front card is then about 90 points high and fits into 108.
 */
const styles = StyleSheet.create({
  stage: { width: 200, height: 200, alignItems: 'center', justifyContent: 'center' },
  small: { height: 108, transform: [{ scale: 0.7 }] },
  layer: { position: 'absolute', ...card },
  icon: { marginBottom: 6 },
});

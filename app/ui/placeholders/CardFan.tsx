import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationProperties, cubicBezier } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { useTheme } from '../../core/theme/ThemeContext';
import { type GlyphName, Icon } from '../icons/Icon';

const card = { width: 92, height: 128 };
const outline = 'M18 2h56q2 10 16 12v84q0 8-7 11l-33 16q-4 2-8 0L9 109q-7-3-7-11V14q14-2 16-12z';

const placed = (side: number) => ({
  transform: [{ translateX: side * 42 }, { translateY: 6 }, { rotate: `${side * 14}deg` }, { scale: 0.84 }],
});

const fanOut = (side: number): CSSAnimationProperties => ({
  animationName: { from: placed(0), to: placed(side) },
  animationDuration: 700,
  animationTimingFunction: cubicBezier(0.2, 1.3, 0.4, 1),
});

const sides = [-1, 1].map((side) => [placed(side), fanOut(side)]);

function BlankCard({ fill, stroke }: { fill: string; stroke: string }) {
  return (
    <Svg viewBox="0 0 92 128" {...card}>
      <Path d={outline} fill={fill} stroke={stroke} strokeWidth={1.5} strokeLinejoin="round" />
    </Svg>
  );
}

interface Props {
  sign: GlyphName;
  color: string;
  /** Half as high, for where its text must fit below it. */
  small?: boolean;
}

/** Three blank cards that fan out once. The one in front carries a sign. */
export function CardFan({ sign, color, small }: Props) {
  const theme = useTheme();
  return (
    <View aria-hidden style={[styles.stage, small && styles.small]}>
      {sides.map((motion, index) => (
        <Animated.View key={index} style={[styles.layer, motion]}>
          <BlankCard fill={theme['background-basic-color-2']} stroke={theme['border-basic-color-3']} />
        </Animated.View>
      ))}
      <View style={styles.layer}>
        <BlankCard fill={theme['background-basic-color-3']} stroke={theme['border-basic-color-4']} />
      </View>
      <View style={styles.sign}>
        <Icon name={sign} width={36} height={36} tintColor={color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { width: 200, height: 200, alignItems: 'center', justifyContent: 'center' },
  small: { height: 108, transform: [{ scale: 0.7 }] },
  layer: { position: 'absolute', ...card },
  sign: { marginBottom: 6 },
});

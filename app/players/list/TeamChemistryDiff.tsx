import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTheme } from '../../core/theme/ThemeContext';
import { ChemistryIcon, Text } from '../../ui';

interface Props {
  /** The team's chemistry with this player. */
  value: number;
  difference: number;
  style?: StyleProp<ViewStyle>;
}

const signed = (difference: number) => (difference > 0 ? `+${difference}` : difference < 0 ? difference : '');

export function TeamChemistryDiff({ value, difference, style }: Props) {
  const theme = useTheme();
  const gains = difference > 0;
  const backgroundColor = theme[gains ? 'color-success-default' : 'background-alternative-color-1'];
  const color = theme[gains ? 'text-control-color' : 'text-alternate-color'];
  return (
    <View style={[styles.label, style]}>
      <View style={[styles.band, { backgroundColor }]} />
      {ChemistryIcon([styles.icon, { tintColor: color }])}
      <Text category="label" style={[styles.text, { color }]}>{`${value}/33${signed(difference)}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    height: 17,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 5,
    pointerEvents: 'none',
  },
  band: { position: 'absolute', inset: 0, borderRadius: 3, transform: [{ skewX: '-14deg' }] },
  icon: { width: 12, height: 12 },
  text: { fontSize: 10 },
});

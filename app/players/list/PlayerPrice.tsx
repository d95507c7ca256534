import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { formatPrice } from '../../i18n/numbers';
import { CoinsIcon, platformIcon, SBCIcon, Text } from '../../ui';

export const PRICE_HEIGHT = 25;

interface Props {
  platform?: string | null;
  untradeable?: boolean | null;
  price: number;
}

export const PlayerPrice = memo(function PlayerPrice({ platform, untradeable, price }: Props) {
  const tintColor = useTheme()['text-hint-color'];
  if (untradeable) return <View style={styles.row}>{SBCIcon(styles.untradeable)}</View>;
  return (
    <View style={styles.row}>
      {!!platform && platformIcon(platform)([styles.icon, { tintColor }])}
      <Text category="s1">{formatPrice(price)}</Text>
      {CoinsIcon(styles.icon)}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    height: PRICE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space(1),
  },
  icon: { width: 10, height: 10 },
  untradeable: { width: 25, height: 25 },
});

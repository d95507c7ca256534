import { useQuery } from '@apollo/client/react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { CURRENT_USER_QUERY } from '../api/documents/users';
import coin from '../assets/icons/icon-koviraCoins.png';
import { space } from '../core/theme/metrics';
import { Picture, Text } from '../ui';

export function CoinAmount({ coins, style }: { coins: number; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.row, style]}>
      <Text category="s1">{coins}</Text>
      <Picture source={coin} accessibilityLabel="Kovira Coins" style={styles.coin} />
    </View>
  );
}

/** The user's coin balance, for the right side of a header. Hidden until it is known: 0 would be wrong. */
export function KoviraCoins() {
  const { data } = useQuery(CURRENT_USER_QUERY, { fetchPolicy: 'cache-and-network' });
  const coins = data?.user?.coins;
  return typeof coins === 'number' && <CoinAmount coins={coins} style={styles.inHeader} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  coin: { width: 20, height: 20 },
  inHeader: { marginHorizontal: space(2) },
});

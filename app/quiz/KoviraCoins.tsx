import { useQuery } from '@apollo/client/react';

import { CURRENT_USER_PACKS_AND_REWARDS_QUERY } from '../api/documents/users';
import { priceFormat } from '../core/text';
import { space } from '../core/theme/metrics';
import { Text } from '../ui';

/** The user's coin balance, for the right side of a header. */
export function KoviraCoins() {
  const coins = useQuery(CURRENT_USER_PACKS_AND_REWARDS_QUERY).data?.user?.coins;
  if (coins === undefined) return null;
  return (
    <Text category="s1" status="warning" style={{ marginHorizontal: space(4) }}>
      {priceFormat(coins)}
    </Text>
  );
}

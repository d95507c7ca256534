import { useQuery } from '@apollo/client/react';
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { PLAYER_DAILY_PC_PRICE_QUERY, PLAYER_DAILY_PS_PRICE_QUERY } from '../../api/documents/prices';
import { rootStore } from '../../core/rootStore';
import { BallActivityIndicator } from '../../ui';
import { chartHeight, PriceChart } from './PriceChart';

interface Props {
  playerId: string;
  season: string;
  width: number;
}

const startDate = '2022-9-23';

/** A card's daily price on the user's market. Without prices, or when they can't be had, there is no box. */
export const PlayerPriceChart = observer(function PlayerPriceChart({ playerId, season, width }: Props) {
  const { data, loading } = useQuery(
    rootStore.profile.platform === 'pc' ? PLAYER_DAILY_PC_PRICE_QUERY : PLAYER_DAILY_PS_PRICE_QUERY,
    {
      variables: { playerId, season, startDate, endDate: dayjs.utc().format('YYYY-MM-D') },
      fetchPolicy: 'cache-and-network',
    },
  );

  if (!data && loading) {
    return (
      <View style={{ height: chartHeight, justifyContent: 'center' }}>
        <BallActivityIndicator refreshHeight={100} />
      </View>
    );
  }
  if (!data?.prices.length) return null;

  const points = data.prices.map(({ timestamp, value }) => ({
    value,
    date: dayjs.utc(timestamp.formatted).format('D MMM'),
  }));
  // With the key, the pointer of one card doesn't stand in the chart of the next.
  return <PriceChart key={playerId} points={points} width={width} />;
});

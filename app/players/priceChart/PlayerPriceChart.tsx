/*
 * Loads the daily prices of one card and turns them into labelled points for PriceChart. The
 * profile's platform decides between two query documents, and the component is an observer, so a
 * change of platform switches the query. Until there is data, the chart's box holds a spinner or,
 * once loading has ended, a message with a retry button.
 */
import { useQuery } from '@apollo/client/react';
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { PLAYER_DAILY_PC_PRICE_QUERY, PLAYER_DAILY_PS_PRICE_QUERY } from '../../api/documents/prices';
import { logCatch } from '../../core/errors/logError';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { BallActivityIndicator, Button, Text } from '../../ui';
import { PriceChart, useBoxStyle } from './PriceChart';

interface Props {
  playerId: string;
  season: string;
}

const startDate = '2022-9-23';

/** A card's daily prices on the user's platform. Renders nothing for a card without prices. */
export const PlayerPriceChart = observer(function PlayerPriceChart({ playerId, season }: Props) {
  const { box } = useBoxStyle();
  // With this policy, prices from the cache appear at once while a request still goes to the
  // server.
  const { data, loading, refetch } = useQuery(
    rootStore.profile.platform === 'pc' ? PLAYER_DAILY_PC_PRICE_QUERY : PLAYER_DAILY_PS_PRICE_QUERY,
    {
      variables: { playerId, season, startDate, endDate: dayjs.utc().format('YYYY-MM-D') },
      fetchPolicy: 'cache-and-network',
    },
  );

  // Looks at the data before the loading flag, so a refresh doesn't replace prices already on
  // screen with the spinner.
  if (!data) {
    return (
      <View style={[box, styles.centred]}>
        {loading ? (
          <BallActivityIndicator refreshHeight={100} />
        ) : (
          <>
            <Text appearance="hint">{tr('errors.serverTitle')}</Text>
            <Button
              appearance="outline"
              onPress={() => void refetch().catch(logCatch('Unable to load prices'))}
            >
              {tr('common.retry')}
            </Button>
          </>
        )}
      </View>
    );
  }
  // PriceChart needs a point: the minimum of no values is Infinity, which would ruin its axis.
  if (data.prices.length === 0) return null;

  // Parses and formats in UTC, so the day on a label doesn't depend on the device's time zone.
  const points = data.prices.map(({ timestamp, value }) => ({
    value,
    date: dayjs.utc(timestamp.formatted).format('D MMM'),
  }));
  // The key resets the pointer when the card changes.
  return <PriceChart key={playerId} points={points} />;
});

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', gap: space(3) },
});

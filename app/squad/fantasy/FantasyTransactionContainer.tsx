/*
 * Fetches current prices for the players of both line-ups, turns them into the trades to review
 * and hands the prices back when the user confirms. The same response feeds the rows and the
 * confirmation, so the caller calculates with the prices the user has seen.
 */
import { useQuery } from '@apollo/client/react';
import { useEffect } from 'react';

import { REFRESH_PLAYERS_PRICES_QUERY } from '../../api/documents/prices';
import { showError } from '../../core/errors/flashMessages';
import type { ScreenProps } from '../../core/navigation/feature';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { LoaderPlaceholder, LoadFailure } from '../../ui';
import { fantasySettings } from './fantasySettings';
import { FantasyTransaction } from './FantasyTransaction';
import { priceFilter, reviewedTrades } from './review';

export function FantasyTransactionContainer({ route }: ScreenProps<'fantasyTransaction'>) {
  const handBack = useHandBack();
  // Past prices in the Apollo cache would defeat the review, so the request goes to the network.
  const { data, error, refetch } = useQuery(REFRESH_PLAYERS_PRICES_QUERY, {
    variables: { filter: priceFilter(route.params) },
    fetchPolicy: 'network-only',
  });
  // An effect, so that one failure gives one message instead of another on each render.
  useEffect(() => {
    if (error) showError('Ooops', tr('errors.tryAgain'), error);
  }, [error]);

  if (error) {
    return <LoadFailure message={tr('errors.tryAgain')} onRetry={refetch} />;
  }
  if (!data) return <LoaderPlaceholder />;
  return (
    <FantasyTransaction
      items={reviewedTrades(route.params, data.players, fantasySettings())}
      onConfirm={() => handBack(() => rootStore.navigation.pushPlayerPrices(data.players))}
    />
  );
}

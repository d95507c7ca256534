import { type ApolloClient, CombinedGraphQLErrors, type ObservableQuery } from '@apollo/client';

import { scheduleRetry } from '../platform/backend/retry';

/** Without a spinner, which a refetch would show. */
async function reload(client: ApolloClient, shown: ObservableQuery): Promise<void> {
  const { query, variables, options } = shown;
  const { fetchPolicy } = options;
  if (fetchPolicy === 'no-cache') {
    if (shown.getCurrentResult().error) await shown.refetch();
    return;
  }
  await client.query({ query, variables, fetchPolicy: 'network-only' });
  // What is shown hears of new data only. A failure that is over would stay beside the old.
  await new Promise((resolve) => setTimeout(resolve));
  if (shown.getCurrentResult().error)
    await shown.reobserve({ fetchPolicy: 'cache-first', nextFetchPolicy: fetchPolicy });
}

let waiting = false;
let attempt = 0;

/** Brings all that is shown up to date as soon as the server can be reached. */
export function refetchWhenOnline(client: ApolloClient): void {
  if (waiting) return;
  waiting = true;
  scheduleRetry(attempt++, async () => {
    waiting = false;
    const ends = await Promise.allSettled(
      [...client.getObservableQueries()].map((shown) => reload(client, shown)),
    );
    // What the server refuses it would refuse for ever.
    const failed = ends.some((end) => end.status === 'rejected' && !CombinedGraphQLErrors.is(end.reason));
    if (failed) refetchWhenOnline(client);
    else attempt = 0;
  });
}

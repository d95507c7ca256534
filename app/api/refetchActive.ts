import { type ApolloClient, CombinedGraphQLErrors, type ObservableQuery } from '@apollo/client';

import { scheduleRetry } from '../platform/backend/retry';

/** Refetches without a spinner, which Apollo's `refetch` would show. */
async function refetchQuietly(client: ApolloClient, active: ObservableQuery): Promise<void> {
  const { query, variables, options } = active;
  const { fetchPolicy } = options;
  if (fetchPolicy === 'no-cache') {
    if (active.getCurrentResult().error) await active.refetch();
    return;
  }
  await client.query({ query, variables, fetchPolicy: 'network-only' });
  // An active query is notified only of new data. If nothing has changed, its old error would stay.
  await new Promise((resolve) => setTimeout(resolve));
  if (active.getCurrentResult().error)
    await active.reobserve({ fetchPolicy: 'cache-first', nextFetchPolicy: fetchPolicy });
}

let waiting = false;
let attempt = 0;

/** Refetches all active queries as soon as the server can be reached. */
export function refetchWhenOnline(client: ApolloClient): void {
  if (waiting) return;
  waiting = true;
  scheduleRetry(attempt++, async () => {
    waiting = false;
    const results = await Promise.allSettled(
      [...client.getObservableQueries()].map((active) => refetchQuietly(client, active)),
    );
    // A GraphQL error would come again.
    const failed = results.some(
      (result) => result.status === 'rejected' && !CombinedGraphQLErrors.is(result.reason),
    );
    if (failed) refetchWhenOnline(client);
    else attempt = 0;
  });
}

import { type ApolloClient, CombinedGraphQLErrors, type ObservableQuery } from '@apollo/client';

import { atNextTry } from '../platform/backend/nextTry';
import { valueAt } from './dottedPath';

declare module '@apollo/client' {
  interface DefaultContext {
    /** Where a query's answer holds the list that its screen pages through. */
    listPath?: string;
  }
}

/** Without a spinner, and as far as a list is loaded: a refetch would throw the user back to its first page. */
async function reload(client: ApolloClient, shown: ObservableQuery): Promise<void> {
  const { query, variables, options } = shown;
  const { fetchPolicy } = options;
  if (fetchPolicy === 'no-cache') {
    if (shown.getCurrentResult().error) await shown.refetch();
    return;
  }
  const { listPath } = options.context ?? {};
  const held = listPath && valueAt(shown.getCurrentResult().data, listPath);
  const length = Array.isArray(held) && { first: Math.max(variables.first, held.length) };
  const { data } = await client.query({
    query,
    variables: { ...variables, ...length },
    fetchPolicy: 'no-cache',
  });
  if (data) client.writeQuery({ query, variables, data });
  // What is shown hears of new data only. A failure that is over would stay beside the old.
  await new Promise((resolve) => setTimeout(resolve));
  if (shown.getCurrentResult().error)
    await shown.reobserve({ fetchPolicy: 'cache-first', nextFetchPolicy: fetchPolicy });
}

let waiting = false;
let triesMade = 0;

/** Brings all that is shown up to date as soon as the server can be reached. */
export function reloadWhenBack(client: ApolloClient): void {
  if (waiting) return;
  waiting = true;
  atNextTry(triesMade++, async () => {
    waiting = false;
    const ends = await Promise.allSettled(
      [...client.getObservableQueries()].map((shown) => reload(client, shown)),
    );
    // What the server refuses it would refuse for ever.
    const failed = ends.some((end) => end.status === 'rejected' && !CombinedGraphQLErrors.is(end.reason));
    if (failed) reloadWhenBack(client);
    else triesMade = 0;
  });
}

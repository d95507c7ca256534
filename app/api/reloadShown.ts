import type { ApolloClient, ObservableQuery } from '@apollo/client';

import { atNextTry } from '../platform/backend/nextTry';
import { valueAt } from './dottedPath';
import { shownQueries } from './shownRecords';

declare module '@apollo/client' {
  interface DefaultContext {
    /** Where a query's answer holds the list that its screen pages through. */
    listPath?: string;
  }
}

/** Without a spinner, and as far as a list is loaded: a refetch would throw the user back to its first page. */
async function reload(client: ApolloClient, shown: ObservableQuery): Promise<void> {
  const { query, variables, options } = shown;
  const { listPath } = options.context ?? {};
  const held = listPath && valueAt(shown.getCurrentResult().data, listPath);
  const length = Array.isArray(held) && { first: Math.max(variables.first, held.length) };
  const { data } = await client.query({
    query,
    variables: { ...variables, ...length },
    fetchPolicy: 'no-cache',
  });
  if (data) client.writeQuery({ query, variables, data });
}

let waiting = false;

/** Brings all that is shown up to date as soon as the server can be reached. */
export function reloadWhenBack(client: ApolloClient, triesMade = 0): void {
  if (waiting) return;
  waiting = true;
  atNextTry(triesMade, () => {
    waiting = false;
    Promise.all(shownQueries(client).map((shown) => reload(client, shown))).catch(() =>
      reloadWhenBack(client, triesMade + 1),
    );
  });
}

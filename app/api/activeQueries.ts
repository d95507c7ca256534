import {
  type ApolloClient,
  InMemoryCache,
  type NormalizedCacheObject,
  type ObservableQuery,
} from '@apollo/client';

import { cacheIdOf } from './cacheIds';
import { valueAt, withValueAt } from './dottedPath';

/** The queries of all mounted screens whose answers are cached. Those of the first screens come first. */
export const activeQueries = (client: ApolloClient): ObservableQuery[] =>
  [...client.getObservableQueries()].filter(({ options }) => options.fetchPolicy !== 'no-cache');

function firstPageOf(shown: ObservableQuery): unknown {
  const { data, dataState } = shown.getCurrentResult();
  if (dataState !== 'complete') return undefined;
  const { listPath = '' } = shown.options.context ?? {};
  const rows = valueAt(data, listPath);
  return Array.isArray(rows) ? withValueAt(data, listPath, rows.slice(0, shown.variables.first)) : data;
}

/** What these queries begin with, in the form of a cache that holds nothing else, as far as there is room. */
export function recordsBehind(queries: ObservableQuery[], room: number): NormalizedCacheObject {
  const cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  for (const shown of queries) {
    const data = firstPageOf(shown);
    room -= JSON.stringify(data ?? null).length;
    if (room < 0) break;
    if (data) cache.writeQuery({ query: shown.query, variables: shown.variables, data });
  }
  return cache.extract();
}

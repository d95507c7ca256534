import {
  type ApolloClient,
  InMemoryCache,
  type NormalizedCacheObject,
  type ObservableQuery,
} from '@apollo/client';

import { cacheIdOf } from './cacheIds';
import { valueAt, withValueAt } from './dottedPath';

/** The cached queries of all mounted screens, those of the first screens first. */
export const activeQueries = (client: ApolloClient): ObservableQuery[] =>
  [...client.getObservableQueries()].filter(({ options }) => options.fetchPolicy !== 'no-cache');

function firstPageOf(query: ObservableQuery): unknown {
  const { data, dataState } = query.getCurrentResult();
  if (dataState !== 'complete') return undefined;
  const { listPath = '' } = query.options.context ?? {};
  const rows = valueAt(data, listPath);
  return Array.isArray(rows) ? withValueAt(data, listPath, rows.slice(0, query.variables.first)) : data;
}

/** A cache with only the first pages of these queries, up to `maxLength` characters. */
export function cacheOfFirstPages(queries: ObservableQuery[], maxLength: number): NormalizedCacheObject {
  const cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  let length = 0;
  for (const query of queries) {
    const data = firstPageOf(query);
    length += JSON.stringify(data ?? null).length;
    if (length > maxLength) break;
    if (data) cache.writeQuery({ query: query.query, variables: query.variables, data });
  }
  return cache.extract();
}

import { type ApolloClient, ApolloLink, type ObservableQuery, type OperationVariables } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';
import { defer, type Observable, of, switchMap } from 'rxjs';

import { MAX_PAGE_SIZE } from '../../platform/backend/protocol';
import { valueAt, withValueAt } from '../dottedPath';

declare module '@apollo/client' {
  interface DefaultContext {
    /** The path in a query's data to the list that its screen pages through. */
    listPath?: string;
    /** Identifies the list that sends the query. Its own refetch returns to the first page. */
    listId?: string;
  }
}

interface ActiveList {
  path: string;
  rows: readonly object[];
}

function listOf(query: ObservableQuery): ActiveList {
  const { listPath: path = '' } = query.options.context ?? {};
  const rows = valueAt(query.getCurrentResult().data, path);
  return { path, rows: Array.isArray(rows) ? rows : [] };
}

/** The longest list of an open screen that uses the operation's query with the same variables. */
function longestActive(
  { client, operationName, getContext }: ApolloLink.Operation,
  variables: OperationVariables,
): ActiveList | undefined {
  const { listId } = getContext();
  const wanted = canonicalStringify(variables);
  const others = [...client.getObservableQueries()].filter(
    (query) =>
      query.queryName === operationName &&
      (listId === undefined || query.options.context?.listId !== listId) &&
      canonicalStringify(query.variables) === wanted,
  );
  return others.map(listOf).sort((a, b) => b.rows.length - a.rows.length)[0];
}

/** Appends the rows on screen that lie beyond the server's largest page. */
function withRest(
  response: ApolloLink.Result,
  { cache }: ApolloClient,
  { path, rows }: ActiveList,
): ApolloLink.Result {
  const fresh = valueAt(response.data, path);
  if (!Array.isArray(fresh) || fresh.length < MAX_PAGE_SIZE) return response;
  const idOf = (row: object) => cache.identify({ ...row }) ?? canonicalStringify(row);
  const shownIds = rows.map(idOf);
  const freshIds = fresh.map(idOf);
  // Not from a fixed index: new rows at the top may have pushed others off the page.
  const end = shownIds.indexOf(freshIds.findLast((id) => shownIds.includes(id)) ?? '');
  const known = new Set(freshIds);
  const rest = rows.filter((_, index) => index > end && !known.has(shownIds[index]!));
  return { ...response, data: withValueAt(response.data, path, [...fresh, ...rest]) };
}

/**
 * Fetches a list as far as it is shown. Another screen, a mutation or a push may refetch the first page. It
 * replaces the cached list, so a user who has scrolled further down would be thrown back to the top.
 */
export const createWholeListsLink = () =>
  new ApolloLink((operation, forward) => {
    const { variables } = operation;
    const { first = 0 } = variables;
    const shownLength = () => Math.max(first, longestActive(operation, variables)?.rows.length ?? 0);
    const load = (): Observable<ApolloLink.Result> =>
      defer(() => {
        const length = shownLength();
        if (length > first) operation.variables = { ...variables, first: length };
        return forward(operation).pipe(
          // The user may have scrolled on meanwhile.
          switchMap((response) => {
            if (shownLength() > length) return load();
            const active = longestActive(operation, variables);
            return of(active ? withRest(response, operation.client, active) : response);
          }),
        );
      });
    return load();
  });

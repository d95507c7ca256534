import { ApolloLink, type ObservableQuery, type OperationVariables } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';
import { defer, type Observable, of, switchMap } from 'rxjs';

import { valueAt } from './dottedPath';

declare module '@apollo/client' {
  interface DefaultContext {
    /** Where a query's answer holds the list that its screen pages through. */
    listPath?: string;
    /** Names the list on screen that asks. It may start anew itself: it has just opened, or was pulled. */
    listId?: string;
  }
}

function rowsOf(shown: ObservableQuery): number {
  const { listPath } = shown.options.context ?? {};
  const rows = listPath && valueAt(shown.getCurrentResult().data, listPath);
  return Array.isArray(rows) ? rows.length : 0;
}

/** How far lists on screen, or below it, have paged through what an operation asks for. */
function rowsShown(
  { client, operationName, getContext }: ApolloLink.Operation,
  variables: OperationVariables,
): number {
  const { listId } = getContext();
  const asked = canonicalStringify(variables);
  const others = [...client.getObservableQueries()].filter(
    (shown) =>
      shown.queryName === operationName &&
      (listId === undefined || shown.options.context?.listId !== listId) &&
      canonicalStringify(shown.variables) === asked,
  );
  return Math.max(0, ...others.map(rowsOf));
}

/**
 * A first page takes the place of all that is cached of its list, and would throw whoever has scrolled further down back
 * to the top. So a list is asked for as far as it is shown, whoever asks: another screen, a change or a message.
 */
export const createWholeListsLink = () =>
  new ApolloLink((operation, forward) => {
    const { variables } = operation;
    const { first = 0 } = variables;
    const reach = () => Math.max(first, rowsShown(operation, variables));
    const ask = (): Observable<ApolloLink.Result> =>
      defer(() => {
        const rows = reach();
        if (rows > first) operation.variables = { ...variables, first: rows };
        return forward(operation).pipe(
          // Meanwhile the reader may have gone on.
          switchMap((answer) => (reach() > rows ? ask() : of(answer))),
        );
      });
    return ask();
  });

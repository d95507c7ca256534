import { type ApolloClient, ApolloLink, type ObservableQuery, type OperationVariables } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';
import { defer, type Observable, of, switchMap } from 'rxjs';

import { MAX_PAGE_SIZE } from '../../platform/backend/protocol';
import { valueAt, withValueAt } from '../dottedPath';

declare module '@apollo/client' {
  interface DefaultContext {
    /** Where a query's answer holds the list that its screen pages through. */
    listPath?: string;
    /** Names the list on screen that asks. It may start anew itself: it has just opened, or was pulled. */
    listId?: string;
  }
}

interface ShownList {
  path: string;
  rows: readonly object[];
}

function listOf(shown: ObservableQuery): ShownList {
  const { listPath: path = '' } = shown.options.context ?? {};
  const rows = valueAt(shown.getCurrentResult().data, path);
  return { path, rows: Array.isArray(rows) ? rows : [] };
}

/** The longest of the lists on screen, or below it, that have paged through what an operation asks for. */
function longestShown(
  { client, operationName, getContext }: ApolloLink.Operation,
  variables: OperationVariables,
): ShownList | undefined {
  const { listId } = getContext();
  const asked = canonicalStringify(variables);
  const others = [...client.getObservableQueries()].filter(
    (shown) =>
      shown.queryName === operationName &&
      (listId === undefined || shown.options.context?.listId !== listId) &&
      canonicalStringify(shown.variables) === asked,
  );
  return others.map(listOf).sort((a, b) => b.rows.length - a.rows.length)[0];
}

/** The answer, and behind its largest possible page the rows that are shown there. */
function withRest(
  answer: ApolloLink.Result,
  { cache }: ApolloClient,
  { path, rows }: ShownList,
): ApolloLink.Result {
  const fresh = valueAt(answer.data, path);
  if (!Array.isArray(fresh) || fresh.length < MAX_PAGE_SIZE) return answer;
  const nameOf = (row: object) => cache.identify({ ...row }) ?? canonicalStringify(row);
  const held = rows.map(nameOf);
  const names = fresh.map(nameOf);
  // Not from a fixed place on: new rows at the top have pushed others out of the answer.
  const end = held.indexOf(names.findLast((name) => held.includes(name)) ?? '');
  const known = new Set(names);
  const rest = rows.filter((_, index) => index > end && !known.has(held[index]!));
  return { ...answer, data: withValueAt(answer.data, path, [...fresh, ...rest]) };
}

/**
 * A first page takes the place of all that is cached of its list, and would throw whoever has scrolled further down back
 * to the top. So a list is asked for as far as it is shown, whoever asks: another screen, a change or a message.
 */
export const createWholeListsLink = () =>
  new ApolloLink((operation, forward) => {
    const { variables } = operation;
    const { first = 0 } = variables;
    const reach = () => Math.max(first, longestShown(operation, variables)?.rows.length ?? 0);
    const ask = (): Observable<ApolloLink.Result> =>
      defer(() => {
        const rows = reach();
        if (rows > first) operation.variables = { ...variables, first: rows };
        return forward(operation).pipe(
          // Meanwhile the reader may have gone on.
          switchMap((answer) => {
            if (reach() > rows) return ask();
            const shown = longestShown(operation, variables);
            return of(shown ? withRest(answer, operation.client, shown) : answer);
          }),
        );
      });
    return ask();
  });

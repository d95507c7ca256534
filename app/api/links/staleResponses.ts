import { ApolloLink } from '@apollo/client';
import { defer, type Observable, of, switchMap } from 'rxjs';

const MAX_REQUESTS = 3;

let changes = 0;

/** Call it when something has changed on the server: responses that are under way may lack the change. */
export const markResponsesStale = (): void => void changes++;

/** Refetches a query if something has changed on the server since it was sent. */
export const createStaleResponseLink = () =>
  new ApolloLink((operation, forward) => {
    const load = (requestsLeft: number): Observable<ApolloLink.Result> =>
      defer(() => {
        const changesBefore = changes;
        return forward(operation).pipe(
          switchMap((response) =>
            changesBefore === changes || requestsLeft === 0 ? of(response) : load(requestsLeft - 1),
          ),
        );
      });
    return load(MAX_REQUESTS - 1);
  });

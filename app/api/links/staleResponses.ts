import { ApolloLink } from '@apollo/client';
import { defer, type Observable, of, switchMap } from 'rxjs';

const MAX_REQUESTS = 3;

let newestEvent = 0;

/** To be called when something has changed on the server: answers that are under way may not know of it. */
export const markResponsesStale = (): void => void newestEvent++;

export const createStaleResponseLink = () =>
  new ApolloLink((operation, forward) => {
    const ask = (questionsLeft: number): Observable<ApolloLink.Result> =>
      defer(() => {
        const known = newestEvent;
        return forward(operation).pipe(
          switchMap((answer) =>
            known === newestEvent || questionsLeft === 0 ? of(answer) : ask(questionsLeft - 1),
          ),
        );
      });
    return ask(MAX_REQUESTS - 1);
  });

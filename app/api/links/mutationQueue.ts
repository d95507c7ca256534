import { ApolloLink } from '@apollo/client';
import { defer, finalize, from, Observable, race, startWith, Subject, switchMap, tap } from 'rxjs';

import { afterTimeInFront } from '../../platform/device/timeInFront';
import { supportsIdempotency } from './idempotency';
import { markResponsesStale } from './staleResponses';

/** A server that answers no change for so long has made none, as far as the user is told. */
const MAX_SILENCE = 20_000;

const longSilence = new Observable<never>((observer) =>
  afterTimeInFront(MAX_SILENCE, () => observer.error(new Error('No answer in time'))),
);

export function createMutationQueueLink(): ApolloLink {
  let last: Promise<unknown> = Promise.resolve();
  const answers = new Subject<void>();
  // Who waits for his turn while others get their answers isn't waiting in vain.
  const silence = answers.pipe(
    startWith(undefined),
    switchMap(() => longSilence),
  );
  return new ApolloLink((operation, forward) => {
    if (operation.getContext().silent) return forward(operation);
    const inTurn = defer(() => {
      const earlier = last;
      let end!: () => void;
      last = Promise.all([earlier, new Promise<void>((resolve) => (end = resolve))]);
      return from(earlier).pipe(
        switchMap(() => {
          const stopClock = afterTimeInFront(MAX_SILENCE, end);
          return forward(operation).pipe(finalize(stopClock));
        }),
        finalize(() => end()),
      );
    });
    return (supportsIdempotency() ? race(inTurn, silence) : inTurn).pipe(
      tap({ next: () => answers.next() }),
      // Before the answer is handed on: what is asked for because of it is new enough.
      tap({ next: markResponsesStale, error: markResponsesStale }),
    );
  });
}

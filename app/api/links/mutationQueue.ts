import { ApolloLink } from '@apollo/client';
import { defer, finalize, from, Observable, race, startWith, Subject, switchMap, tap } from 'rxjs';

import { afterTimeInFront } from '../../platform/device/timeInFront';
import { supportsIdempotency } from './idempotency';
import { markResponsesStale } from './staleResponses';

/** After this time without a response the user gets an error, and the next mutation starts. */
const RESPONSE_TIMEOUT = 20_000;

const failAfterTimeout = new Observable<never>((observer) =>
  afterTimeInFront(RESPONSE_TIMEOUT, () => observer.error(new Error('No answer in time'))),
);

/** The queue of mutations: each starts when the one before it has ended. */
export function createMutationQueueLink(): ApolloLink {
  let last: Promise<unknown> = Promise.resolve();
  const responses = new Subject<void>();
  // Each response restarts the timeout: a mutation that waits in the queue has not failed.
  const silence = responses.pipe(
    startWith(undefined),
    switchMap(() => failAfterTimeout),
  );
  return new ApolloLink((operation, forward) => {
    if (operation.getContext().silent) return forward(operation);
    const queued = defer(() => {
      const previous = last;
      let end!: () => void;
      last = Promise.all([previous, new Promise<void>((resolve) => (end = resolve))]);
      return from(previous).pipe(
        switchMap(() => {
          const stopTimer = afterTimeInFront(RESPONSE_TIMEOUT, end);
          return forward(operation).pipe(finalize(stopTimer));
        }),
        finalize(() => end()),
      );
    });
    return (supportsIdempotency() ? race(queued, silence) : queued).pipe(
      tap({ next: () => responses.next() }),
      // Before the caller gets the response: queries that it sends then are not stale.
      tap({ next: markResponsesStale, error: markResponsesStale }),
    );
  });
}

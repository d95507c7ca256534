import { ApolloLink } from '@apollo/client';
import { map, type Observable, of, switchMap, tap, throwError } from 'rxjs';

import { atNextTry } from '../platform/backend/nextTry';
import { mayBeMade, subjectOf } from './changes';

declare module '@apollo/client' {
  interface DefaultContext {
    /** Called when a change with a `key` that has failed for want of an answer turns out to have been made. */
    onLateAnswer?: () => void;
  }
}

/** What was sent before about the same had arrived after all, and the user has just been told so. This was not sent. */
export class EarlierArrived extends Error {
  override readonly name = 'EarlierArrived';
}

interface Unheard {
  key: string;
  /** Answers whether it was made, and fails while that can't be told. */
  ask(): Observable<boolean>;
}

/**
 * A text whose answers were all lost is back in its field, and may be out all the same. So the app asks after it as soon as
 * the server can be reached, and at the latest before another text about the same: that may be the first, changed.
 */
export function createLateAnswersLink(): ApolloLink {
  const unheard = new Map<string, Unheard>();
  return new ApolloLink((operation, forward) => {
    const { key, onLateAnswer } = operation.getContext();
    if (key === undefined || !onLateAnswer) return forward(operation);
    const subject = subjectOf(operation);
    const earlier = unheard.get(subject);

    const current: Unheard = {
      key,
      ask() {
        operation.setContext({ extensions: { onlyIfMade: true } });
        return forward(operation).pipe(
          map(({ errors }) => !errors),
          tap((made) => {
            if (unheard.get(subject) !== current) return;
            unheard.delete(subject);
            if (made) onLateAnswer();
          }),
        );
      },
    };
    const askWhenBack = (triesMade: number) =>
      atNextTry(triesMade, () => {
        if (unheard.get(subject) !== current) return;
        current.ask().subscribe({ error: (failure) => mayBeMade(failure) && askWhenBack(triesMade + 1) });
      });

    return (earlier && earlier.key !== key ? earlier.ask() : of(false)).pipe(
      switchMap((arrived) => (arrived ? throwError(() => new EarlierArrived()) : forward(operation))),
      tap({
        next: () => unheard.delete(subject),
        error(failure) {
          if (failure instanceof EarlierArrived || !mayBeMade(failure)) return;
          unheard.set(subject, current);
          askWhenBack(0);
        },
      }),
    );
  });
}

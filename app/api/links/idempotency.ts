import { ApolloLink, ServerError } from '@apollo/client';
import { defer, Observable, retry, tap, throwError, timeout } from 'rxjs';

import type { MutationExtensions, ResponseExtensions } from '../../platform/backend/protocol';
import { MAX_RETRIES, scheduleRetry } from '../../platform/backend/retry';
import { UserChangedError } from '../../platform/backend/session';
import { newUuid } from '../../platform/device/uuid';

/** What a mutation's `context` can tell of the change. */
interface ChangeContext {
  /** Made when the user began. Needed where a further try differs: each upload has a new address. */
  key?: string;
  /** What it is about, where the ids in its variables don't tell. */
  subject?: string;
  /**
   * What the user wants of the thing that the ids name, where the other variables don't tell it: a toggle's are the same
   * for both ways, and a picture that is drawn anew has another address.
   */
  intent?: boolean | string;
  /** Nothing on screen hangs on it, so it waits for nothing, and nothing waits for it. */
  silent?: boolean;
  /** What goes along beside the document. */
  extensions?: Omit<MutationExtensions, 'idempotencyKey'>;
}

declare module '@apollo/client' {
  interface DefaultContext extends ChangeContext {}
}

const TRY_TIME_LIMIT = 8000;

export const isFinalBelow = (status: number) => (failure: unknown) =>
  failure instanceof UserChangedError || (ServerError.is(failure) && failure.statusCode < status);

/** The server has had the request. While it is away, the gateway before it answers with one of the statuses from 502 on. */
const isAnswer = isFinalBelow(502);

let isSupported = false;

/**
 * A server that doesn't know a change sent again would make it twice. So with such a one each is sent once, and has as
 * long as it takes: told of a failure, the user would press again.
 */
export const supportsIdempotency = () => isSupported;

export const detectIdempotency = ({ extensions }: { extensions?: ResponseExtensions }): void => {
  isSupported ||= !!extensions?.supportsIdempotency;
};

/** Two opposites, such as block and unblock, are about the same. A card or a design has a namesake in each season. */
function subjectOf({ operationName = '', variables }: ApolloLink.Operation): string {
  const ids = Object.entries(variables).filter(([name]) => /(ids?|season)$/i.test(name));
  return JSON.stringify([operationName.replace(/^UN/, ''), ids]);
}

/**
 * Gives each change a key, by which the server makes it once. So a lost answer is asked for again, and when that fails
 * too and the user presses once more, his second press goes by the key of the first.
 */
export function createIdempotencyLink(): ApolloLink {
  const unanswered = new Map<string, { intent: string; key: string }>();
  return new ApolloLink((operation, forward) => {
    const { operationName, variables } = operation;
    const { key, subject, intent: told, extensions } = operation.getContext();
    // The newest intent for one thing counts: who wants the first again after another wants it done anew.
    const thing = key ?? subject ?? subjectOf(operation);
    const intent = JSON.stringify([
      operationName,
      told ?? { ...variables, ...extensions, created: '', updated: '' },
    ]);
    const earlier = unanswered.get(thing);
    const current = { intent, key: key ?? (earlier?.intent === intent ? earlier.key : newUuid()) };
    unanswered.set(thing, current);
    operation.extensions = { ...operation.extensions, ...extensions, idempotencyKey: current.key };
    operation.setContext({ isRepeated: earlier?.key === current.key });

    const gotNoAnswer = (failure: unknown) => isSupported && !isAnswer(failure);
    return defer(() =>
      isSupported ? forward(operation).pipe(timeout({ first: TRY_TIME_LIMIT })) : forward(operation),
    ).pipe(
      retry({
        count: MAX_RETRIES,
        delay: (failure, attempt) =>
          gotNoAnswer(failure) ? nextTry(attempt - 1) : throwError(() => failure),
      }),
      tap(({ errors }) => errors || unanswered.delete(thing)),
    );
  });
}

const nextTry = (attempt: number) =>
  new Observable<void>((observer) => scheduleRetry(attempt, () => observer.next()));

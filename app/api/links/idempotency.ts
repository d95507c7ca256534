import { ApolloLink, ServerError } from '@apollo/client';
import { defer, Observable, retry, tap, throwError, timeout } from 'rxjs';

import type { MutationExtensions, ResponseExtensions } from '../../platform/backend/protocol';
import { MAX_RETRIES, scheduleRetry } from '../../platform/backend/retry';
import { UserChangedError } from '../../platform/backend/signIn/session';
import { newUuid } from '../../platform/device/uuid';

/** What a mutation can say in its `context`. */
interface MutationContext {
  /** A key made when the user began. Needed if each attempt has other variables, such as upload URLs. */
  key?: string;
  /** What the mutation changes, where the ids in its variables don't tell. */
  subject?: string;
  /**
   * The state that the user wants, where the variables don't tell: a toggle's are the same for on and off,
   * and a picture gets another URL each time it is drawn.
   */
  intent?: boolean | string;
  /** For background requests. They skip the queue of mutations, and their failure refetches nothing. */
  silent?: boolean;
  /** Sent beside the document. */
  extensions?: Omit<MutationExtensions, 'idempotencyKey'>;
}

declare module '@apollo/client' {
  interface DefaultContext extends MutationContext {}
}

const ATTEMPT_TIMEOUT = 8000;

/** Returns a check for failures that a retry would only repeat: a lower status, or another user. */
export const isFinalBelow = (status: number) => (failure: unknown) =>
  failure instanceof UserChangedError || (ServerError.is(failure) && failure.statusCode < status);

/** From 502 on, the status comes from a gateway that can't reach the server. */
const isServerResponse = isFinalBelow(502);

let isSupported = false;

/**
 * Whether the server recognizes a repeated mutation by its key. Any other server would run it twice. So it
 * gets each mutation once and without a timeout: after an error message, the user would press again.
 */
export const supportsIdempotency = () => isSupported;

export const detectIdempotency = ({ extensions }: { extensions?: ResponseExtensions }): void => {
  isSupported ||= !!extensions?.supportsIdempotency;
};

/**
 * Opposites such as BLOCK_USER and UNBLOCK_USER have the same subject. The season belongs to it because a
 * card has the same id in each season.
 */
function subjectOf({ operationName = '', variables }: ApolloLink.Operation): string {
  const ids = Object.entries(variables).filter(([name]) => /(ids?|season)$/i.test(name));
  return JSON.stringify([operationName.replace(/^UN/, ''), ids]);
}

/**
 * Retry with idempotency keys: the server runs a mutation once per key, so one without a response can be sent
 * again. If all attempts fail and the user presses the button again, the mutation keeps its key.
 */
export function createIdempotencyLink(): ApolloLink {
  /** The latest mutation per subject. Like, unlike, like: the third is new, not a retry of the first. */
  const unanswered = new Map<string, { intent: string; key: string }>();
  return new ApolloLink((operation, forward) => {
    const { operationName, variables } = operation;
    const { extensions, ...context } = operation.getContext();
    const subject = context.key ?? context.subject ?? subjectOf(operation);
    const intent = JSON.stringify([
      operationName,
      context.intent ?? { ...variables, ...extensions, created: '', updated: '' },
    ]);
    const earlier = unanswered.get(subject);
    const key = context.key ?? (earlier?.intent === intent ? earlier.key : newUuid());
    unanswered.set(subject, { intent, key });
    operation.extensions = { ...operation.extensions, ...extensions, idempotencyKey: key };
    operation.setContext({ isRepeated: earlier?.key === key });

    const canRetry = (failure: unknown) => isSupported && !isServerResponse(failure);
    return defer(() =>
      isSupported ? forward(operation).pipe(timeout({ first: ATTEMPT_TIMEOUT })) : forward(operation),
    ).pipe(
      retry({
        count: MAX_RETRIES,
        delay: (failure, attempt) =>
          canRetry(failure) ? nextAttempt(attempt - 1) : throwError(() => failure),
      }),
      tap(({ errors }) => errors || unanswered.delete(subject)),
    );
  });
}

const nextAttempt = (attempt: number) =>
  new Observable<void>((observer) => scheduleRetry(attempt, () => observer.next()));

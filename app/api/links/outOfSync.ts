import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { tap } from 'rxjs';

import { isFinalBelow } from './idempotency';

/** The server would say the same again. */
const isRefusal = isFinalBelow(500);

/**
 * Tells `onOutOfSync` of each request after which the screen may differ from the server: a question or a change got no
 * answer, or a change was refused, because what the user pressed has changed elsewhere, or it was answered as it was at
 * an earlier press.
 */
export const createOutOfSyncLink = (onOutOfSync: () => void) =>
  new ApolloLink((operation, forward) => {
    if (operation.getContext().silent) return forward(operation);
    const isChange = operation.operationType === OperationTypeNode.MUTATION;
    return forward(operation).pipe(
      tap({
        next: ({ errors }) => isChange && (errors || operation.getContext().isRepeated) && onOutOfSync(),
        error: (failure) => isRefusal(failure) || onOutOfSync(),
      }),
    );
  });

import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { tap } from 'rxjs';

import { isFinalBelow } from './idempotency';

/** A refetch would fail in the same way. */
const isRefusal = isFinalBelow(500);

/**
 * Calls `onOutOfSync` when the screen may differ from the server:
 * - A query or a mutation got no response.
 * - A mutation was refused: what the user pressed has changed elsewhere.
 * - A repeated mutation got its stored response, which may be old.
 */
export const createOutOfSyncLink = (onOutOfSync: () => void) =>
  new ApolloLink((operation, forward) => {
    if (operation.getContext().silent) return forward(operation);
    const isMutation = operation.operationType === OperationTypeNode.MUTATION;
    return forward(operation).pipe(
      tap({
        next: ({ errors }) => isMutation && (errors || operation.getContext().isRepeated) && onOutOfSync(),
        error: (failure) => isRefusal(failure) || onOutOfSync(),
      }),
    );
  });

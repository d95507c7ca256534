import { ApolloLink } from '@apollo/client';
import { of, switchMap } from 'rxjs';

/** The new state: the response itself, or one of its fields. */
function stateIn(data: ApolloLink.Result['data']): unknown {
  const [response] = Object.values(data ?? {});
  return response?.following ?? response?.like ?? response;
}

/**
 * The server can only toggle a like or a follow. If an earlier request was lost, or another device was
 * faster, the response is the opposite of the user's `intent`. Then this link toggles once more.
 */
export const createToggleLink = () =>
  new ApolloLink((operation, forward) => {
    const { operationName = '' } = operation;
    if (!/^(LIKE|FOLLOW)/.test(operationName)) return forward(operation);
    const { intent } = operation.getContext();
    if (typeof intent !== 'boolean')
      throw new Error(
        `${operationName} is a toggle: pass "context: { intent }", true for on and false for off.`,
      );
    return forward(operation).pipe(
      switchMap((response) => (stateIn(response.data) === !intent ? forward(operation) : of(response))),
    );
  });

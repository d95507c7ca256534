import { ApolloLink } from '@apollo/client';
import { of, switchMap } from 'rxjs';

/** The new state that a toggle's answer tells: the answer itself, or one of its fields. */
function stateIn(data: ApolloLink.Result['data']): unknown {
  const [answer] = Object.values(data ?? {});
  return answer?.following ?? answer?.like ?? answer;
}

/**
 * The server only toggles a like or a follow. If the first of two presses has not got through, or another device was
 * faster, the answer is the opposite of the user's `intent`: then this link toggles once more.
 */
export const createToggleLink = () =>
  new ApolloLink((operation, forward) => {
    const { operationName = '' } = operation;
    if (!/^(LIKE|FOLLOW)/.test(operationName)) return forward(operation);
    const { intent } = operation.getContext();
    if (typeof intent !== 'boolean')
      throw new Error(`${operationName} turns something on and off: tell which in "context: { intent }".`);
    return forward(operation).pipe(
      switchMap((answer) => (stateIn(answer.data) === !intent ? forward(operation) : of(answer))),
    );
  });

/*
 * Adds the caller's token and version to each request and passes each response to
 * `detectIdempotency`.
 */
import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { detectIdempotency } from './idempotency';

export interface Caller {
  token?: string;
  version: string;
}

export const createHeadersLink = (caller: () => Caller) =>
  new ApolloLink((operation, forward) => {
    // Must already be in the context, where `createAuthorLink` puts it, or this call throws.
    operation.getContext().checkAuthor();
    const { token = '', version } = caller();
    operation.setContext({
      headers: { authorization: `Bearer ${token}`, koviraVersion: version },
      http: { preserveHeaderCase: true },
    });
    return forward(operation).pipe(tap(detectIdempotency));
  });

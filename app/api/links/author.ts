import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { onlyAsThisUser } from '../../platform/backend/signIn/session';

/**
 * Fails a request whose user has signed out. Its response would be shown to the next user and would change
 * their cache. `createHeadersLink` calls `checkAuthor` before each attempt.
 */
export const createAuthorLink = () =>
  new ApolloLink((operation, forward) => {
    const checkAuthor = onlyAsThisUser();
    operation.setContext({ checkAuthor });
    return forward(operation).pipe(tap(checkAuthor));
  });

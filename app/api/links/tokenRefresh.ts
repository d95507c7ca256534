import { ApolloLink, ServerError } from '@apollo/client';
import { catchError, from, switchMap, throwError } from 'rxjs';

import { BAD_TOKEN_STATUS } from '../../platform/backend/protocol';

/** Refreshes an expired token and sends the request once more. */
export const createRefreshLink = (refreshToken: () => Promise<unknown>) =>
  new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      catchError((error: unknown) =>
        ServerError.is(error) && error.statusCode === BAD_TOKEN_STATUS
          ? from(refreshToken()).pipe(switchMap(() => forward(operation)))
          : throwError(() => error),
      ),
    ),
  );

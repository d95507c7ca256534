import { execute } from '@apollo/client';
import { firstValueFrom } from 'rxjs';

import { ApiClient } from '../api/ApiClient';
import { gql } from '../api/gql';
import { refetchWhenOnline } from '../api/refetchActive';
import type { QueryExtensions, ResponseExtensions } from '../platform/backend/protocol';
import { scheduleRetry } from '../platform/backend/retry';
import { onlyAsThisUser, UserChangedError } from '../platform/backend/signIn/session';

/** Any server can respond to this query. The id is in its `extensions`, which only the local server reads. */
const FIND_ACCEPTED = gql`
  query FIND_ACCEPTED {
    __typename
  }
`;

/**
 * Returns the idempotency key of the submission that the server has accepted, if any. For submissions whose
 * response was lost. Retries until the server responds.
 */
export async function findAcceptedKey(id: string): Promise<string | undefined> {
  const client = ApiClient.getInstance();
  const checkAuthor = onlyAsThisUser();
  const extensions = { findAccepted: id } satisfies QueryExtensions;
  for (let attempt = 0; ; attempt++) {
    try {
      checkAuthor();
      const request = { query: FIND_ACCEPTED, extensions, context: { silent: true } };
      const response = await firstValueFrom(execute(client.link, request, { client }));
      const { acceptedKey }: ResponseExtensions = response.extensions ?? {};
      if (acceptedKey) refetchWhenOnline(client);
      return acceptedKey;
    } catch (failure) {
      if (failure instanceof UserChangedError) return undefined;
      await new Promise<void>((resolve) => void scheduleRetry(attempt, resolve));
    }
  }
}

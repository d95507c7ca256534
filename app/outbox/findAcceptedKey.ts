import { execute } from '@apollo/client';
import { firstValueFrom } from 'rxjs';

import { ApiClient } from '../api/ApiClient';
import { gql } from '../api/gql';
import { refetchWhenOnline } from '../api/refetchActive';
import type { QueryExtensions, ResponseExtensions } from '../platform/backend/protocol';
import { scheduleRetry } from '../platform/backend/retry';
import { onlyAsThisUser, UserChangedError } from '../platform/backend/session';

/** Every server answers it. What the local one is asked goes beside it. */
const FIND_ACCEPTED = gql`
  query FIND_ACCEPTED {
    __typename
  }
`;

/**
 * Asks, until the server can be reached, which submission of a thing it has made: the answer to that submission was lost. Answers its
 * key, or nothing if none was made.
 */
export async function findAcceptedKey(id: string): Promise<string | undefined> {
  const client = ApiClient.getInstance();
  const checkAuthor = onlyAsThisUser();
  const extensions = { findAccepted: id } satisfies QueryExtensions;
  for (let attempt = 0; ; attempt++) {
    try {
      checkAuthor();
      const question = { query: FIND_ACCEPTED, extensions, context: { silent: true } };
      const answer = await firstValueFrom(execute(client.link, question, { client }));
      const { acceptedKey }: ResponseExtensions = answer.extensions ?? {};
      if (acceptedKey) refetchWhenOnline(client);
      return acceptedKey;
    } catch (failure) {
      if (failure instanceof UserChangedError) return undefined;
      await new Promise<void>((resolve) => void scheduleRetry(attempt, resolve));
    }
  }
}

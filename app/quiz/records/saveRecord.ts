import { type ApolloClient, CombinedGraphQLErrors } from '@apollo/client';

import { updateCachedQuery } from '../../api/cacheUpdates';
import { ADD_QUIZ_RECORD } from '../../api/documents/quiz';
import { logCatch } from '../../core/errors/logError';
import { hasTexts, StoredValue } from '../../core/storage';
import { RecordViewMode } from '../../game/enums';
import { sessionUserId } from '../../platform/backend/signIn/session';
import { newUuid } from '../../platform/device/uuid';
import { recordsRequest } from './recordsRequest';

/** The last game's score until the server responds. Retries with its idempotency key add only one record. */
export const unsavedScore = new StoredValue(
  'unsavedQuizScore',
  () => ({ owner: '', score: 0, key: '' }),
  hasTexts('owner', 'key'),
);

async function send(client: ApolloClient, score: number) {
  const unsaved = unsavedScore.get();
  const key = (unsaved.score === score && unsaved.key) || newUuid();
  unsavedScore.set({ owner: sessionUserId() ?? '', score, key });
  try {
    const { data } = await client.mutate({
      mutation: ADD_QUIZ_RECORD,
      variables: { score },
      context: { key },
    });
    unsavedScore.set(unsavedScore.fallback());
    return data?.record;
  } catch (failure) {
    if (CombinedGraphQLErrors.is(failure)) unsavedScore.set(unsavedScore.fallback());
    throw failure;
  }
}

/** Rejects unless the server has stored the score. */
export async function saveRecord(client: ApolloClient, score: number): Promise<void> {
  const record = await send(client, score);
  if (!record) throw new Error('The quiz record was refused');

  updateCachedQuery(client.cache, recordsRequest(RecordViewMode.Personal), (page) => ({
    quizRecords: [record, ...page.quizRecords.filter(({ id }) => id !== record.id)].sort(
      (a, b) => b.score - a.score,
    ),
  }));
  // The standings appear after the game, and only the server knows the rank of the new record.
  client
    .refetchQueries({
      include: 'active',
      onQueryUpdated: ({ queryName = '' }) => /^(ALL|MONTHLY|WEEKLY|DAILY)_QUIZ_RECORDS$/.test(queryName),
    })
    .catch(logCatch('Unable to refresh quiz standings'));
}

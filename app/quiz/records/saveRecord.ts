import type { ApolloClient } from '@apollo/client';

import { updateCachedQuery } from '../../api/cacheUpdates';
import { ADD_QUIZ_RECORD } from '../../api/documents/quiz';
import { logCatch } from '../../core/errors/logError';
import { RecordViewMode } from '../../game/enums';
import { recordsRequest } from './recordsRequest';

/** Rejects unless the server has kept the score. */
export async function saveRecord(client: ApolloClient, score: number): Promise<void> {
  const record = (await client.mutate({ mutation: ADD_QUIZ_RECORD, variables: { score } })).data?.record;
  if (!record) throw new Error('The quiz record was refused');

  updateCachedQuery(client.cache, recordsRequest(RecordViewMode.Personal), (page) => ({
    quizRecords: [record, ...page.quizRecords.filter(({ id }) => id !== record.id)].sort(
      (a, b) => b.score - a.score,
    ),
  }));
  // The game ends on the standings, and only the server knows the record's place among the others.
  client
    .refetchQueries({
      include: 'active',
      onQueryUpdated: ({ queryName = '' }) => /^(ALL|MONTHLY|WEEKLY|DAILY)_QUIZ_RECORDS$/.test(queryName),
    })
    .catch(logCatch('Unable to refresh quiz standings'));
}

import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { defer, firstValueFrom, merge, switchMap, timer } from 'rxjs';

import { withRetry } from '../../platform/backend/retry';
import type { ShownSquad, SquadDraft } from './SquadDraft';

export type SquadQuery<Squad> = TypedDocumentNode<{ squad: Squad[] }, { id: string }>;

/**
 * Short, because a save waits for the refetch. After this time a failure isn't retried any more, and a query
 * without a response is sent once more.
 */
const RETRY_FOR_MS = 3000;

/**
 * Refetches the squad and rebases the user's edits onto it. Saving replaces the whole squad and would
 * otherwise undo changes from another device.
 */
export async function refetchSquad<Squad extends ShownSquad>(
  client: ApolloClient,
  query: SquadQuery<Squad>,
  draft: SquadDraft<Squad>,
): Promise<void> {
  const { id } = draft;
  if (id === undefined) return;
  const request = defer(() =>
    client.query({
      query,
      variables: { id },
      fetchPolicy: 'network-only',
      // The screen's own query may be waiting on a connection that is dead by now.
      context: { queryDeduplication: false },
    }),
  );
  const requestAgain = timer(RETRY_FOR_MS).pipe(switchMap(() => request));
  const { data } = await withRetry(RETRY_FOR_MS, () => firstValueFrom(merge(request, requestAgain)));
  const stored = data?.squad[0];
  if (stored) draft.receive(stored);
}

import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { defer, firstValueFrom, merge, switchMap, timer } from 'rxjs';

import { withRetry } from '../../platform/backend/retry';
import type { ShownSquad, SquadDraft } from './SquadDraft';

export type SquadQuery<Squad> = TypedDocumentNode<{ squad: Squad[] }, { id: string }>;

/** Milliseconds after which a failure is the last, and a silent question is asked once more: a save waits for it. */
const RETRY_FOR_MS = 3000;

/** Puts what is stored now under the edits. A save replaces the whole squad, which may have changed on another device. */
export async function catchUp<Squad extends ShownSquad>(
  client: ApolloClient,
  query: SquadQuery<Squad>,
  draft: SquadDraft<Squad>,
): Promise<void> {
  const { id } = draft;
  if (id === undefined) return;
  const ask = defer(() =>
    client.query({
      query,
      variables: { id },
      fetchPolicy: 'network-only',
      // The screen's own question may hang on a line that has died since.
      context: { queryDeduplication: false },
    }),
  );
  const askOnceMore = timer(RETRY_FOR_MS).pipe(switchMap(() => ask));
  const { data } = await withRetry(RETRY_FOR_MS, () => firstValueFrom(merge(ask, askOnceMore)));
  const stored = data?.squad[0];
  if (stored) draft.receive(stored);
}

import type { ApolloClient, TypedDocumentNode } from '@apollo/client';

import { askAgain } from '../../platform/backend/nextTry';
import type { ShownSquad, SquadDraft } from './SquadDraft';

export type SquadQuery<Squad> = TypedDocumentNode<{ squad: Squad[] }, { id: string }>;

/** Milliseconds: a save waits for it. */
const PATIENCE = 3000;

/** Puts what is stored now under the edits. A save replaces the whole squad, which may have changed on another device. */
export async function catchUp<Squad extends ShownSquad>(
  client: ApolloClient,
  query: SquadQuery<Squad>,
  draft: SquadDraft<Squad>,
): Promise<void> {
  const { id } = draft;
  if (id === undefined) return;
  const ask = () => client.query({ query, variables: { id }, fetchPolicy: 'network-only' });
  const { data } = await askAgain(PATIENCE, ask);
  const stored = data?.squad[0];
  if (stored) draft.receive(stored);
}

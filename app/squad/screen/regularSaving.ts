// Each of these tells the user how it ended, and never rejects.
import type { ApolloClient } from '@apollo/client';

import {
  makeCopySquadMutationOptions,
  makeCreateSquadMutationOptions,
  makeDeleteSquadMutationOptions,
  makeEditSquadMutationOptions,
} from '../model/squadMutations';
import { countCreatedSquad, showCompleted, showEmptySquadError, showSquadError } from './saveMessages';
import type { SquadDraft } from './SquadDraft';

/** Creates the squad, or stores its changes. */
export async function saveSquad(client: ApolloClient, draft: SquadDraft, name?: string): Promise<void> {
  const { id } = draft;
  const squad = draft.toSave(name);
  if (squad.cards.length === 0) return showEmptySquadError();
  try {
    await draft.store(async () =>
      id
        ? (await client.mutate(makeEditSquadMutationOptions(id, squad))).data!.editSquad
        : (await client.mutate(makeCreateSquadMutationOptions(squad))).data!.createSquad,
    );
  } catch (failure) {
    return showSquadError(id ? 'Edit' : 'Save', failure);
  }
  showCompleted();
  if (!id) countCreatedSquad('CreateSquad');
}

/** Afterwards the draft is the copy. Without a name it keeps the one that the server gives it. */
export async function copySquad(client: ApolloClient, draft: SquadDraft, name?: string): Promise<void> {
  const options = makeCopySquadMutationOptions(draft.squad.id, draft.cards);
  try {
    await draft.store(async () => (await client.mutate(options)).data!.copySquad);
  } catch (failure) {
    return showSquadError('Copy', failure);
  }
  // The copy's request carries no name.
  if (name === undefined || draft.cards.length === 0) showCompleted();
  else await saveSquad(client, draft, name);
}

export async function deleteSquad(client: ApolloClient, draft: SquadDraft, onDeleted: () => void) {
  try {
    await client.mutate(makeDeleteSquadMutationOptions(draft.squad.id));
  } catch (failure) {
    return showSquadError('Delete', failure);
  }
  draft.reset();
  onDeleted();
}

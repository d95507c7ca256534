// Each of these functions shows the user the outcome and never rejects.
import type { ApolloClient } from '@apollo/client';

import { SQUADS_DETAILS_QUERY } from '../../api/documents/squads';
import {
  isStoredAs,
  makeCopySquadMutationOptions,
  makeCreateSquadMutationOptions,
  makeDeleteSquadMutationOptions,
  makeEditSquadMutationOptions,
  type SquadToSave,
} from '../model/squadMutations';
import { refetchSquad } from './refetchSquad';
import { countCreatedSquad, showCompleted, showEmptySquadError, showSquadError } from './saveMessages';
import type { SquadDraft } from './SquadDraft';

const edit = async (client: ApolloClient, id: string, squad: SquadToSave) =>
  (await client.mutate(makeEditSquadMutationOptions(id, squad))).data!.editSquad;

/** Creates the squad, or saves its changes. */
export async function saveSquad(client: ApolloClient, draft: SquadDraft, name?: string): Promise<void> {
  const { id } = draft;
  if (draft.cards.length === 0) return showEmptySquadError();
  try {
    await refetchSquad(client, SQUADS_DETAILS_QUERY, draft);
    await draft.store(async (squad) => {
      if (id) return edit(client, id, squad);
      const { createSquad } = (await client.mutate(makeCreateSquadMutationOptions(squad))).data!;
      return isStoredAs(createSquad, squad) ? createSquad : edit(client, createSquad.id, squad);
    }, name);
  } catch (failure) {
    return showSquadError(id ? 'Edit' : 'Save', failure);
  }
  showCompleted();
  if (!id) countCreatedSquad('CreateSquad');
}

/** Copies the squad and continues with the copy. Without `name`, the server names the copy. */
export async function copySquad(client: ApolloClient, draft: SquadDraft, name?: string): Promise<void> {
  try {
    await draft.store(async (squad) => {
      const { copySquad } = (await client.mutate(makeCopySquadMutationOptions(draft.squad.id, squad))).data!;
      // `COPY_SQUAD` takes no name.
      return name === undefined || squad.cards.length === 0 ? copySquad : edit(client, copySquad.id, squad);
    }, name);
  } catch (failure) {
    return showSquadError('Copy', failure);
  }
  showCompleted();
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

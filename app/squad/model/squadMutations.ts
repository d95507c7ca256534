// The options that `client.mutate` takes for each squad mutation: its variables and its cache update.
import type { ApolloClient } from '@apollo/client';

import { CREATE_FANTASY_SQUAD, EDIT_FANTASY_SQUAD } from '../../api/documents/fantasySquads';
import { COPY_SQUAD, CREATE_SQUAD, DELETE_SQUAD, EDIT_SQUAD } from '../../api/documents/squads';
import type { SquadDetails } from '../../api/generated/squadFragments';
import { calcTeamChemistry, calcTeamPrice, calcTeamRating, lineUpKey } from '../../game/tables';
import { addFantasySquadToList, addSquadToList, removeSquadFromList } from './cachedSquadLists';
import { cardsInput, fantasyCardsInput } from './cardInputs';
import type { LineUp } from './EditedSquad';
import { isSameLineUp } from './rebaseLineUp';
import type { SquadCard } from './squadCard';

/** The whole squad, with all cards and their chemistry, because a save replaces the stored squad. */
export interface SquadToSave extends LineUp {
  /** Idempotency key of the creation or copy. Retries reuse it, so that they don't create a second squad. */
  key?: string;
  name: string;
  newChemistry: boolean;
}

export interface FantasySquadToSave extends SquadToSave {
  platform: string;
  coinsLeft: number;
}

/**
 * Returns whether the server has stored this version. If a response was lost, a retry returns what the
 * earlier attempt stored.
 */
export const isStoredAs = (response: SquadDetails, squad: SquadToSave) =>
  response.name === squad.name && isSameLineUp(response, squad);

const typed = <Data, Variables extends object>(options: ApolloClient.MutateOptions<Data, Variables>) =>
  options;

const lineUpInput = (squad: SquadToSave) => ({
  name: squad.name,
  formation: squad.formation,
  chemistry: calcTeamChemistry(squad.cards, squad.newChemistry),
  rating: calcTeamRating(squad.cards),
  managerNation: squad.managerNation,
  managerLeague: squad.managerLeague,
  updated: new Date().toISOString(),
});

const regularInput = (squad: SquadToSave) => ({ ...lineUpInput(squad), cards: cardsInput(squad.cards) });

const fantasyInput = (squad: FantasySquadToSave) => ({
  ...lineUpInput(squad),
  cards: fantasyCardsInput(squad.cards, squad.platform),
  coinsLeft: squad.coinsLeft,
  currentPrice: calcTeamPrice(squad.cards, squad.platform),
});

export const makeCreateSquadMutationOptions = (squad: SquadToSave) =>
  typed({
    mutation: CREATE_SQUAD,
    variables: { ...regularInput(squad), newChemistry: squad.newChemistry },
    context: { key: squad.key },
    update: (cache, { data }) => addSquadToList(cache, data?.createSquad),
  });

export const makeEditSquadMutationOptions = (squadId: string, squad: SquadToSave) =>
  typed({
    mutation: EDIT_SQUAD,
    variables: { ...regularInput(squad), squadId },
    update: (cache, { data }) => addSquadToList(cache, data?.editSquad),
  });

export const makeCopySquadMutationOptions = (
  squadId: string,
  { cards, key }: Pick<SquadToSave, 'cards' | 'key'>,
) =>
  typed({
    mutation: COPY_SQUAD,
    variables: { squadId, cards: cardsInput(cards) },
    context: { key },
    update: (cache, { data }) => addSquadToList(cache, data?.copySquad),
  });

export const makeDeleteSquadMutationOptions = (squadId: string) =>
  typed({
    mutation: DELETE_SQUAD,
    variables: { squadId },
    update: (cache, { data }) => removeSquadFromList(cache, data?.deleteSquad),
  });

export const makeCreateFantasySquadMutationOptions = (squad: FantasySquadToSave, boostsLeft: number) =>
  typed({
    mutation: CREATE_FANTASY_SQUAD,
    variables: { ...fantasyInput(squad), boostsLeft, platform: squad.platform },
    context: { key: squad.key },
    update: (cache, { data }) => addFantasySquadToList(cache, data?.createSquad),
  });

export const makeEditFantasySquadMutationOptions = (
  /** The squad as the server returned it, on which the edits are based. */
  stored: { id: string; cards: readonly SquadCard[] },
  { boostIds = [], ...squad }: FantasySquadToSave,
) =>
  typed({
    mutation: EDIT_FANTASY_SQUAD,
    variables: { ...fantasyInput(squad), squadId: stored.id, boostsUsed: boostIds.length },
    context: { extensions: { boostIds, basedOn: lineUpKey(stored.cards) } },
    update: (cache, { data }) => addFantasySquadToList(cache, data?.editSquad),
  });

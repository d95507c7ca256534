/*
 * Saves a fantasy draft in a fixed order: refetch the stored squad, check the budget, let the user
 * review the trades, check again at fresh prices, then store. Each step can end the save with a
 * message, and nothing is sent before the second budget check has passed. The draft carries the
 * state between the steps, since the refetch and the fresh prices both go into it and the coin
 * totals come out of it.
 */
import type { ApolloClient } from '@apollo/client';

import { FANTASY_SQUADS_DETAILS_QUERY } from '../../api/documents/fantasySquads';
import type { FantasySquadDetails } from '../../api/generated/squadFragments';
import { showError, showInfo } from '../../core/errors/flashMessages';
import { codeOf } from '../../core/errors/reasonOf';
import { calcTeamChemistry } from '../../game/tables';
import { tr } from '../../i18n/tr';
import {
  isStoredAs,
  makeCreateFantasySquadMutationOptions,
  makeEditFantasySquadMutationOptions,
} from '../model/squadMutations';
import { refetchSquad } from '../screen/refetchSquad';
import {
  countCreatedSquad,
  showCompleted,
  showEmptySquadError,
  showSquadError,
} from '../screen/saveMessages';
import type { FreshPrice, SquadDraft } from '../screen/SquadDraft';
import { fantasySettings } from './fantasySettings';

export type FantasyDraft = SquadDraft<FantasySquadDetails>;

interface Steps {
  /** Shows the trades. Resolves to their current prices, or to undefined if the user doesn't confirm. */
  review(): Promise<readonly FreshPrice[] | undefined>;
  onCreated(): void;
}

/** Checks the budget, has the user review the trades and saves. Shows the outcome and never rejects. */
export async function saveFantasySquad(
  client: ApolloClient,
  draft: FantasyDraft,
  { review, onCreated }: Steps,
  name?: string,
): Promise<void> {
  // Read once, so that the choice between creating and editing can't change while the draft is
  // being stored.
  const { id } = draft;
  const action = id ? 'Edit' : 'Save';
  try {
    await refetchSquad(client, FANTASY_SQUADS_DETAILS_QUERY, draft);
  } catch (failure) {
    return showSquadError(action, failure);
  }

  const settings = fantasySettings();
  const { coins, transactions } = draft.coinTotals(settings);
  if (draft.cards.length === 0) return showEmptySquadError();
  if (coins < 0) return showError(tr('error'), tr('fantasySquad.notEnoughCoins'));
  // Low chemistry only gives a notice. The save goes on.
  if (calcTeamChemistry(draft.cards, true) < settings.minFantasySquadChemistry) {
    showInfo(tr('fantasySquad.warning'), tr('fantasySquad.noMinChemistry'));
  }

  // Without transactions there is nothing to confirm, so the review is skipped and the known
  // prices stand.
  if (transactions > 0) {
    const prices = await review();
    if (!prices) return;
    draft.updatePrices(prices);
  }
  // Fresh prices can break a budget that was fine before: with 5000 coins, a purchase that rose
  // from 5000 to 5001 leaves -1.
  const coinsLeft = draft.coinTotals(settings).coins;
  if (coinsLeft < 0) return showError('Ooops', "You don't have enough coins to complete all the changes ");

  try {
    await draft.store(async (lineUp) => {
      const squad = { ...lineUp, platform: draft.platform, coinsLeft };
      // `before` is the squad the server holds at that moment: the draft's base for an edit, or
      // the squad just created.
      const edit = async (before: FantasySquadDetails) =>
        (await client.mutate(makeEditFantasySquadMutationOptions(before, squad))).data!.editSquad;
      if (id) return edit(draft.squad);
      const request = makeCreateFantasySquadMutationOptions(squad, draft.boostsLeft);
      const { createSquad } = (await client.mutate(request)).data!;
      // If the created squad differs from what was sent, a second request edits it to match.
      return isStoredAs(createSquad, squad) ? createSquad : edit(createSquad);
    }, name);
  } catch (failure) {
    // A conflict with another save gets its own message. The edits stay in the draft, and saving
    // again starts with a new refetch.
    if (codeOf(failure) !== 'SQUAD_CHANGED') return showSquadError(action, failure);
    return showError(tr('error'), tr('fantasySquad.squadChanged'));
  }
  showCompleted();
  if (id) return;
  countCreatedSquad('CreateFantasySquad');
  onCreated();
}

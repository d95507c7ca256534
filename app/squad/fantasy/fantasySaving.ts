import type { ApolloClient } from '@apollo/client';

import type { FantasySquadDetails } from '../../api/generated/squadFragments';
import { showError, showInfo } from '../../core/errors/flashMessages';
import { calcTeamChemistry } from '../../game/tables';
import { tr } from '../../i18n/tr';
import {
  makeCreateFantasySquadMutationOptions,
  makeEditFantasySquadMutationOptions,
} from '../model/squadMutations';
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
  /** Shows the trades. Answers their fresh prices, or nothing if the user left without confirming. */
  review(): Promise<readonly FreshPrice[] | undefined>;
  onCreated(): void;
}

/** Checks the budget, has the trades reviewed and stores the squad. Tells the user how it ended, and never rejects. */
export async function saveFantasySquad(
  client: ApolloClient,
  draft: FantasyDraft,
  { review, onCreated }: Steps,
  name?: string,
): Promise<void> {
  const settings = fantasySettings();
  const { coins, transactions } = draft.coinTotals(settings);
  if (draft.cards.length === 0) return showEmptySquadError();
  if (coins < 0) return showError(tr('error'), tr('fantasySquad.notEnoughCoins'));
  if (calcTeamChemistry(draft.cards, true) < settings.minFantasySquadChemistry) {
    showInfo(tr('fantasySquad.warning'), tr('fantasySquad.noMinChemistry'));
  }

  if (transactions > 0) {
    const prices = await review();
    if (!prices) return;
    draft.updatePrices(prices);
  }
  const coinsLeft = draft.coinTotals(settings).coins;
  if (coinsLeft < 0) return showError('Ooops', "You don't have enough coins to complete all the changes ");

  const { id, boostIds, boostsLeft } = draft;
  const squad = { ...draft.toSave(name), platform: draft.platform, coinsLeft };
  try {
    await draft.store(async () =>
      id
        ? (await client.mutate(makeEditFantasySquadMutationOptions(id, squad, boostIds.length))).data!
            .editSquad
        : (await client.mutate(makeCreateFantasySquadMutationOptions(squad, boostsLeft))).data!.createSquad,
    );
  } catch (failure) {
    return showSquadError(id ? 'Edit' : 'Save', failure);
  }
  showCompleted();
  if (id) return;
  countCreatedSquad('CreateFantasySquad');
  onCreated();
}

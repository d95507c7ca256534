// Each response contains the squad's id, coins and cards, so the cache updates the squad screen as well.
import type { ApolloClient } from '@apollo/client';

import { SELL_ALL, SELL_PLAYER, SEND_TO_SQUAD } from '../../api/documents/fantasyPacks';
import type { SELL_ALL_Data } from '../../api/generated/fantasyPacks';
import type { FantasyCard } from '../../api/generated/squadFragments';
import { showError, showSuccess } from '../../core/errors/flashMessages';
import { cardPrice, emptyPosition, hasPlayerIn } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { dropSecondTap } from '../../platform/taps/taps';
import { confirmAlert } from '../../ui';
import { unassignedCards } from './unassignedCards';

/**
 * The squad as the mutations return it. Optimistic responses need the same fields, so the code
 * below spreads the current squad and replaces only what changes.
 */
type Squad = SELL_ALL_Data['squad'];

export const showPackFailure = (error: unknown) =>
  showError(tr('error'), tr('fantasySquad.cantOpenPack'), error);

interface Screen {
  client: ApolloClient;
  squad: Squad;
  platform: string;
  /**
   * Used only while all cards are sold. Single sales and moves leave the list visible.
   */
  setBusy(busy: boolean): void;
  /** Called when no card is left to place or sell. */
  onEmptied(): void;
}

/** Returns the unassigned cards from packs and what the user can do with them. */
export function packActions({ client, squad, platform, setBusy, onEmptied }: Screen) {
  const squadId = squad.id;
  const reserve = unassignedCards(squad.cards);
  // Cards at 300 and 200 add up to 500, and no cards to 0.
  const priceOf = (cards: FantasyCard[]) => cards.reduce((sum, card) => sum + cardPrice(card, platform), 0);

  // Predicts the server's answer: with 1000 coins left, selling a card priced at 250 gives 1250
  // and removes the card. `includes` compares by identity, so `sold` must hold the objects from
  // `squad.cards`, not copies.
  const afterSale = (sold: FantasyCard[]) => ({
    squad: {
      ...squad,
      coinsLeft: (squad.coinsLeft ?? 0) + priceOf(sold),
      cards: squad.cards.filter((card) => !sold.includes(card)),
    },
  });

  // Judges by the server's answer whether any card is left. A failed request ends in a message,
  // and the returned promise still resolves.
  const report = (request: Promise<{ data?: { squad: Squad } }>) =>
    request.then(({ data }) => {
      showSuccess(tr('common.wellDone'));
      if (data && unassignedCards(data.squad.cards).length === 0) onEmptied();
    }, showPackFailure);

  // The mutation gets only the squad's id, so the server decides which cards it sells. `reserve`
  // merely shapes the prediction.
  function sellAll() {
    setBusy(true);
    const request = client.mutate({
      mutation: SELL_ALL,
      variables: { squadId },
      optimisticResponse: afterSale(reserve),
    });
    // Also runs after a failed request, because `report` has handled the error, so the loader
    // can't stay forever.
    void report(request).then(() => setBusy(false));
  }

  function sell(card: FantasyCard) {
    const variables = { squadId, cardId: card.id };
    // The optimistic response removes the row at once, and Apollo restores it if the request
    // fails.
    void report(client.mutate({ mutation: SELL_PLAYER, variables, optimisticResponse: afterSale([card]) }));
  }

  return {
    cards: reserve,
    quickSellPrice: priceOf(reserve),

    onQuickSell() {
      const message = tr('fantasySquad.confirmSellAll', { quickSellPrice: priceOf(reserve) });
      confirmAlert(tr('fantasySquad.quickSellAll'), tr('fantasySquad.buttonSell'), sellAll, message);
    },

    onSell(card: FantasyCard) {
      const message = tr('fantasySquad.confirmSell', { price: priceOf([card]) });
      confirmAlert(
        tr('fantasySquad.titleSell').toUpperCase(),
        tr('fantasySquad.buttonSell'),
        () => sell(card),
        message,
      );
    },

    onSendToSquad(card: FantasyCard) {
      // The row disappears, and the next one moves under the finger.
      dropSecondTap();
      // Both checks run before the request: first for a free position, then for the same player
      // already being in the squad.
      const squadPosition = emptyPosition(squad);
      if (!squadPosition) return showError(tr('error'), tr('fantasySquad.noEmptySlots'));
      if (hasPlayerIn(squad, card.player.id)) return showError('', tr('screens.squads.duplicatePlayer'));
      // Swaps in a copy with the new position, because objects from the cache must not be changed
      // in place.
      const cards = squad.cards.map((other) => (other === card ? { ...card, squadPosition } : other));
      const variables = { squadId, cardId: card.id, squadPosition };
      void report(
        client.mutate({
          mutation: SEND_TO_SQUAD,
          variables,
          optimisticResponse: { squad: { ...squad, cards } },
        }),
      );
    },
  };
}

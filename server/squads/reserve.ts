import {
  autoPosition,
  cardOwnerPredicate,
  cardPrice,
  formationByName,
  squadSlots,
} from '../../app/game/tables.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { inReserve, requireValidLineUp, storedCards, type Card } from './squadCards.ts';
import {
  creditSquad,
  findSquad,
  ownFantasySquad,
  saveSquad,
  withoutTotals,
  type FantasySquad,
} from './squads.ts';

interface CardArgs {
  squadId: string;
  cardId: string;
}

/** Changes the cards of the caller's fantasy squad. Returns the squad with its new totals. */
export function changeCards(
  context: Context,
  squadId: string,
  change: (cards: Card[], squad: FantasySquad) => Card[],
) {
  const { db, clock } = context;
  const squad = ownFantasySquad(context, squadId);
  const cards = change(storedCards(db, squadId), squad);
  requireValidLineUp(cards);
  saveSquad(db, withoutTotals(squad), cards, clock.now());
  return findSquad(db, squadId);
}

function sell(context: Context, squadId: string, choose: (cards: Card[]) => Card[]) {
  return changeCards(context, squadId, (cards, { platform }) => {
    const sold = choose(cards);
    const proceeds = sold
      .filter(cardOwnerPredicate)
      .reduce((sum, card) => sum + cardPrice(card, platform), 0);
    creditSquad(context.db, squadId, proceeds);
    return cards.filter((card) => !sold.includes(card));
  });
}

export const reserveResolvers = {
  Mutation: {
    /** A missing card is no error: it was already sold, perhaps on another device. */
    sellCard: (_, { squadId, cardId }: CardArgs, context) =>
      sell(context, squadId, (cards) => cards.filter(({ id }) => id === cardId)),

    sellAllUnassignedCards: (_, { squadId }: { squadId: string }, context) =>
      sell(context, squadId, (cards) => cards.filter(inReserve)),

    sendCardToSquad: (_, { squadId, cardId, squadPosition }: CardArgs & { squadPosition: string }, context) =>
      changeCards(context, squadId, (cards, { formation }) => {
        const card =
          cards.find(({ id }) => id === cardId) ??
          refuse('The squad does not have that card any more.', 'GONE');
        if (!inReserve(card)) return cards;
        // Without the slot's position on the card, the app's next save would charge for a change of position.
        const position = autoPosition(card, formationByName(formation), squadSlots.indexOf(squadPosition));
        return cards.with(cards.indexOf(card), { ...card, squadPosition, position });
      }),
  },
} satisfies Resolvers;

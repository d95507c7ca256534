/*
 * Turns the cards on screen into the input of a save. Both kinds of squad join the player's
 * identity from `ownInput` with the editable fields from `savedOf`; fantasy squads drop two of
 * these and add a price.
 */
import type { FantasyCardInput } from '../../api/generated/fantasySquads';
import type { CardInput } from '../../api/generated/squads';
import { isStarter, marketPrice } from '../../game/tables';
import type { SquadCard } from './squadCard';

/**
 * `Required` makes a field that is added to `CardInput` a type error in `savedOf` until it is set
 * there.
 */
type Saved = Required<Omit<CardInput, 'playerId' | 'season' | 'firstOwner'>>;

/** The fields of a card that the user can change. A save stores them, and `rebaseLineUp` compares them. */
export const savedOf = (card: SquadCard): Saved => ({
  squadPosition: card.squadPosition,
  position: card.position,
  loyalty: card.loyalty,
  wlReward: card.wlReward,
  tradable: card.tradable,
  chemistryStyle: card.chemistryStyle || 'basic',
});

const ownInput = ({ player, firstOwner }: SquadCard) => ({
  playerId: player.id,
  season: player.season,
  ...(firstOwner && { firstOwner }),
});

export const cardsInput = (cards: readonly SquadCard[]): CardInput[] =>
  cards.map((card) => ({ ...ownInput(card), ...savedOf(card) }));

/**
 * A pack's card has no price, even if one is recorded. A recorded price beats the market's, and a
 * new substitute gets none.
 */
function cardPurchasePrice(card: SquadCard, platform: string): number | undefined {
  if (card.firstOwner) return undefined;
  if (card.purchasePrice) return card.purchasePrice;
  return isStarter(card) ? marketPrice(card.player, platform) : undefined;
}

/** Omits the fields that a fantasy squad doesn't store. */
export const fantasyCardsInput = (cards: readonly SquadCard[], platform: string): FantasyCardInput[] =>
  cards.map((card) => {
    const { loyalty: _loyalty, chemistryStyle: _style, ...saved } = savedOf(card);
    return { ...ownInput(card), ...saved, purchasePrice: cardPurchasePrice(card, platform) };
  });

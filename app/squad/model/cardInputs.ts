import type { FantasyCardInput } from '../../api/generated/fantasySquads';
import type { Card } from '../../api/generated/squadFragments';
import type { CardInput } from '../../api/generated/squads';
import { isStarter, marketPrice } from '../../game/tables';

/** What a save reads of a card, whether the server or this device made it. */
export interface CardToSave extends Omit<Card, 'id'> {
  chemistry?: number;
  firstOwner?: boolean;
  purchasePrice?: number | null;
}

const commonInput = ({ player, position, wlReward, tradable, squadPosition, firstOwner }: CardToSave) => ({
  playerId: player.id,
  season: player.season,
  position,
  wlReward,
  tradable,
  squadPosition,
  ...(firstOwner && { firstOwner }),
});

export const cardsInput = (cards: readonly CardToSave[]): CardInput[] =>
  cards.map((card) => ({
    ...commonInput(card),
    loyalty: card.loyalty,
    chemistryStyle: card.chemistryStyle || 'basic',
  }));

function cardPurchasePrice(card: CardToSave, platform: string): number | undefined {
  if (card.firstOwner) return undefined;
  if (card.purchasePrice) return card.purchasePrice;
  return isStarter(card) ? marketPrice(card.player, platform) : undefined;
}

export const fantasyCardsInput = (cards: readonly CardToSave[], platform: string): FantasyCardInput[] =>
  cards.map((card) => ({ ...commonInput(card), purchasePrice: cardPurchasePrice(card, platform) }));

import type { FantasyCardInput } from '../../api/generated/fantasySquads';
import type { CardInput } from '../../api/generated/squads';
import { isStarter, marketPrice } from '../../game/tables';
import type { SquadCard } from './squadCard';

const commonInput = ({ player, position, wlReward, tradable, squadPosition, firstOwner }: SquadCard) => ({
  playerId: player.id,
  season: player.season,
  position,
  wlReward,
  tradable,
  squadPosition,
  ...(firstOwner && { firstOwner }),
});

export const cardsInput = (cards: readonly SquadCard[]): CardInput[] =>
  cards.map((card) => ({
    ...commonInput(card),
    loyalty: card.loyalty,
    chemistryStyle: card.chemistryStyle || 'basic',
  }));

function cardPurchasePrice(card: SquadCard, platform: string): number | undefined {
  if (card.firstOwner) return undefined;
  if (card.purchasePrice) return card.purchasePrice;
  return isStarter(card) ? marketPrice(card.player, platform) : undefined;
}

export const fantasyCardsInput = (cards: readonly SquadCard[], platform: string): FantasyCardInput[] =>
  cards.map((card) => ({ ...commonInput(card), purchasePrice: cardPurchasePrice(card, platform) }));

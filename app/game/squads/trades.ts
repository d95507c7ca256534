import { isInSquad, isStarter } from '../pitch/slots.ts';
import { cardPrice, type PricedCard } from './teamPrice.ts';

// The coins of a fantasy squad. Only the total is rounded here. Components round the amounts that they show.

export interface Ownership {
  purchasePrice?: number | null;
  firstOwner?: boolean | null;
}

export interface TradedCard extends PricedCard, Ownership {
  position: string;
  player: PricedCard['player'] & { id: string; position: string };
}

/** Remote settings with the same names. */
export interface Fees {
  tax: number;
  positionChangePrice: number;
}

export interface Sale {
  /** The card's market price. */
  price: number;
  /** The coins that the squad gets, after tax or with the boost. */
  sell: number;
  /** The coins that a boost adds to the price. Undefined for a plain sale. */
  boost?: number;
}

/** The effect of saving the squad on one card. Each trade counts as one transaction. */
export interface Trade<Card> {
  card: Card;
  sell?: number;
  /** Already part of `sell`. */
  boost?: number;
  buy?: number;
  /** "CM->CDM" */
  positionChange?: string;
  /** The price of the position change. */
  fee?: number;
}

export interface CoinTotals {
  coins: number;
  transactions: number;
}

/** Whether the card was won or bought. The bench and the reserve can also hold other cards. */
export const cardOwnerPredicate = (card: Ownership): boolean =>
  Boolean(card.purchasePrice || card.firstOwner);

const cardToBuyPredicate = (card: TradedCard): boolean => !cardOwnerPredicate(card) && isStarter(card);

/** A plain sale is taxed. A boosted sale is not: it adds twice the profit or subtracts twice the loss. */
export function calcSale(
  card: TradedCard,
  platform: string,
  { tax }: Pick<Fees, 'tax'>,
  boosted = false,
): Sale {
  const price = cardPrice(card, platform);
  if (!boosted || !card.purchasePrice) return { price, sell: price - price * tax };
  const boost = 2 * (price - card.purchasePrice);
  return { price, sell: price + boost, boost };
}

function cardOf<Card extends TradedCard>(playerId: string, cards: readonly Card[]): Card | undefined {
  return cards.find((card) => card.player.id === playerId && isInSquad(card));
}

/** Copies the ownership from the saved squad, since a card can be removed and added again. */
export function restoreOwnership<Card extends TradedCard>(
  cards: readonly Card[],
  savedCards: readonly TradedCard[],
): Card[] {
  return cards.map((card) => {
    if (!isInSquad(card)) return card;
    const saved = cardOf(card.player.id, savedCards);
    if (!saved || !cardOwnerPredicate(saved)) {
      return cardOwnerPredicate(card) ? { ...card, purchasePrice: null, firstOwner: false } : card;
    }
    if (cardOwnerPredicate(card)) return card;
    // The flags too, or a removed untradable card could be sold after it was added again.
    const { purchasePrice, firstOwner, wlReward, tradable } = saved;
    return { ...card, purchasePrice, firstOwner, wlReward, tradable };
  });
}

/** Identifies the cards on the pitch and the bench. The server refuses a save based on another line-up. */
export const lineUpKey = (cards: readonly TradedCard[]): string =>
  cards
    .filter(isInSquad)
    .map(({ squadPosition, position, player }) => `${squadPosition} ${position} ${player.id}`)
    .sort()
    .join();

/** The trades of saving `cards`: first those of the saved squad's players, then those of the new ones. */
export function listTrades<Card extends TradedCard>(
  cards: readonly Card[],
  savedSquad: { cards: readonly Card[] },
  platform: string,
  boostIds: readonly string[],
  fees: Fees,
): Trade<Card>[] {
  const editedCards = restoreOwnership(cards, savedSquad.cards);
  const move = (from: string, to: string) =>
    from === to ? undefined : { positionChange: `${from}->${to}`, fee: fees.positionChangePrice };

  function tradeOf(playerId: string): Trade<Card> | undefined {
    const saved = cardOf(playerId, savedSquad.cards);
    const card = cardOf(playerId, editedCards);
    if (card && cardToBuyPredicate(card)) {
      return { card, buy: cardPrice(card, platform), ...move(card.player.position, card.position) };
    }
    if (!saved || !cardOwnerPredicate(saved)) return undefined;
    if (card) {
      const change = move(saved.position, card.position);
      return change && { card, ...change };
    }
    const { sell, boost } = calcSale(saved, platform, fees, boostIds.includes(playerId));
    return { card: saved, sell, boost };
  }

  const playerIds = new Set([...savedSquad.cards, ...cards].filter(isInSquad).map(({ player }) => player.id));
  return [...playerIds].flatMap((id) => tradeOf(id) ?? []);
}

export function calcTotalCoins(
  cards: readonly TradedCard[],
  savedSquad: { cards: readonly TradedCard[] },
  coinsLeft: number,
  platform: string,
  boostIds: readonly string[],
  fees: Fees,
): CoinTotals {
  const trades = listTrades(cards, savedSquad, platform, boostIds, fees);
  const coins = trades.reduce((sum, { sell = 0, buy = 0, fee = 0 }) => sum + sell - buy - fee, coinsLeft);
  return { coins: Math.round(coins), transactions: trades.length };
}

/** Returns new cards with the latest prices. The given ones may be in Apollo's cache: don't change them. */
export function updatePrices<Card extends { player: { id: string } }>(
  cards: readonly Card[],
  prices: readonly (PricedCard['player'] & { id: string })[],
): Card[] {
  return cards.map((card) => {
    const fresh = prices.find(({ id }) => id === card.player.id);
    return fresh ? { ...card, player: { ...card.player, ...fresh } } : card;
  });
}

import { calcTotalCoins, listTrades, type Fees } from '../../app/game/tables.ts';
import type { Card } from './squadCards.ts';
import type { Budget } from './squads.ts';

interface Told {
  coinsLeft?: number | null;
  boostsUsed?: number | null;
}

/**
 * Who was sold with a boost, when the request only tells how many were, and what the squad has left: those whose boosts
 * come nearest to that.
 */
export function guessBoosts(
  { coinsLeft, boostsUsed }: Told,
  budget: Budget,
  cards: Card[],
  before: Card[],
  fees: Fees,
): string[] {
  if (!boostsUsed || boostsUsed < 0) return [];
  const saved = { cards: before };
  const everybody = before.map(({ player }) => player.id);
  const plain = listTrades(cards, saved, budget.platform, [], fees);
  const sales = listTrades(cards, saved, budget.platform, everybody, fees)
    .map(({ card, sell = 0, boost }, index) => ({
      id: card.player.id,
      boost,
      more: sell - plain[index]!.sell!,
    }))
    .filter(({ boost }) => boost !== undefined);
  const { coins } = calcTotalCoins(cards, saved, budget.coinsLeft, budget.platform, [], fees);
  const wanted = (coinsLeft ?? Infinity) - coins;
  const missing = (chosen: typeof sales) =>
    Math.abs(wanted - chosen.reduce((sum, { more }) => sum + more, 0));
  const choices = combinations(sales, Math.min(boostsUsed, sales.length));
  return choices.sort((a, b) => missing(a) - missing(b))[0]!.map(({ id }) => id);
}

function combinations<Item>(items: Item[], count: number): Item[][] {
  if (count === 0) return [[]];
  return items.flatMap((item, index) =>
    combinations(items.slice(index + 1), count - 1).map((others) => [item, ...others]),
  );
}

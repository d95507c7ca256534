import { expect, test } from 'vitest';

import { calcTotalCoins, listTrades, restoreOwnership, updatePrices, type TradedCard } from './trades.ts';

const fees = { tax: 0.01, positionChangePrice: 2000 };

function card(id: string, changes?: Partial<TradedCard>): TradedCard {
  const player = { id, position: 'CM', latestPsPrice: 12_000, latestPcPrice: 500 };
  return { player, position: 'CM', squadPosition: 'pos0', wlReward: false, tradable: true, ...changes };
}

const owned = card('a', { purchasePrice: 10_000 });
const gift = card('a', { firstOwner: true });
const substitute = card('a', { squadPosition: 'sub0' });
const double = card('a', { squadPosition: 'res', firstOwner: true });

test.each<
  [string, saved: TradedCard[], edited: TradedCard[], boosts: string[], coins: number, transactions: number]
>([
  ['nothing changed', [owned], [owned], [], 0, 0],
  ['a sale pays the tax', [owned], [], [], 11_880, 1],
  ['a boosted sale adds twice the profit', [owned], [], ['a'], 16_000, 1],
  ['a boosted loss is taken twice', [{ ...owned, purchasePrice: 13_000 }], [], ['a'], 10_000, 1],
  ['a card that was never bought has no profit to boost', [gift], [], ['a'], 11_880, 1],
  ['an untradable card brings nothing', [{ ...gift, tradable: false }], [], [], 0, 1],
  ['a move that keeps the position is free', [owned], [{ ...owned, squadPosition: 'sub1' }], [], 0, 0],
  ['a new position costs the fee', [owned], [{ ...owned, position: 'CDM' }], [], -2000, 1],
  ['a new starter is bought', [], [card('a')], [], -12_000, 1],
  ['off his main position he pays the fee too', [], [card('a', { position: 'CDM' })], [], -14_000, 1],
  ['a new substitute is not bought', [], [substitute], [], 0, 0],
  ['nor sold', [substitute], [], [], 0, 0],
  ['but bought when he starts', [substitute], [card('a', { position: 'CDM' })], [], -14_000, 1],
  ['a card removed and added again is kept', [owned], [card('a')], ['a'], 0, 0],
  ['a double in the reserve does not stop the sale', [double, owned], [double], [], 11_880, 1],
  ['nor make a purchase free', [double], [double, card('a')], [], -12_000, 1],
])('%s', (_, saved, edited, boosts, coins, transactions) => {
  expect(calcTotalCoins(edited, { cards: saved }, 0, 'ps', boosts, fees)).toEqual({ coins, transactions });
});

test('the trades have their amounts, sales first', () => {
  const bought = card('b', { position: 'CAM' });
  expect(
    listTrades([bought], { cards: [{ ...owned, purchasePrice: 400 }] }, 'pc', ['a'], fees),
  ).toMatchObject([
    { card: { player: { id: 'a' } }, sell: 700, boost: 200 },
    { card: bought, buy: 500, positionChange: 'CM->CAM', fee: 2000 },
  ]);
});

test('an untradable card does not become tradable by being removed and added again', () => {
  const [back] = restoreOwnership([card('a')], [{ ...gift, tradable: false }]);
  expect(back).toMatchObject({ firstOwner: true, tradable: false });
});

test('updated prices are in new records', () => {
  const cards = [card('a'), card('b')];
  const fresh = updatePrices(cards, [{ id: 'b', latestPsPrice: 1, latestPcPrice: 2 }]);
  expect(fresh.map(({ player }) => player.latestPsPrice)).toEqual([12_000, 1]);
  expect(cards).toEqual([card('a'), card('b')]);
});

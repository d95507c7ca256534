/*
 * Tests the edits of a squad's cards: first single operations on tiny squads, then long random
 * sequences whose coins are calculated in two independent ways. The small tests compare short
 * texts such as "a pos0 LW", made by `places`, and build their squads with `addPlayerToState`, so
 * that operation has to work for the others to be tested.
 */
import { expect, test } from 'vitest';

import {
  calcTotalCoins,
  cardInSlot,
  cardPrice,
  connectionsByName,
  emptyPosition,
  formationByName,
  hasPlayerIn,
  listTrades,
  makeDefaultPlayer,
  restoreOwnership,
  squadSlots,
} from '../../game/tables';
import {
  addPlayerToState,
  changePlayerLoyalty,
  changePlayerReward,
  changePlayerToState,
  changePlayerVersion,
  removePlayerFromState,
  swapPlayers,
} from './cardOperations';
import { makePlayer, type SquadCard } from './squadCard';

const formation = formationByName('433');
/**
 * The same formation under both chemistry models: the small tests use `links`, the random edits
 * `counters`.
 */
const links = { formation, connections: connectionsByName('433'), newChemistry: false };
const counters = { ...links, newChemistry: true };
/**
 * Slot numbers run through the pitch first, so 0, 1 and 3 are `pos0`, `pos1` and `pos3`, while 11
 * is the first of the bench, `sub0`.
 */
const [WING, STRIKER, MIDFIELD, BENCH] = [0, 1, 3, 11];

/** A midfielder who can also play on the left wing. */
const player = (id: string) => ({
  ...makeDefaultPlayer(id),
  id,
  position: 'CM',
  altPositions: [{ __typename: 'Position' as const, id: 'LW' }],
});

/**
 * Adds the cards one by one in the order of the keys, so a test knows each card's index.
 */
const squadOf = (slots: Record<string, number>) =>
  Object.entries(slots).reduce<SquadCard[]>(
    (cards, [id, slot]) => addPlayerToState(cards, player(id), slot, links),
    [],
  );

const places = (cards: SquadCard[]) =>
  cards.map((card) => `${card.player.id} ${card.squadPosition} ${card.position}`);

// Player a can play LW and takes it in `pos0`; b can't play the striker's position and stays CM.
test("a new card plays its slot's position if it can, else its own", () => {
  const cards = squadOf({ a: WING, b: STRIKER, c: BENCH });
  expect(places(cards)).toEqual(['a pos0 LW', 'b pos1 CM', 'c sub0 CM']);
  expect(cards.map(({ chemistry }) => chemistry)).toEqual([9, 2, 0]);
});

// Each row gives the slots before the swap, the target slot of the first card and the expected
// places.
test.each<[string, Record<string, number>, number, string[]]>([
  ['two starters', { a: WING, b: MIDFIELD }, MIDFIELD, ['a pos3 CM', 'b pos0 LW']],
  ['a starter to an empty bench', { a: WING }, BENCH, ['a sub0 CM']],
  ['a starter onto a substitute', { a: WING, b: BENCH }, BENCH, ['a sub0 CM', 'b pos0 LW']],
  [
    'a substitute onto a starter, who keeps the position',
    { a: BENCH, b: WING },
    WING,
    ['a pos0 LW', 'b sub0 LW'],
  ],
])('swaps %s', (_, slots, target, expected) => {
  const cards = squadOf(slots);
  // The first card moves. The second, if there is one, is in the target slot at index 1; -1 stands
  // for an empty target.
  expect(places(swapPlayers(cards, cards[0]!, cards[1] ? 1 : -1, target, links))).toEqual(expected);
  // Building the squad again gives the state before the swap, which shows that the given cards
  // weren't changed.
  expect(cards).toEqual(squadOf(slots));
});

test('a new card inherits nothing from the one it replaces, and an empty slot stays empty', () => {
  const [first] = squadOf({ a: WING });
  // Sets values that differ from a new card's, so anything inherited would show up in the
  // comparison.
  const cards = [{ ...first!, loyalty: true, chemistryStyle: 'hawk', purchasePrice: 900 }];
  expect(changePlayerToState(cards, player('b'), WING, links)).toEqual(squadOf({ b: WING }));
  expect(changePlayerToState(cards, player('b'), STRIKER, links)).toEqual(cards);
  // Unlike `changePlayerToState`, a change of version doesn't adapt the position to the slot, so
  // the card gets the player's own CM instead of LW.
  expect(changePlayerVersion(cards, player('b'), 'pos0', links)).toMatchObject([
    { position: 'CM', loyalty: false },
  ]);
});

test("changes to a starter don't affect the same player in the reserve", () => {
  // Both cards have the same player and no id, so only their slots tell them apart.
  const double = makePlayer(player('a'), 'res');
  const [starter] = squadOf({ a: WING }) as [SquadCard];
  const cards = [double, starter];
  expect(removePlayerFromState(cards, starter, links)).toEqual([double]);
  expect(places(swapPlayers(cards, starter, -1, BENCH, links))).toEqual(['a res CM', 'a sub0 CM']);
  expect(changePlayerLoyalty(cards, starter, links)).toEqual([
    double,
    { ...starter, loyalty: true, chemistry: 4 },
  ]);
  // Turning the reward on also turns `tradable` off, since it takes the old value of `wlReward`.
  expect(changePlayerReward(cards, starter)).toEqual([
    double,
    { ...starter, wlReward: true, tradable: false },
  ]);
  // A player who is only in the reserve doesn't count as being in the squad.
  expect([hasPlayerIn({ cards }, 'a'), hasPlayerIn({ cards: [double] }, 'a')]).toEqual([true, false]);
});

test('the first free slot is on the pitch, then on the bench', () => {
  // The reserve card is there to show that it takes up no slot. With 12 slots taken, the pitch and
  // `sub0` are full, so `sub1` is next; after 15 nothing is free.
  const taken = (count: number) => ({
    cards: ['res', ...squadSlots.slice(0, count)].map((squadPosition) => ({ squadPosition })),
  });
  expect([0, 12, 15].map((count) => emptyPosition(taken(count)))).toEqual(['pos0', 'sub1', undefined]);
});

test("after each of 600 random edits the review's amounts add up to the total, and the total to the squad's worth", () => {
  // The fixed seed repeats the same edits on every run, so a failure can be reproduced. The
  // products stay far below 2^53 and are therefore exact.
  let seed = 7;
  const random = (below: number) => (seed = (seed * 48_271) % 2_147_483_647) % below;
  const fees = { tax: 0.013, positionChangePrice: 2000 };
  const market = Array.from({ length: 24 }, (_, id) => ({
    ...player(`p${id}`),
    latestPsPrice: 200 + random(30_000),
  }));
  // A card is owned if it was bought or came from a pack.
  const isOwned = (card: SquadCard) => Boolean(card.purchasePrice || card.firstOwner);
  // Starters have to be paid for in any case, substitutes only once they are owned.
  const isPaidFor = (card: SquadCard) => card.squadPosition.startsWith('pos') || isOwned(card);
  const inSquad = (cards: SquadCard[]) => cards.filter((card) => card.squadPosition !== 'res');
  const worth = (cards: SquadCard[]) => cards.reduce((sum, card) => sum + cardPrice(card, 'ps'), 0);
  const seen = new Set<string>();

  for (let round = 0; round < 30; round++) {
    // The last kind is a card that nobody has bought. Starters draw from the first three kinds, so
    // only substitutes can get it.
    const kinds = [
      { purchasePrice: 200 + random(30_000) },
      { firstOwner: true },
      { firstOwner: true, tradable: false },
      {},
    ];
    // Fills all 15 slots with different players. The reserve card is drawn from all 24 and may
    // duplicate one of them.
    const saved = [
      ...squadSlots.map((slot, id) => ({
        ...makePlayer(market[id]!, slot),
        ...kinds[random(id < 11 ? 3 : 4)],
      })),
      { ...makePlayer(market[random(24)]!, 'res'), firstOwner: true },
    ];
    let cards = saved;
    const boostIds: string[] = [];

    for (let edit = 0; edit < 20; edit++) {
      const [slot, target, pick] = [random(15), random(15), market[random(24)]!];
      const card = cardInSlot(cards, slot);
      const action = random(4);
      // Half of the actions swap. If the slot is empty, each action becomes an attempt to add a
      // player.
      if (card && action < 2) {
        const occupant = cards.findIndex((other) => other.squadPosition === squadSlots[target]);
        cards = swapPlayers(cards, card, occupant, target, counters);
      } else if (card && action === 2) {
        cards = removePlayerFromState(cards, card, counters);
        if (random(2)) boostIds.push(card.player.id);
      } else if (!hasPlayerIn({ cards }, pick.id)) {
        cards = restoreOwnership(
          (card ? changePlayerToState : addPlayerToState)(cards, pick, slot, counters),
          saved,
        );
      }

      const trades = listTrades(cards, { cards: saved }, 'ps', boostIds, fees);
      const reviewed = trades.reduce((sum, { sell = 0, buy = 0, fee = 0 }) => sum + sell - buy - fee, 0);
      const { coins } = calcTotalCoins(cards, { cards: saved }, 50_000, 'ps', boostIds, fees);
      // The tolerance leaves room for a total in whole coins, plus a little for floating-point
      // error.
      expect(Math.abs(50_000 + reviewed - coins)).toBeLessThanOrEqual(0.5 + 1e-6);

      // Calculated in a second way: coins only turn into cards and back, except for taxes, boosts and fees.
      let expected = worth(inSquad(saved).filter(isOwned)) - worth(inSquad(cards).filter(isPaidFor));
      for (const old of inSquad(saved).filter(isOwned)) {
        if (hasPlayerIn({ cards }, old.player.id)) continue;
        // A card bought for 1000 and now worth 1500 brings 1500 + 2 × 500 = 2500 with a boost, and
        // 1500 - 19.5 = 1480.5 without. A pack's card has no purchase price, so a boost doesn't
        // help it.
        const boosted = old.purchasePrice && boostIds.includes(old.player.id);
        expected += boosted ? 2 * (worth([old]) - old.purchasePrice!) : -worth([old]) * fees.tax;
      }
      // All players here have CM as their own position, so any other position on a paid card costs
      // one change.
      expected -= 2000 * inSquad(cards).filter((one) => isPaidFor(one) && one.position !== 'CM').length;
      expect(reviewed).toBeCloseTo(expected, 5);
      for (const trade of trades)
        for (const [amount, value] of Object.entries(trade)) if (value) seen.add(amount);
    }
  }
  // Proves that the random edits reached every kind of amount; otherwise the sums could agree
  // without testing some of them.
  expect([...seen].sort()).toEqual(['boost', 'buy', 'card', 'fee', 'positionChange', 'sell']);
});

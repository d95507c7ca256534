/*
 * Tests saving a fantasy squad and the review that precedes it, with a faked Apollo client and
 * real drafts. The first tests run a save to its end and check the message shown, the variables
 * sent and whether the draft counts as saved. The last ones cover which prices are requested, and
 * that the reviewed amounts agree with the draft's own coin total over a long series of edits.
 */
import { type ApolloClient, CombinedGraphQLErrors } from '@apollo/client';
import { beforeEach, expect, test, vi } from 'vitest';

import { Random } from '../../../server/base/Random';
import { flashBar } from '../../core/errors/flashBar';
import { setRootStore } from '../../core/rootStore';
import { cardInSlot, formationCards, isInSquad, lineUpKey } from '../../game/tables';
import { swapPlayers } from '../model/cardOperations';
import type { FreshPrice } from '../screen/SquadDraft';
import { addTo, boughtCard, openedDraft, testPlayer, testSquad } from '../screen/testSquads';
import { saveFantasySquad } from './fantasySaving';
import { priceFilter, reviewedTrades } from './review';

/**
 * Messages are the only visible outcome of a save, which never rejects, so the tests read the last
 * one from here.
 */
const shown = vi.spyOn(flashBar, 'show').mockImplementation(() => {});
// With a minimum of 0 the chemistry notice stays out of the way. The settings that are absent here
// take their defaults.
setRootStore({ settings: { minFantasySquadChemistry: 0 } } as never);
beforeEach(() => void shown.mockClear());

/**
 * The PlayStation price of 1 is a decoy: using it by mistake would leave 4999 coins instead of the
 * expected 1000.
 */
const costing = (latestPcPrice: number): FreshPrice[] => [{ id: 'bo', latestPsPrice: 1, latestPcPrice }];

// Columns: case, price known to the draft, prices returned by the review, last message, variables
// sent. The budget is 5000 coins. At 5001 the save stops before the review, though the fresh price
// of 10 would fit. At 5000 it reaches the review, where a fresh 5001 leaves -1 and is refused.
// Undefined prices mean that the user backed out, which shows no message at all.
test.each<[string, number, FreshPrice[] | undefined, string | undefined, object | undefined]>([
  ['spends the last coin', 5000, [], 'Completed!', { coinsLeft: 0, currentPrice: 5000 }],
  ['pays the fresh price', 5000, costing(4000), 'Completed!', { coinsLeft: 1000, currentPrice: 4000 }],
  ['is refused before the review', 5001, costing(10), 'Ooops..', undefined],
  ['is refused at the fresh price', 5000, costing(5001), 'Ooops', undefined],
  ['is not confirmed', 5000, undefined, undefined, undefined],
])('a purchase that %s', async (_, price, prices, message, sent) => {
  const draft = openedDraft(testSquad([], { formation: '442' }));
  addTo(draft, testPlayer('bo', price), 0);
  const mutate = vi.fn(async ({ variables }: { variables: object }) => ({
    data: { editSquad: testSquad([]) },
    variables,
  }));
  const client = { mutate, query: async () => ({}) } as unknown as ApolloClient;
  await saveFantasySquad(client, draft, { review: async () => prices, onCreated() {} });
  // Without expected variables the list of calls must be empty, so this also proves that a refused
  // purchase sends nothing.
  expect(mutate.mock.calls.map(([{ variables }]) => variables)).toMatchObject(sent ? [sent] : []);
  expect(shown.mock.lastCall?.[0].message).toBe(message);
  expect(draft.squadSaved).toBe(Boolean(sent));
});

// The first save sees the known squad and is refused by the server. The second refetches, finds
// the stored squad and must use that as its base.
test("a save that comes after another device's save keeps the edits, and the next one is based on the stored squad", async () => {
  const known = testSquad([boughtCard(testPlayer('ada'), 'pos0')]);
  const stored = testSquad([boughtCard(testPlayer('cy'), 'pos1')]);
  const draft = openedDraft(known);
  addTo(draft, testPlayer('bo'), 2);
  // The save recognises the conflict by this code, not by the message.
  const refusal = { message: 'The squad has changed.', extensions: { code: 'SQUAD_CHANGED' } };
  const mutate = vi
    .fn(async (_options: unknown) => ({ data: { editSquad: stored } }))
    .mockRejectedValueOnce(new CombinedGraphQLErrors({ errors: [refusal] }));
  // The first refetch still returns the old squad, so the conflict only surfaces in the mutation.
  // Later refetches return the stored one.
  const query = vi
    .fn(async () => ({ data: { squad: [stored] } }))
    .mockResolvedValueOnce({ data: { squad: [known] } });
  const client = { mutate, query } as unknown as ApolloClient;
  const save = () => saveFantasySquad(client, draft, { review: async () => [], onCreated() {} });

  await save();
  expect(shown.mock.lastCall?.[0].message).toBe('Ooops..');
  expect(draft.squadSaved).toBe(false);
  await save();
  expect(mutate.mock.lastCall).toMatchObject([
    { context: { extensions: { basedOn: lineUpKey(stored.cards) } } },
  ]);
  expect(draft.squadSaved).toBe(true);
});

test("prices are requested for both line-ups in their cards' seasons, without the reserve", () => {
  const [ada, bo, old] = [testPlayer('ada'), testPlayer('bo'), testPlayer('old', 1, { season: '24' })];
  // The card in 'res' isn't in the squad, so 'cy' must be missing from both filters below.
  const initialSquad = testSquad([boughtCard(ada, 'pos0'), boughtCard(testPlayer('cy'), 'res')]);
  const filterWith = (...players: (typeof ada)[]) =>
    priceFilter({
      initialSquad,
      currentPlayers: players.map((player) => boughtCard(player, 'pos0')),
      boostsIds: [],
    });
  const ofSeason = (season: string, ...ids: string[]) => ({ AND: [{ id_in: ids }, { season }] });
  // 'ada' is in both line-ups but is requested once. A single season needs no OR around it.
  expect(filterWith(ada, bo)).toEqual(ofSeason('25', 'ada', 'bo'));
  expect(filterWith(old)).toEqual({ OR: [ofSeason('25', 'ada'), ofSeason('24', 'old')] });
});

test('after any edits, the amounts of the review add up to the coins that are saved', () => {
  const random = new Random('trades');
  const fees = { tax: 0.035, positionChangePrice: 2000 };
  const positions = ['ST', 'LW', 'CM', 'CB', 'GK'];
  const market = Array.from({ length: 24 }, (_, index) =>
    testPlayer(`p${index}`, random.int(200, 9999), {
      position: random.pick(positions),
      altPositions: [{ __typename: 'Position', id: random.pick(positions) }],
    }),
  );
  // Ownership variants, dealt out in turn: the first and fifth owned cards get the defaults, the
  // second and sixth the second entry, and so on.
  const histories = [
    {},
    { purchasePrice: null, firstOwner: true },
    { purchasePrice: null },
    { tradable: false },
  ];
  const owned = ['pos0', 'pos1', 'pos4', 'pos7', 'pos10', 'sub0', 'sub1', 'sub2'].map((slot, index) =>
    boughtCard(market[index]!, slot, histories[index % histories.length]),
  );
  const squad = testSquad([...owned, boughtCard(market[0]!, 'res', { firstOwner: true })]);
  const draft = openedDraft(squad);
  const kindsSeen = new Set<string>();

  // Each step makes one edit and then compares both calculations. Step 49 resets the draft and
  // step 8 changes the formation. In other steps an empty slot is filled, while a held card is
  // swapped if the step is divisible by 3 and removed if not, boosted at remainder 1. A swap with
  // its own slot changes nothing, but the comparison still runs.
  for (let step = 0; step < 400; step++) {
    const { cards, context } = draft;
    const slot = random.int(0, 14);
    const card = cardInSlot(cards, slot);
    const free = market.filter(({ id }) => !cards.some((held) => isInSquad(held) && held.player.id === id));
    const target = random.int(0, 14);
    if (step % 50 === 49) draft.reset();
    else if (step % 9 === 8) draft.edit({ formation: random.pick(formationCards).name });
    else if (!card) addTo(draft, random.pick(free), slot);
    else if (step % 3 > 0) draft.removeCard(card, { boosted: step % 3 === 1 });
    else if (target !== slot) {
      draft.edit({
        cards: swapPlayers(cards, card, cards.indexOf(cardInSlot(cards, target)!), target, context),
      });
    }

    // Prices change at every step, so a total that kept an old price would be noticed.
    const prices = market.map(({ id }) => ({ id, latestPsPrice: 1, latestPcPrice: random.int(200, 9999) }));
    const changes = { initialSquad: draft.squad, currentPlayers: draft.cards, boostsIds: draft.boostIds };
    const rows = reviewedTrades(changes, prices, fees);
    // Starts from the 5000 coins of the squad. `boost` isn't subtracted, because it is already
    // included in another amount and would be counted twice.
    const sum = rows.reduce((coins, { sell = 0, buy = 0, fee = 0 }) => coins + sell - buy - fee, 5000);
    // The draft needs the prices the rows were made with before the totals can be compared.
    draft.updatePrices(prices);
    expect(draft.coinTotals(fees).coins).toBe(Math.round(sum));
    for (const row of rows)
      for (const kind of ['sell', 'buy', 'boost', 'fee'] as const) if (row[kind]) kindsSeen.add(kind);
  }
  // Guards against a run that passes without testing much: each of the four kinds must have had a
  // non-zero amount at least once.
  expect(kindsSeen.size).toBe(4);
});

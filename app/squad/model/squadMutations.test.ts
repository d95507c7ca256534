/*
 * Runs the squad mutations through a real Apollo client against a test server and checks the lists
 * in the client's cache. Each test starts with a new client and so with an empty cache. A list has
 * to be queried before a mutation can update it, and its variables must equal those that the cache
 * updates use.
 */
import { ApolloClient, InMemoryCache } from '@apollo/client';
import { beforeEach, expect, test, vi } from 'vitest';

import { gameServer } from '../../../server/testing/gameServer';
import { cacheIdOf } from '../../api/cacheIds';
import { USER_FANTASY_SQUADS_QUERY } from '../../api/documents/fantasySquads';
import { USER_SQUADS_QUERY } from '../../api/documents/squads';
import { createRequestChain } from '../../api/requestChain';
import { setRootStore } from '../../core/rootStore';
import { fetchFantasySquadsVariables, fetchSquadsVariables } from './cachedSquadLists';
import { cardsInput, fantasyCardsInput } from './cardInputs';
import type { SquadCard } from './squadCard';
import * as options from './squadMutations';

const game = gameServer();
let client: ApolloClient;

beforeEach(() => {
  vi.stubEnv('EXPO_PUBLIC_SERVER_URL', game.server.url);
  // The cache updates take the user's id from the root store to find the list, so it must be the
  // id that the tests query with.
  setRootStore({ auth: { safeUid: game.ana.id } } as never);
  client = new ApolloClient({
    cache: new InMemoryCache({ dataIdFromObject: cacheIdOf }),
    link: createRequestChain(
      () => ({ token: game.ana.token, version: '1' }),
      async () => {},
    ),
  });
});

/** Cards in these slots, the most expensive first. */
const cardsIn = (...slots: string[]) =>
  game
    .players('latestPcPrice BETWEEN 1000 AND 9000')
    .sort((a, b) => b.latestPcPrice - a.latestPcPrice)
    .filter(({ latestPcPrice }, index, sorted) => latestPcPrice !== sorted[index - 1]?.latestPcPrice)
    .slice(0, slots.length)
    .map(
      (player, index) =>
        ({
          player,
          position: player.position,
          squadPosition: slots[index],
          tradable: true,
        }) as unknown as SquadCard,
    );

const named = (name: string, cards = cardsIn('pos0')) => ({
  name,
  cards,
  formation: '442',
  managerNation: '',
  managerLeague: '',
  newChemistry: true,
});

test("a created, edited or copied squad is once at the top of the user's list, and a deleted one leaves it", async () => {
  const list = { query: USER_SQUADS_QUERY, variables: fetchSquadsVariables(game.ana.id) };
  const names = () => client.readQuery(list)?.squads.map(({ name }) => name);
  const create = async (name: string) =>
    (await client.mutate(options.makeCreateSquadMutationOptions(named(name)))).data!.createSquad.id;

  const first = await create('First');
  // The list hasn't been loaded yet, and a save doesn't create it in the cache.
  expect(names()).toBeUndefined();
  await client.query(list);
  const second = await create('Second');
  expect(names()).toEqual(['Second', 'First']);
  // The edit moves the squad from the second place to the top, under its new name.
  await client.mutate(options.makeEditSquadMutationOptions(first, named('Renamed')));
  expect(names()).toEqual(['Renamed', 'Second']);
  await client.mutate(options.makeCopySquadMutationOptions(second, { cards: cardsIn('pos3') }));
  // The copy has the same name as its source but its own id, so both stay in the list.
  expect(names()).toEqual(['Second', 'Renamed', 'Second']);
  // Deletes the source by its id; the "Second" that remains is the copy.
  await client.mutate(options.makeDeleteSquadMutationOptions(second));
  expect(names()).toEqual(['Second', 'Renamed']);
});

test("a saved fantasy squad's row shows its three dearest starters, as the server lists them", async () => {
  const list = { query: USER_FANTASY_SQUADS_QUERY, variables: fetchFantasySquadsVariables(game.ana.id) };
  const squad = (...slots: string[]) => ({
    ...named('Traders', cardsIn(...slots)),
    platform: 'pc',
    coinsLeft: 5,
  });
  const bestSlots = () =>
    client.readQuery(list)!.squads.map(({ bestPlayers }) => bestPlayers.map((card) => card.squadPosition));
  await client.query(list);

  const created = await client.mutate(
    options.makeCreateFantasySquadMutationOptions(squad('pos0', 'pos1'), 2),
  );
  expect(bestSlots()).toEqual([['pos0', 'pos1']]);
  // The substitute gets the most expensive card, which must still not appear among the best
  // players.
  const benched = squad('sub0', 'pos1', 'pos2', 'pos3', 'pos4');
  // With the cheapest card first, the expected order can only come from sorting by price. It
  // leaves out `pos4`, the cheapest of the four starters.
  benched.cards.reverse();
  await client.mutate(options.makeEditFantasySquadMutationOptions(created.data!.createSquad, benched));
  expect(bestSlots()).toEqual([['pos1', 'pos2', 'pos3']]);
  // Asks the server for the same list, to show that the row built on the client equals the
  // server's.
  expect(client.readQuery(list)).toMatchObject(await game.ana.ask(list.query, list.variables));
});

// Each row changes a starter without a purchase price. The two market prices differ, so 700 proves
// that the `pc` price was used.
test.each<[string, Partial<SquadCard>, number | undefined]>([
  ['a new starter costs the price of the platform', {}, 700],
  ['a bought card keeps its price', { purchasePrice: 90 }, 90],
  ['a new substitute is not bought', { squadPosition: 'sub0' }, undefined],
  ['a card from a pack has no price', { firstOwner: true, purchasePrice: 90 }, undefined],
])('%s', (_, differences, price) => {
  const player = { season: '25', latestPsPrice: 500, latestPcPrice: 700 };
  const card = { player, squadPosition: 'pos0', ...differences } as SquadCard;
  expect(fantasyCardsInput([card], 'pc')[0]!.purchasePrice).toBe(price);
});

test('a card without a style is sent as basic, and `firstOwner` only when it holds', () => {
  const [input] = cardsInput([{ player: {}, chemistryStyle: '', firstOwner: false } as SquadCard]);
  expect(input!.chemistryStyle).toBe('basic');
  // The key must be absent, not just false.
  expect(input).not.toHaveProperty('firstOwner');
});

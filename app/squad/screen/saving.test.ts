import { ApolloClient, InMemoryCache } from '@apollo/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { gameServer } from '../../../server/testing/gameServer';
import { cacheIdOf } from '../../api/cacheIds';
import { FANTASY_SQUADS_DETAILS_QUERY, USER_FANTASY_SQUADS_QUERY } from '../../api/documents/fantasySquads';
import { SQUADS_DETAILS_QUERY, USER_SQUADS_QUERY } from '../../api/documents/squads';
import { createRequestChain } from '../../api/requestChain';
import { flashBar } from '../../core/errors/flashBar';
import { setRootStore } from '../../core/rootStore';
import { formationByName } from '../../game/tables';
import { announceOnline } from '../../platform/backend/retry';
import { saveFantasySquad } from '../fantasy/fantasySaving';
import { fantasySquadResponse, squadResponse } from '../model/placeholderSquads';
import type { SquadCard } from '../model/squadCard';
import { copySquad, saveSquad } from './regularSaving';
import { type ShownSquad, SquadDraft } from './SquadDraft';
import { addTo } from './testSquads';

const game = gameServer();
const shown = vi.spyOn(flashBar, 'show').mockImplementation(() => {});
let client: ApolloClient;

beforeEach(() => {
  vi.stubEnv('EXPO_PUBLIC_SERVER_URL', game.server.url);
  const profile = { platform: 'pc', squadCreated() {}, showStoreReview: true };
  setRootStore({ auth: { safeUid: game.ana.id }, settings: {}, profile } as never);
  const caller = () => ({ token: game.ana.token, version: '1' });
  client = new ApolloClient({
    cache: new InMemoryCache({ dataIdFromObject: cacheIdOf }),
    link: createRequestChain(caller, async () => {}),
  });
  const hurry = setInterval(announceOnline, 20);
  onTestFinished(() => clearInterval(hurry));
});

const newSquad = () => new SquadDraft({ placeholder: squadResponse('New squad'), viewOnly: false });
const budget = { platform: 'pc', coinsLeft: 100_000, boostsLeft: 2 };
const newFantasySquad = () =>
  new SquadDraft({ placeholder: fantasySquadResponse('New squad', budget), viewOnly: false });

const saveForCoins: typeof saveSquad = (api, draft, name) =>
  saveFantasySquad(api, draft as never, { review: async () => [], onCreated() {} }, name);

test.each([
  ['created', 'CREATE_SQUAD_V4', newSquad, saveSquad, 1],
  ['created for coins', 'CREATE_FANTASY_SQUAD_V2', newFantasySquad, saveForCoins, 1],
  ['copied', 'COPY_SQUAD_V3', newSquad, copySquad, 2],
])(
  'a squad that is %s is stored once, with the changes made after its response was lost',
  async (_, ...row) => {
    const [operation, open, save, count] = row;
    const players = game.players('latestPcPrice BETWEEN 1000 AND 9000');
    const draft = open() as SquadDraft;
    addTo(draft, players[0] as never, 0);
    if (save === copySquad) await saveSquad(client, draft, 'Source');
    addTo(draft, players[1] as never, 1);

    game.server.faults.add({ path: '/graphql', body: operation, lost: true, times: 5 });
    await save(client, draft, 'First');
    game.server.faults.clear();
    expect(shown.mock.lastCall?.[0].message).toBe('Ooops..');
    addTo(draft, players[2] as never, 2);
    await save(client, draft, 'Second');
    expect(shown.mock.lastCall?.[0].message).toBe('Completed!');

    const { id } = game.ana;
    const lists = [USER_SQUADS_QUERY, USER_FANTASY_SQUADS_QUERY] as const;
    const [regular, fantasy] = await Promise.all(lists.map((list) => game.ana.ask(list, { id })));
    expect([...regular!.squads, ...fantasy!.squads]).toHaveLength(count);
    const [stored] = (await game.ana.ask(SQUADS_DETAILS_QUERY, { id: draft.id! })).squad;
    expect([stored!.name, stored!.cards.length, draft.cards.length]).toEqual(['Second', 3, 3]);
    expect(draft.squadSaved).toBe(true);
  },
);

test.each([
  ['regular', newSquad, saveSquad],
  ['fantasy', newFantasySquad, saveForCoins],
])('saving a %s squad keeps the changes that another device has saved meanwhile', async (_, open, save) => {
  const players = game.players('latestPcPrice BETWEEN 1000 AND 9000');
  const tablet = open();
  addTo(tablet, players[0] as never, 0);
  await save(client, tablet, 'Mine');
  const phone = new SquadDraft({ id: tablet.id, placeholder: tablet.squad, viewOnly: false });
  addTo(phone, players[1] as never, 1);
  await save(client, phone);

  addTo(tablet, players[2] as never, 2);
  const opening = game.server.faults.hold({ path: '/graphql', body: 'query' });
  onTestFinished(opening.release);
  const query = save === saveSquad ? SQUADS_DETAILS_QUERY : FANTASY_SQUADS_DETAILS_QUERY;
  const ask = client.query({ query, variables: { id: tablet.id! }, fetchPolicy: 'network-only' } as never);
  ask.catch(() => {});
  await opening.arrived;
  game.server.faults.add({ path: '/graphql', body: 'query', lost: true });
  await save(client, tablet);
  expect(shown.mock.lastCall?.[0].message).toBe('Completed!');
  const [stored] = (await game.ana.ask(SQUADS_DETAILS_QUERY, { id: tablet.id! })).squad;
  const ids = (cards: readonly SquadCard[]) => cards.map(({ player }) => player.id).sort();
  expect(ids(stored!.cards)).toEqual(
    players
      .slice(0, 3)
      .map(({ id }) => id)
      .sort(),
  );
  expect(ids(tablet.cards)).toEqual(ids(stored!.cards));
});

test('a formation that was chosen last is stored at once, and nothing is left to save', async () => {
  const draft = newSquad();
  draft.edit({ formation: '433-4' });
  const player = game
    .players("position = 'CAM'")
    .find(({ altPositions }) => altPositions.some(({ id }) => id === 'CM'));
  addTo(draft, player as never, formationByName('433-4').cards.find(({ pos }) => pos === 'CAM')!.id);
  draft.edit({ formation: '433' });
  const send = vi.spyOn(client, 'mutate');
  await saveSquad(client, draft, 'Mine');
  expect([draft.squadSaved, draft.cards[0]!.position]).toEqual([true, 'CM']);

  // As the screen does it.
  const shown = client.watchQuery({ query: SQUADS_DETAILS_QUERY, variables: { id: draft.id! } });
  const showing = shown.subscribe(({ data }) => data?.squad && draft.receive(data.squad[0] as ShownSquad));
  onTestFinished(() => showing.unsubscribe());
  draft.edit({ formation: '433-4' });
  await saveSquad(client, draft);
  expect([draft.squadSaved, draft.cards[0]!.position]).toEqual([true, 'CAM']);
  expect(send).toHaveBeenCalledTimes(2);
});

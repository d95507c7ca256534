import { expect, test } from 'vitest';

import * as squads from '../../app/api/documents/squads.ts';
import type { CardInput } from '../../app/api/generated/squads.ts';
import { MINUTE } from '../base/durations.ts';
import type { Player } from '../players/players.ts';
import { gameServer } from '../testing/gameServer.ts';

const game = gameServer();
const lineUp = { name: 'First try', formation: '442', updated: '2031-01-15T12:00:00.000Z' };

const card = ({ id, season, position }: Player, squadPosition: string, more = {}): CardInput => ({
  playerId: id,
  season,
  position,
  squadPosition,
  ...more,
});
const create = async (more = {}, user = game.ana) =>
  (await user.ask(squads.CREATE_SQUAD, { ...lineUp, ...more })).createSquad;
const details = async (id: string) => (await game.ben.ask(squads.SQUADS_DETAILS_QUERY, { id })).squad;
const names = (answer: { squads: { name: string }[] }) => answer.squads.map(({ name }) => name);

test('a squad keeps the order of its cards, and its price is that of its tradable starters', async () => {
  const [a, b, c, d, e] = game.players() as [Player, Player, Player, Player, Player];
  const cards = [
    card(a, 'sub0'),
    card(b, 'pos3', { chemistryStyle: 'hawk', loyalty: true }),
    card(c, 'pos0', { wlReward: true }),
    card(d, 'pos1', { tradable: false }),
    card(e, 'pos2'),
  ];
  const sent = { rating: 40, chemistry: 7, newChemistry: false, managerNation: '18', managerLeague: '' };
  const guest = await game.server.addUser('anonymous');
  const squad = await create({ ...sent, cards, userId: 'ignored' }, guest);
  expect(squad).toMatchObject({
    ...sent,
    author: { id: guest.id },
    mySquad: true,
    packs: null,
    rewards: null,
    psPrice: b.latestPsPrice + e.latestPsPrice,
    pcPrice: b.latestPcPrice + e.latestPcPrice,
    xboxPrice: b.latestXboxPrice + e.latestXboxPrice,
    cards: cards.map(({ playerId, season, ...slot }) => ({ ...slot, player: { id: playerId, season } })),
  });
  expect(await details(squad.id)).toEqual([{ ...squad, mySquad: false }]);
  expect(await details('unknown')).toEqual([]);
});

test('an invalid squad is refused, and nothing of it is stored', async () => {
  const [a, b] = game.players() as [Player, Player];
  const mistakes: [object, string][] = [
    [{ formation: '11' }, 'no such formation'],
    [{ rating: -7 }, 'rating must be between'],
    [{ chemistry: 101 }, 'chemistry must be between'],
    [{ cards: [card(a, 'pos11')] }, 'no such slot'],
    [{ cards: [card(a, 'pos0'), card(b, 'pos0')] }, 'slot is taken'],
    [{ cards: [card(a, 'pos0'), card(a, 'sub0')] }, 'already has'],
    [{ cards: [card(a, 'pos0', { season: '24' })] }, 'no such player'],
    [{ cards: [card(a, 'pos0', { position: 'M' })] }, 'no such position'],
  ];
  for (const [mistake, message] of mistakes) await expect(create(mistake)).rejects.toThrow(message);
  expect(names(await game.ana.ask(squads.RECENT_SQUADS_QUERY, {}))).toEqual([]);
});

test("an edit replaces the cards, keeps the model and moves the squad to the top of its owner's list", async () => {
  const [a, b] = game.players() as [Player, Player];
  const { id } = await create({ newChemistry: false, managerNation: '18', cards: [card(a, 'pos0')] });
  await create({ name: 'Second thought' });
  await create({ name: 'Thought of Ben' }, game.ben);
  await game.pass(MINUTE);
  const edit = {
    ...lineUp,
    squadId: id,
    name: 'Café XI',
    formation: '352',
    cards: [card(b, 'pos1')],
    managerNation: '',
  };
  expect((await game.ana.ask(squads.EDIT_SQUAD, edit)).editSquad).toMatchObject({
    formation: '352',
    newChemistry: false,
    managerNation: '',
    psPrice: b.latestPsPrice,
    cards: [{ player: { id: b.id } }],
  });

  expect(names(await game.ben.ask(squads.USER_SQUADS_QUERY, { id: game.ana.id }))).toEqual([
    'Café XI',
    'Second thought',
  ]);
  expect(names(await game.ben.ask(squads.RECENT_SQUADS_QUERY, { first: 2, offset: 1 }))).toEqual([
    'Second thought',
    'Café XI',
  ]);
  expect(names(await game.ben.ask(squads.SEARCH_SQUADS_QUERY, { text: 'THOUGHT' }))).toEqual([
    'Thought of Ben',
    'Second thought',
  ]);
  expect(names(await game.ben.ask(squads.SEARCH_SQUADS_QUERY, { text: 'cafe' }))).toEqual(['Café XI']);
});

test('a copy has the line-up of its source and its own totals, and the author is notified', async () => {
  const source = await create({ rating: 99, chemistry: 33, managerNation: '18', managerLeague: '53' });
  const app = await game.ana.openApp();
  await game.ben.ask(squads.LIKE_SQUAD, { squadId: source.id });
  const icon = game.players("version = 'icon_gold_rare' AND position = 'GK'")[0]!;
  const { copySquad } = await game.ben.ask(squads.COPY_SQUAD, {
    squadId: source.id,
    cards: [card(icon, 'pos10')],
  });
  expect(copySquad).toMatchObject({
    name: 'First try',
    formation: '442',
    managerLeague: '53',
    author: { id: game.ben.id },
    likesCount: 0,
    copiesCount: 0,
    chemistry: 3,
    rating: Math.floor(Math.round(icon.rating * (21 / 11)) / 11),
    psPrice: icon.latestPsPrice,
  });
  await game.ana.ask(squads.COPY_SQUAD, { squadId: source.id });
  expect(await details(source.id)).toMatchObject([{ copiesCount: 1, likesCount: 1, meLikes: true }]);
  await expect.poll(() => app.pushes.map(({ data }) => data?.type)).toContain('copySquad');
});

test('only the owner can edit or delete a squad', async () => {
  const squadId = (await create()).id;
  await expect(game.ben.ask(squads.EDIT_SQUAD, { ...lineUp, squadId })).rejects.toThrow('Only its owner');
  await expect(game.ben.ask(squads.DELETE_SQUAD, { squadId })).rejects.toThrow('Only the author');
  expect(await game.ana.ask(squads.DELETE_SQUAD, { squadId })).toEqual({ deleteSquad: squadId });
  expect(await details(squadId)).toEqual([]);
});

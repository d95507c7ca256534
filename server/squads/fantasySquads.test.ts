import { describe, expect, test } from 'vitest';

import * as packs from '../../app/api/documents/fantasyPacks.ts';
import * as fantasy from '../../app/api/documents/fantasySquads.ts';
import { EDIT_SQUAD, USER_SQUADS_QUERY } from '../../app/api/documents/squads.ts';
import type { FantasyCardInput } from '../../app/api/generated/fantasySquads.ts';
import { lineUpKey } from '../../app/game/tables.ts';
import type { MutationExtensions } from '../../app/platform/backend/protocol.ts';
import { DAY } from '../base/durations.ts';
import { grantPack } from '../packs/packs.ts';
import { grantReward, weeklyReward } from '../packs/rewards.ts';
import type { Player } from '../players/players.ts';
import { gameServer } from '../testing/gameServer.ts';
import { MAX_COINS } from '../users/coins.ts';

const game = gameServer();
const lineUp = { name: 'Traders', formation: '442', updated: '2031-01-15T12:00:00.000Z' };
const affordable = (condition = 'TRUE') =>
  game.players(`latestPcPrice BETWEEN 1000 AND 9000 AND ${condition}`);

const card = (
  player: Pick<Player, 'id' | 'season' | 'position'>,
  squadPosition: string,
  more = {},
): FantasyCardInput => ({
  playerId: player.id,
  season: player.season,
  position: player.position,
  squadPosition,
  ...more,
});
const create = async (more = {}, user = game.ana) =>
  (await user.ask(fantasy.CREATE_FANTASY_SQUAD, { ...lineUp, ...more })).createSquad;
const edit = async (squadId: string, more = {}, beside?: MutationExtensions) =>
  (await game.ana.ask(fantasy.EDIT_FANTASY_SQUAD, { ...lineUp, squadId, ...more }, beside)).editSquad;
const details = async (id: string) =>
  (await game.ana.ask(fantasy.FANTASY_SQUADS_DETAILS_QUERY, { id })).squad[0]!;

/**
 * Creates a squad on the PC market with one starter, and an unopened gold pack that also contains `extra`.
 */
async function squadWithPack(starter: Player, extra = starter) {
  const squadId = (await create({ platform: 'pc', cards: [card(starter, 'pos9')] })).id;
  grantPack(game.server.services.db, { squadId }, 'gold', { id: 'pack', extraPlayerId: extra.id });
  return { squadId, packId: 'pack' };
}

describe('saving', () => {
  test("the server computes prices, coins and boosts itself and ignores the request's values", async () => {
    const [a, b, c] = affordable() as [Player, Player, Player];
    const squad = await create({
      cards: [
        card(a, 'sub0'),
        card(b, 'pos0', { purchasePrice: 1, wlReward: true }),
        card(c, 'pos1', { firstOwner: true, tradable: false }),
        card(a, 'res', { firstOwner: true }),
      ],
      platform: 'pc',
      coinsLeft: 2 ** 31 - 1,
      currentPrice: 77,
      boostsLeft: 50,
    });
    const prices = [b, c].map((player) => player.latestPcPrice);
    const currentPrice = prices[0]! + prices[1]!;
    expect(squad).toMatchObject({
      coinsLeft: 100_000 - currentPrice,
      currentPrice,
      boostsLeft: 2,
      currentRank: 112,
      newChemistry: true,
      packs: [],
    });
    expect(squad.cards.map((one) => one.purchasePrice)).toEqual([null, ...prices]);
    expect(squad.cards.some((one) => one.firstOwner)).toBe(false);

    const { squads } = await game.ben.ask(fantasy.USER_FANTASY_SQUADS_QUERY, { id: game.ana.id });
    expect(squads[0]!.bestPlayers.map((one) => one.purchasePrice)).toEqual(prices.sort((x, y) => y - x));
    expect((await game.ben.ask(USER_SQUADS_QUERY, { id: game.ana.id })).squads).toEqual([]);
  });

  test('an edit keeps the purchase prices, sells with a boost and stays within the budget', async () => {
    const [kept, sold] = affordable() as [Player, Player];
    const [dear] = game.players('latestPsPrice > 100000') as [Player];
    const { id, coinsLeft } = await create({ cards: [card(kept, 'pos0'), card(sold, 'pos1')] });
    const priceNow = sold.latestPsPrice + 500;
    game.server.services.db.run('UPDATE players SET latestPsPrice = :priceNow WHERE id = :id', {
      id: sold.id,
      priceNow,
    });
    const squad = await edit(id, { cards: [card(kept, 'sub1')] }, { boostIds: [sold.id, kept.id] });
    expect(squad).toMatchObject({
      coinsLeft: coinsLeft! + priceNow + 2 * 500,
      boostsLeft: 1,
      platform: 'ps',
      cards: [{ purchasePrice: kept.latestPsPrice }],
    });
    await expect(edit(id, { cards: [card(dear, 'pos0')], coinsLeft: 5 })).rejects.toThrow('enough coins');
    await expect(game.ana.ask(EDIT_SQUAD, { ...lineUp, squadId: id })).rejects.toThrow('paid for');
    expect(await details(id)).toEqual(squad);
  });

  test('a number of boosts without cards brings the expected coins, if any sales can', async () => {
    const players = affordable().slice(0, 3);
    const lineUpOf = (count: number) =>
      players.slice(0, count).map((player, slot) => card(player, `pos${slot}`));
    const { id, coinsLeft } = await create({ cards: lineUpOf(3) });
    const rises = [100, 300, 900];
    players.forEach((player, index) =>
      game.server.services.db.run('UPDATE players SET latestPsPrice = :price WHERE id = :id', {
        id: player.id,
        price: (player.latestPsPrice += rises[index]!),
      }),
    );
    const [low, middle, high] = players.map(({ latestPsPrice }) => latestPsPrice);

    const greedy = await edit(id, { cards: lineUpOf(2), boostsUsed: 1, coinsLeft: 1e9 });
    expect(greedy).toMatchObject({ coinsLeft: coinsLeft! + high! + 2 * 900, boostsLeft: 1 });
    const expectedCoins = Math.round(greedy.coinsLeft! + low! + 2 * 100 + middle! * 0.99);
    const squad = await edit(id, { cards: [], boostsUsed: 1, coinsLeft: expectedCoins });
    expect(squad).toMatchObject({ coinsLeft: expectedCoins, boostsLeft: 0 });
  });

  test('cards won on another device stay, and its changes are not undone unnoticed', async () => {
    const [starter, bought] = affordable() as [Player, Player];
    const { squadId, packId } = await squadWithPack(starter);
    grantReward(game.server.services.db, { squadId }, weeklyReward(1), 'reward');
    const loaded = await details(squadId);
    const basedOn = lineUpKey(loaded.cards);
    const save = () => edit(squadId, { cards: [card(starter, 'pos9'), card(bought, 'pos1')] }, { basedOn });

    const { cards } = (await game.ana.ask(packs.OPEN_PACK, { squadId, packId })).squad;
    await game.ana.ask(packs.REDEEM_REWARD, { rewardId: 'reward' });
    const saved = await save();
    expect(saved.cards).toHaveLength(cards.length + 1);
    expect(saved.coinsLeft).toBe(loaded.coinsLeft! + weeklyReward(1).coins - bought.latestPcPrice);

    // This is what a device sends that has loaded the squad before this save.
    await expect(save()).rejects.toThrow('has changed');
    expect(await details(squadId)).toEqual(saved);
  });

  test('it takes a verified account with room for another squad of this season', async () => {
    await expect(create({}, await game.server.addUser('unverified'))).rejects.toThrow('Verify');
    game.server.services.settings.write({ maxFantasySquads: 1 });
    const [player] = affordable() as [Player];
    await create({
      cards: [card({ id: '240001', season: '24', position: 'ST' }, 'pos0'), card(player, 'sub0')],
    });
    const results = await Promise.allSettled([1, 2, 3].map(() => create({ cards: [card(player, 'pos0')] })));
    expect(results.map(({ status }) => status).sort()).toEqual(['fulfilled', 'fulfilled', 'rejected']);
  });
});

describe('packs', () => {
  const striker = () => affordable("position = 'ST'")[0]!;
  const open = async (pack: { squadId: string; packId: string }) =>
    (await game.ana.ask(packs.OPEN_PACK, pack)).squad;

  test('a pack opens once, its cards go to the reserve, and an edit keeps them', async () => {
    const pack = await squadWithPack(striker());
    const { squadId } = pack;
    expect((await game.ana.ask(packs.FANTASY_SQUAD_PACKS_QUERY, { squadId })).packs).toMatchObject([
      { id: 'pack', image: 'gold' },
    ]);
    await Promise.all([open(pack), open(pack)]);

    const { cards } = (await game.ana.ask(packs.UNASSIGNED_CARDS, { squadId })).squad[0]!;
    const won = { squadPosition: 'res', firstOwner: true, tradable: true, purchasePrice: null };
    expect(cards.slice(1)).toMatchObject(Array(5).fill(won));
    const { player, squadPosition } = cards[0]!;
    const saved = await edit(squadId, { cards: [card(player, squadPosition)] });
    expect(saved).toMatchObject({ packs: [], cards });
  });

  test("cards sell once, at the full price of the squad's market", async () => {
    const pack = await squadWithPack(striker());
    const { squadId } = pack;
    const opened = await open(pack);
    const [starter, first, ...rest] = opened.cards;
    const afterOne = opened.coinsLeft! + first!.player.latestPcPrice;
    const sellFirst = () => game.ana.ask(packs.SELL_PLAYER, { squadId, cardId: first!.id });
    expect((await sellFirst()).squad).toMatchObject({ coinsLeft: afterOne, cards: [starter, ...rest] });
    expect((await sellFirst()).squad.coinsLeft).toBe(afterOne);

    const coinsLeft = rest.reduce((sum, { player }) => sum + player.latestPcPrice, afterOne);
    const answers = await Promise.all([1, 2].map(() => game.ana.ask(packs.SELL_ALL, { squadId })));
    for (const { squad } of answers) expect(squad).toEqual({ id: squadId, coinsLeft, cards: [starter] });
  });

  test('selling a card that was neither won nor bought brings no coins', async () => {
    const { id: squadId, cards } = await create({ cards: [card(striker(), 'sub0')] });
    const { squad } = await game.ana.ask(packs.SELL_PLAYER, { squadId, cardId: cards[0]!.id });
    expect(squad).toMatchObject({ coinsLeft: 100_000, cards: [] });
  });

  test('the richest squad can still be listed', async () => {
    const pack = await squadWithPack(striker());
    game.server.services.db.run('UPDATE squads SET coinsLeft = :mostCoins', { mostCoins: MAX_COINS });
    await open(pack);
    expect((await game.ana.ask(packs.SELL_ALL, pack)).squad.coinsLeft).toBe(MAX_COINS);
  });

  test('a card can go to a free slot, in a suitable position, unless the squad has the player', async () => {
    const starter = striker();
    const winger = game.players(`position = 'LW' AND instr(altPositions, 'LM') AND worth > 0`)[0]!;
    const pack = await squadWithPack(starter, winger);
    grantPack(game.server.services.db, { squadId: pack.squadId }, 'bronze', {
      id: 'twin',
      extraPlayerId: starter.id,
    });
    await open(pack);
    const { cards } = await open({ ...pack, packId: 'twin' });
    const send = ({ id }: Player, squadPosition: string) => {
      const cardId = cards.findLast(({ player }) => player.id === id)!.id;
      return game.ana.ask(packs.SEND_TO_SQUAD, { squadId: pack.squadId, cardId, squadPosition });
    };
    await expect(send(starter, 'pos0')).rejects.toThrow('already has');
    await expect(send(winger, 'pos9')).rejects.toThrow('slot is taken');
    await expect(send(winger, 'manager')).rejects.toThrow('no such slot');
    const { squad } = await send(winger, 'pos2');
    expect(squad.coinsLeft).toBe(100_000 - starter.latestPcPrice);
    expect(squad.cards.find((one) => one.squadPosition === 'pos2')).toMatchObject({
      position: 'LM',
      firstOwner: true,
    });
    expect((await details(pack.squadId)).currentPrice).toBe(starter.latestPcPrice + winger.latestPcPrice);
  });

  test('only the owner can change the squad, its cards, packs and rewards', async () => {
    const { squadId, packId } = await squadWithPack(striker());
    grantReward(game.server.services.db, { squadId }, weeklyReward(1), 'reward');
    const before = await details(squadId);
    const cardId = before.cards[0]!.id;
    const own = (await create({}, game.ben)).id;
    const attempts = await Promise.all([
      game.ben.send(fantasy.EDIT_FANTASY_SQUAD, { ...lineUp, squadId }),
      game.ben.send(packs.OPEN_PACK, { squadId, packId }),
      game.ben.send(packs.OPEN_PACK, { squadId: own, packId }),
      game.ben.send(packs.SELL_PLAYER, { squadId, cardId }),
      game.ben.send(packs.SELL_ALL, { squadId }),
      game.ben.send(packs.SEND_TO_SQUAD, { squadId, cardId, squadPosition: 'sub0' }),
      game.ben.send(packs.REDEEM_REWARD, { rewardId: 'reward' }),
    ]);
    for (const { errors } of attempts) expect(errors?.[0]?.message).toMatch(/Only its owner|not have that/);
    expect(await details(squadId)).toEqual(before);
  });
});

test('squads with enough chemistry are ranked each day, and get one reward each week', async () => {
  await game.ana.call('/records/write', { path: `users/${game.ana.id}/locale`, value: 'de' });
  const [player] = affordable() as [Player];
  await create({ name: 'No chemistry', chemistry: 29 });
  await create({ name: 'Poor', chemistry: 30 });
  const rich = await create({ name: 'Rich', chemistry: 33, cards: [card(player, 'pos0')] });
  const { db } = game.server.services;
  db.run("UPDATE squads SET coinsLeft = iif(name = 'Rich', 0, iif(name = 'Poor', 10, 9000))");
  const table = async (text = '') =>
    (await game.ben.ask(fantasy.SEARCH_FANTASY_SQUADS_QUERY, { text })).squads.map((one) => [
      one.name,
      one.currentRank,
    ]);

  await game.pass(4 * DAY);
  expect(await table()).toEqual([
    ['Rich', 1],
    ['Poor', 2],
    ['No chemistry', 112],
  ]);
  expect(await table(' poo')).toEqual([['Poor', 2]]);
  const todays = game.players(`id = '${player.id}'`)[0]!.latestPsPrice;
  expect(await details(rich.id)).toMatchObject({ rewards: [], psPrice: todays, currentPrice: todays });

  await game.pass(DAY);
  await table();
  await game.pass(DAY);
  // After the clock was wrong for a moment, the same week ends again, and the next one ends early.
  for (const days of [0, -8, 8, 400, -400, 7]) {
    await game.pass(days * DAY);
    await table();
  }
  const { rewards } = await details(rich.id);
  expect(rewards).toHaveLength(2);
  expect(rewards![0]!.description).toBe('Dein Team hat die Woche auf Platz 1 beendet.');
  const { id: rewardId, coins, boosts, packs: promised } = rewards![0]!;
  expect(await game.ana.ask(packs.REDEEM_REWARD, { rewardId })).toEqual({ reward: { id: rewardId } });
  expect(await game.ana.ask(packs.REDEEM_REWARD, { rewardId })).toEqual({ reward: null });
  expect(await details(rich.id)).toMatchObject({
    coinsLeft: coins,
    boostsLeft: 2 + boosts,
    rewards: rewards!.slice(1),
    packs: promised.map(({ name }) => ({ name })),
  });
});

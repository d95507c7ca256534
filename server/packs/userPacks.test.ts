/*
 * Tests the packs and rewards of users through the API, with ana as their holder and ben as the
 * user who must be kept out. Packs and rewards with known contents are put straight into the
 * database, then opened or redeemed by request. The results are checked by asking again for ana's
 * holdings and cards.
 */
import { expect, test } from 'vitest';

import { CREATE_FANTASY_SQUAD, FANTASY_SQUADS_DETAILS_QUERY } from '../../app/api/documents/fantasySquads.ts';
import { USER_PLAYERS } from '../../app/api/documents/players.ts';
import {
  CURRENT_USER_PACKS_AND_REWARDS_QUERY,
  OPEN_USER_PACK,
  REDEEM_USER_REWARD,
} from '../../app/api/documents/users.ts';
import { gameServer } from '../testing/gameServer.ts';
import { packKinds, type PackKind } from './packKinds.ts';
import { grantPack } from './packs.ts';
import { grantReward } from './rewards.ts';

const game = gameServer();
const holdings = async () => (await game.ana.ask(CURRENT_USER_PACKS_AND_REWARDS_QUERY)).user!;
const ownCards = async () => (await game.ana.ask(USER_PLAYERS, { id: game.ana.id })).players;

test('a new user has one pack, which only they can open, and only once', async () => {
  const { packs, ...rest } = await holdings();
  expect(rest).toEqual({ id: game.ana.id, coins: 500, rewards: [], quizEntersLeft: 3 });
  expect(packs).toHaveLength(1);
  const packId = packs[0]!.id;
  // Ben gets an empty list for ana's packs, while his attempt to open one is refused with an
  // error.
  expect(await game.ben.ask(`{ userById(id: "${game.ana.id}") { packs { id } } }`)).toEqual({
    userById: { packs: [] },
  });
  await expect(game.ben.ask(OPEN_USER_PACK, { packId })).rejects.toThrow('not have that pack');

  const player = (await game.ana.ask(OPEN_USER_PACK, { packId })).player!;
  // The pack's row is gone, so a second try gives null instead of an error, and adds no cards.
  expect((await game.ana.ask(OPEN_USER_PACK, { packId })).player).toBeNull();
  const cards = await ownCards();
  // A gold pack has 1 + 3 cards.
  expect(cards).toHaveLength(4);
  expect(cards[0]).toMatchObject(player);
  expect(player.rating).toBe(Math.max(...cards.map(({ rating }) => rating)));
  expect((await holdings()).packs).toEqual([]);
});

// The cards are drawn from the server's own players, so this fails if a rating range or design has
// too few of them.
test.each(Object.keys(packKinds) as PackKind[])('there are enough players for a %s pack', async (kind) => {
  grantPack(game.server.services.db, { userId: game.ana.id }, kind, { id: 'pack' });
  await game.ana.ask(OPEN_USER_PACK, { packId: 'pack' });
  // For a special pack the sum is 1 + 2 = 3.
  expect(await ownCards()).toHaveLength(packKinds[kind].draws.reduce((sum, { count }) => sum + count, 0));
});

test('a reward is redeemed once: coins and packs go to the user, boosts to a fantasy squad', async () => {
  const { createSquad } = await game.ana.ask(CREATE_FANTASY_SQUAD, {
    name: 'XI',
    formation: '433',
    updated: '',
  });
  const reward = { name: 'Thanks', description: '', coins: 70, boosts: 3 };
  grantReward(
    game.server.services.db,
    { userId: game.ana.id },
    { ...reward, packKinds: ['icon', 'icon'] },
    'gift',
  );
  expect((await holdings()).rewards).toMatchObject([
    { ...reward, packs: [{ image: 'icon' }, { image: 'icon' }] },
  ]);

  const rewardId = { rewardId: 'gift' };
  await expect(game.ben.ask(REDEEM_USER_REWARD, rewardId)).rejects.toThrow('not have that reward');
  // The second request doesn't wait for the first. The coins must still come out as 500 + 70 =
  // 570, not 640.
  await Promise.all([1, 2].map(() => game.ana.ask(REDEEM_USER_REWARD, rewardId)));
  expect(await holdings()).toMatchObject({
    coins: 570,
    rewards: [],
    packs: [{}, { image: 'icon' }, { image: 'icon' }],
  });
  const { squad } = await game.ana.ask(FANTASY_SQUADS_DETAILS_QUERY, { id: createSquad.id });
  // The squad had 2 boosts, and 3 are added. Its own coins stay as they were, because the reward's
  // 70 went to ana.
  expect(squad).toMatchObject([{ boostsLeft: 5, coinsLeft: 100_000 }]);
});

/*
 * Tests the paid edits of an owned card against a game server with a real database. Before each
 * test, Ana gets a card and 300 coins, and a first query fills the Apollo cache from which the
 * store starts. After an edit, the store, the cache and the server must agree on the card, and the
 * last two on the coins. Further cases cover a refused edit, lost responses and a design that was
 * paid for but not set.
 */
import { ApolloClient, InMemoryCache } from '@apollo/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { giveCard } from '../../../server/players/ownCards';
import { gameServer, gameTime } from '../../../server/testing/gameServer';
import { cacheIdOf } from '../../api/cacheIds';
import { USER_PLAYERS } from '../../api/documents/players';
import { CURRENT_USER_QUERY } from '../../api/documents/users';
import { createRequestChain } from '../../api/requestChain';
import { announceOnline } from '../../platform/backend/retry';
import { setSession } from '../../platform/backend/signIn/session';
import { files } from '../../platform/files/files';
import { pictures } from '../../platform/media/pictures';
import { OwnCardStore } from './OwnCardStore';

// Each call writes a new file, as on a device.
vi.spyOn(pictures, 'redraw').mockImplementation(async () => ({
  path: await files.write(new Uint8Array([2]), 'png'),
  mime: 'image/png',
  width: 100,
  height: 100,
}));

const game = gameServer();
let client: ApolloClient;
let store: OwnCardStore;

async function read(fetchPolicy: 'cache-only' | 'network-only') {
  const variables = { id: game.ana.id };
  const { data: cards } = await client.query({ query: USER_PLAYERS, variables, fetchPolicy });
  const { data: me } = await client.query({ query: CURRENT_USER_QUERY, fetchPolicy });
  return { player: cards!.players[0]!, coins: me!.user!.coins };
}

beforeEach(async () => {
  const { id, token } = game.ana;
  const { db } = game.server.services;
  vi.stubEnv('EXPO_PUBLIC_SERVER_URL', game.server.url);
  // The card starts as a gold_rare CM in league 13, which the cases below change or expect to
  // stay.
  giveCard(db, id, game.players("version = 'gold_rare' AND position = 'CM' AND league = '13'")[0]!, gameTime);
  db.run('UPDATE users SET coins = 300 WHERE id = :id', { id });
  const link = createRequestChain(
    () => ({ token, version: '1' }),
    async () => {},
  );
  client = new ApolloClient({ cache: new InMemoryCache({ dataIdFromObject: cacheIdOf }), link });
  // This read must go to the network: it also puts the card and the coins into the cache, where
  // the store's updates and the 'cache-only' reads need them.
  store = new OwnCardStore((await read('network-only')).player, client);
});

/** Expects the same in the store, the cache and the database. */
async function expectEverywhere(player: object, coins: number) {
  expect(store.card.player).toMatchObject(player);
  // Must come before the network read, which writes its result into the cache and would hide a
  // missing update.
  expect(await read('cache-only')).toMatchObject({ player, coins });
  expect(await read('network-only')).toMatchObject({ player, coins });
  expect(store.loading).toBe(false);
}

/**
 * These are web addresses, so the store sends them as they are, without an upload or a new
 * thumbnail.
 */
const face = {
  avatar: 'https://pictures.test/face.png',
  thumbAvatar: 'https://pictures.test/thumb.png',
  imageWidth: 644,
  imageHeight: 900,
};

// The last column is what is left of 300 coins, such as 300 - 50 = 250. Club 241 brings its league
// 53 along, while a club that isn't in the table leaves league 13. The edits are functions because
// `store` is set only in `beforeEach`.
test.each<[string, () => Promise<void>, object, number]>([
  ['position', () => store.changePosition('ST', 50), { position: 'ST' }, 250],
  ['nation', () => store.changeNation('219', 30), { nation: '219' }, 270],
  ['club of another league', () => store.changeClub('241', 40), { club: '241', league: '53' }, 260],
  ['club of no league', () => store.changeClub('999999', 40), { club: '999999', league: '13' }, 260],
  ['name', () => store.changeName('   ', 90), { shortname: '   ' }, 210],
  ['face', () => store.changeImage(face, 130), face, 170],
])('a %s is bought', async (_, edit, player, coins) => {
  await edit();
  await expectEverywhere(player, coins);
});

test('a name shows at once, and the old one comes back when the server refuses', async () => {
  const { shortname } = store.card.player;
  const edit = store.changeName('Ana', 1);
  // Checked before the promise is awaited: `edit` shows the new name synchronously, before its
  // first wait.
  expect(store).toMatchObject({ loading: true, card: { player: { shortname: 'Ana' } } });
  await expect(edit).rejects.toThrow('not the price');
  await expectEverywhere({ shortname }, 300);
});

test('an edit whose responses are all lost shows after a refetch, and a retry is not charged again', async () => {
  const { id, token } = game.ana;
  setSession({ userId: () => id, idToken: async () => token });
  // Announcing again and again that the device is online cuts the waits between retries short.
  const skipDelays = setInterval(announceOnline, 20);
  onTestFinished(() => clearInterval(skipDelays));
  // A local file, so this edit goes through the upload and the thumbnail.
  const photo = { ...face, avatar: await files.write(new Uint8Array([1]), 'png'), thumbAvatar: null };
  // The server makes the edit and takes the coins, but its responses get lost.
  game.server.faults.add({ path: '/graphql', body: 'EDIT_PLAYER', lost: true, times: 5 });
  await expect(store.changeImage(photo, 130)).rejects.toThrow();
  const { player, coins } = await read('network-only');
  // Accepted only because the failed edit has set `unsure`.
  store.receive(player);
  expect([store.card.player.avatar, coins]).toEqual([expect.stringContaining(game.server.url), 170]);

  // The thumbnail is memoized by path, so the retry sends the same file and costs nothing: 300 -
  // 130 = 170 remains.
  await store.changeImage(photo, 130);
  // Ignored this time, because the successful retry has cleared `unsure`. The card keeps showing
  // the local file.
  store.receive(player);
  await expectEverywhere({}, 170);
  expect(store.card.player.avatar).toBe(photo.avatar);
});

test('a design that was paid for but not set is not charged again, but the next one is', async () => {
  const design = { ...store.card.player.playerVersion, id: 'gold_non-rare' };
  // Buying succeeds and leaves 300 - 250 = 50 coins, but setting the unknown design fails.
  // `designPaid` stays true.
  await expect(store.changeVersion({ ...design, id: 'gone' }, 250)).rejects.toThrow(/./);
  await expectEverywhere({ playerVersion: { id: 'gold_rare' } }, 50);

  // Skips the purchase because of `designPaid`, then clears it, so the next change has to be paid
  // from the remaining 50.
  await store.changeVersion(design, 250);
  await expectEverywhere({ playerVersion: { id: design.id } }, 50);
  await expect(store.changeVersion(design, 250)).rejects.toThrow('enough coins');
});

import { expect, test } from 'vitest';

import * as designDocuments from '../../app/api/documents/designs.ts';
import { ALL_USERS_QUERY, ALL_USERS_SEARCH_QUERY } from '../../app/api/documents/sharing.ts';
import { gameServer } from '../testing/gameServer.ts';
import type { TestUser } from '../testing/TestUser.ts';

const designs = { ...designDocuments };
const game = gameServer();
const season = '25';
const created = '2031-01-15T12:00:00.000Z';
const look = { season, image: 'art_1', textColor: '#ffffff', barColor: '#102030', custom: true };

const add = async (name: string, access: string, more = {}) =>
  (await game.ana.ask(designs.ADD_PLAYER_VERSION, { version: { ...look, name, access, ...more } }))
    .addPlayerVersion;

async function tabsOf(user: TestUser, text = '') {
  const tabs = ['COMMUNITY', 'STORE', 'MY', 'SHARED'] as const;
  const namesIn = async (tab: (typeof tabs)[number]) =>
    (await user.ask(designs[`${tab}_RARITY_QUERY`], { text, season })).versions.map(({ name }) => name);
  return Object.fromEntries(await Promise.all(tabs.map(async (tab) => [tab, await namesIn(tab)])));
}

test("the game's designs have no author and are found by name", async () => {
  await add('Gold of my own', 'community');
  const search = async (text: string, more = {}) =>
    (await game.ana.ask(designs.UT_RARITY_QUERY, { text, season: '23', ...more })).versions;
  expect(await search('gold rare')).toMatchObject([
    { id: 'gold_rare', season: '23', generation: 'FUT', custom: false, access: null },
  ]);
  expect(await search('', { first: 5, offset: 5 })).toEqual((await search('')).slice(5, 10));
  expect(await search('', { season: 'KOVIRA23' })).toEqual(await search(''));
});

test('adding a design returns all its fields, and invalid values are refused', async () => {
  expect(await add('   ', 'private')).toMatchObject({
    ...look,
    name: '   ',
    generation: 'EAFC',
    barActive: false,
    author: { id: game.ana.id },
  });
  await expect(add('Odd', 'everyone')).rejects.toThrow('access level');
  await expect(add('Odd', 'store', { season: '../25' })).rejects.toThrow('season');
});

test('the access level and sharing decide who sees a design, newest first', async () => {
  await add('Öld glory', 'community');
  const secret = await add('Secret', 'private');
  const sold = await add('Sold', 'store');
  await add('Elsewhere', 'community', { season: 'KOVIRA25' });
  for (const { id } of [secret, sold]) {
    await game.ana.ask(designs.SHARE_PLAYER_VERSION, {
      id,
      season,
      userIds: [game.ben.id, game.ben.id, 'nobody'],
    });
  }
  expect(await tabsOf(game.ben)).toEqual({
    COMMUNITY: ['Öld glory'],
    STORE: ['Sold'],
    MY: [],
    SHARED: ['Sold'],
  });
  expect((await tabsOf(game.ana)).MY).toEqual(['Sold', 'Secret', 'Öld glory']);
  expect((await tabsOf(game.ana, 'OLD')).MY).toEqual(['Sold', 'Öld glory']);

  const changed = await game.ana.ask(designs.CHANGE_PLAYER_VERSION_ACCESS, {
    id: secret.id,
    season,
    access: 'store',
  });
  expect(changed.changePlayerVersionAccess).toMatchObject({ ...look, access: 'store', shared: false });
  await game.ana.ask(designs.UNSHARE_PLAYER_VERSION, { id: sold.id, season, userIds: [game.ben.id] });
  expect((await game.ben.ask(designs.STORE_RARITY_QUERY, { text: '', season })).versions).toMatchObject([
    { name: 'Sold', shared: false },
    { name: 'Secret', shared: true },
  ]);

  expect(await game.ana.ask(designs.DELETE_PLAYER_VERSION, { id: secret.id, season })).toEqual({
    deletePlayerVersion: true,
  });
  expect(await tabsOf(game.ben)).toMatchObject({ STORE: ['Sold'], SHARED: [] });
});

test('only the author changes, shares or deletes a design, and sees with whom it is shared', async () => {
  const item = { id: (await add('Mine', 'store')).id, season };
  const sharing = { ...item, userIds: [game.ben.id] };
  const attempts = [
    game.ben.send(designs.DELETE_PLAYER_VERSION, item),
    game.ben.send(designs.CHANGE_PLAYER_VERSION_ACCESS, { ...item, access: 'community' }),
    game.ben.send(designs.SHARE_PLAYER_VERSION, sharing),
    game.ben.send(designs.UNSHARE_PLAYER_VERSION, sharing),
  ];
  for (const { errors } of await Promise.all(attempts))
    expect(errors?.[0]?.message).toContain('Only the author');

  await game.ana.ask(designs.SHARE_PLAYER_VERSION, sharing);
  const sharedWith = async (user: TestUser, text: string) =>
    (await user.ask(designs.PLAYER_VERSION_SHARED_USERS_LIST, { ...item, text })).users.map(({ id }) => id);
  expect(await sharedWith(game.ana, 'BEN')).toEqual([game.ben.id]);
  expect(await sharedWith(game.ana, 'zoe')).toEqual([]);
  expect(await sharedWith(game.ben, '')).toEqual([]);
});

test("a like toggles, and another user's private design cannot be liked", async () => {
  const like = async (versionId: string) =>
    (await game.ben.ask(designs.LIKE_PLAYER_VERSION, { versionId, season, created })).likePlayerVersion;
  const seenBy = async (user: TestUser) =>
    (await user.ask(designs.COMMUNITY_RARITY_QUERY, { text: '', season })).versions;
  const { id } = await add('Open', 'community');
  expect(await like(id)).toBe(true);
  expect(await seenBy(game.ben)).toMatchObject([{ likesCount: 1, meLikes: true }]);
  expect(await seenBy(game.ana)).toMatchObject([{ likesCount: 1, meLikes: false }]);
  expect(await like(id)).toBe(false);
  expect(await seenBy(game.ben)).toMatchObject([{ likesCount: 0, meLikes: false }]);
  await expect(like((await add('Hidden', 'private')).id)).rejects.toThrow('no such item');
});

test('users without a rank are offered for sharing only when searched for', async () => {
  game.server.services.db.run('UPDATE users SET likesCount = 4 WHERE id = :id', { id: game.ana.id });
  expect((await game.ana.ask(ALL_USERS_QUERY, {})).users).toMatchObject([{ id: game.ana.id, nodeRank: 4 }]);
  const { users } = await game.ana.ask(ALL_USERS_SEARCH_QUERY, { text: game.ben.username });
  expect(users[0]).toMatchObject({ id: game.ben.id, nodeRank: 0 });
});

/*
 * Tests assets, templates and starters through the documents that the app itself sends. Uploads go
 * through the server like a client's, while the game's own pictures are written straight to the
 * database. A group is inserted before each test, because the mutation that adds an asset refuses
 * an unknown one.
 */
import { beforeEach, describe, expect, test } from 'vitest';

import * as documents from '../../app/api/documents/library.ts';
import { assetGroupIds } from '../../app/game/tables.ts';
import { newId } from '../base/newId.ts';
import { saveTemplate as save } from '../testing/libraryActs.ts';
import { plainPicture } from '../testing/plainPicture.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import { post } from '../testing/socialActs.ts';
import type { TestUser } from '../testing/TestUser.ts';
import { addAsset } from './assets.ts';

const server = await serverForEachTest();
const { db } = server.services;
const groupId = assetGroupIds.backgrounds;
/**
 * Where a test expects 40 by 50, the server took the size from this picture and not from the
 * client.
 */
const picture = await plainPicture(40, 50);

/**
 * Each upload gets a new path, so the same bytes sent twice remain two files with their own
 * owners.
 */
const upload = (user: TestUser, bytes = picture) =>
  user.upload('main', `/users/${user.id}/clean/${newId()}`, bytes);

beforeEach(() => {
  db.insert('asset_groups', { id: groupId, name: 'Backgrounds', imagePath: '/pictures/a.png', position: 1 });
});

describe('assets', () => {
  // Calls addAsset directly and without an author, which puts the asset in the game's own list.
  // Nothing checks the two paths on this way, so no files have to exist there.
  function addOwnPicture(title: string) {
    const paths = { imagePath: '/pictures/a.png', thumbImagePath: '/pictures/b.png' };
    return addAsset(db, { groupId, name: title, title, ...paths, width: 1, height: 1 });
  }

  // Takes the way of a client, including all checks. The changes are spread last, so a test can
  // replace any variable, such as one path with another user's file.
  async function addUpload(user: TestUser, changes: object = {}) {
    const paths = { imagePath: await upload(user), thumbImagePath: await upload(user) };
    const variables = { groupId, name: 'file.png', title: 'Mine', ...paths, ...changes };
    return (await user.ask(documents.ADD_ASSET, variables)).addAsset;
  }

  test('groups are sorted by order, highest first, without the hidden ones', async () => {
    db.insert('asset_groups', { id: 'top', name: 'Top', imagePath: '/pictures/top.png', position: 5 });
    // With position 9 this group would come first, so it is absent only if the hidden groups are
    // filtered out.
    db.insert('asset_groups', { id: 'hidden', name: 'Hidden', imagePath: '', position: 9, hidden: true });
    const { groups } = await (await server.addUser('anonymous')).ask(documents.ASSET_GROUPS);
    // toMatchObject also compares the length of an array, so a third group would fail here.
    expect(groups).toMatchObject([
      { id: 'top', order: 5, imagePath: `${server.url}/pictures/top.png` },
      { id: groupId },
    ]);
  });

  test("the game's own and the uploads are two lists, searched and paged", async () => {
    const mia = await server.addUser();
    ['Côte', 'Dusk', 'Scotland'].forEach(addOwnPicture);
    for (const title of ['Older', 'Newer']) await addUpload(mia, { title });
    // Each case pairs the variables with the titles in their expected order. COT finds Côte and
    // Scotland, because the search ignores case and accents and also matches inside a word. With
    // first 1 and offset 1, Côte is skipped and the page ends after Dusk.
    const cases: [object, string[]][] = [
      [{}, ['Côte', 'Dusk', 'Scotland']],
      [{ custom: false, search: 'COT' }, ['Côte', 'Scotland']],
      [{ first: 1, offset: 1 }, ['Dusk']],
      [{ custom: true }, ['Newer', 'Older']],
      [{ groupId: 'unknown' }, []],
    ];
    // The variables serve as the message of the assertion, so that a failure names its case.
    for (const [variables, titles] of cases) {
      const { assets } = await mia.ask(documents.ASSETS, { groupId, ...variables });
      expect(
        assets.map(({ title }) => title),
        JSON.stringify(variables),
      ).toEqual(titles);
    }
  });

  // Each row holds the sent size and the resulting one. A missing, zero or negative size falls
  // back to that of the picture.
  test.each([
    [
      { width: 400, height: 500 },
      { width: 400, height: 500 },
    ],
    [{}, { width: 40, height: 50 }],
    [
      { width: 0, height: -1 },
      { width: 40, height: 50 },
    ],
  ])('an upload sent with %j has the size %j', async (sent, size) => {
    const asset = await addUpload(await server.addUser(), sent);
    expect(asset).toMatchObject(size);
    // Fetching the address shows that the stored path came back as a URL that leads to the file.
    expect((await fetch(asset.imagePath)).ok).toBe(true);
  });

  test('adding an upload needs a verified user, a group and an own picture', async () => {
    const [mia, leo] = [await server.addUser(), await server.addUser('unverified')];
    await expect(addUpload(leo)).rejects.toThrow('Verify');
    await expect(addUpload(mia, { groupId: 'unknown' })).rejects.toThrow('no such group');
    // Leo's file does exist, but the caller isn't its owner, so the refusal is the same as for an
    // address that the server doesn't know.
    await expect(addUpload(mia, { imagePath: await upload(leo) })).rejects.toThrow('Upload the file');
    await expect(addUpload(mia, { thumbImagePath: 'http://elsewhere.example/a.png' })).rejects.toThrow(
      'Upload the file',
    );
  });
});

describe('templates', () => {
  // Asks all four searches as one user, so an expectation shows where a template appears and also
  // where it doesn't.
  async function tabsOf(user: TestUser, text = '') {
    const names = async (document: typeof documents.MY_TEMPLATES_QUERY) =>
      (await user.ask(document, { text })).templates.map(({ name }) => name);
    return {
      my: await names(documents.MY_TEMPLATES_QUERY),
      community: await names(documents.COMMUNITY_TEMPLATES_QUERY),
      store: await names(documents.STORE_TEMPLATES_QUERY),
      shared: await names(documents.SHARED_TEMPLATES_QUERY),
    };
  }

  // An unverified user can save a template, whereas adding an asset needs a verified one.
  test('the server sets the version, and the size from the picture', async () => {
    const mia = await server.addUser('unverified');
    const template = await save(mia, 'Derby', 'private');
    expect(template).toMatchObject({
      version: 2,
      width: 40,
      height: 50,
      likesCount: 0,
      author: { id: mia.id },
    });
    // The document is UTF-16LE. Decoded as UTF-8, the two characters would come out with a null
    // character after each.
    expect(Buffer.from(await (await fetch(template.contentPath)).arrayBuffer()).toString('utf16le')).toBe(
      '{}',
    );
  });

  test('saving needs an account, a known access level and two uploads', async () => {
    const mia = await server.addUser();
    await expect(save(await server.addUser('anonymous'), 'A', 'private')).rejects.toThrow('Sign up');
    await expect(save(mia, 'A', 'public')).rejects.toThrow('access level');
    // The text file belongs to Mia but has no width and height, so it passes the ownership check
    // and fails the picture check.
    await expect(save(mia, 'A', 'private', { url: await upload(mia, Buffer.from('text')) })).rejects.toThrow(
      'not a picture',
    );
    await expect(save(mia, 'A', 'private', { contentPath: null })).rejects.toThrow('Upload the file');
    // None of the refused attempts may leave a template behind.
    expect((await tabsOf(mia)).my).toEqual([]);
  });

  test('the access level and sharing decide who sees a template', async () => {
    const [mia, leo] = [await server.addUser(), await server.addUser('verified', 'leo')];
    await save(mia, 'Draft', 'private');
    const gift = await save(mia, 'Gift', 'community');
    const { id } = await save(mia, 'Premium', 'store');
    const sharedWith = async () =>
      (await mia.ask(documents.TEMPLATE_SHARED_USERS_LIST, { id, text: '' })).users;
    // Authors find their own templates at every access level, the last saved first.
    expect((await tabsOf(mia)).my).toEqual(['Premium', 'Gift', 'Draft']);
    expect(await tabsOf(mia, 'gif')).toEqual({ my: ['Gift'], community: ['Gift'], store: [], shared: [] });

    await mia.ask(documents.SHARE_TEMPLATE, { id, userIds: [leo.id] });
    // The private draft appears nowhere for Leo. Premium is listed twice, because sharing adds it
    // to the shared tab without taking it out of the store.
    expect(await tabsOf(leo)).toEqual({
      my: [],
      community: ['Gift'],
      store: ['Premium'],
      shared: ['Premium'],
    });
    expect((await leo.ask(documents.STORE_TEMPLATES_QUERY, { text: '' })).templates).toMatchObject([
      { sharedToMe: true },
    ]);
    expect(await sharedWith()).toMatchObject([{ username: 'leo' }]);

    await mia.ask(documents.UNSHARE_TEMPLATE, { id, userIds: [leo.id] });
    await mia.ask(documents.CHANGE_TEMPLATE_ACCESS, { id, access: 'community' });
    expect(await mia.ask(documents.DELETE_TEMPLATE, { id: gift.id })).toEqual({ deleteTemplate: true });
    // Gift is deleted, and Premium has moved from the store to the community and is no longer
    // shared, which leaves a single entry.
    expect(await tabsOf(leo)).toEqual({ my: [], community: ['Premium'], store: [], shared: [] });
    expect(await sharedWith()).toEqual([]);
  });

  test('only the author can change, share or delete a template', async () => {
    const [mia, leo] = [await server.addUser(), await server.addUser()];
    // A store template is visible to Leo, so the refusals below depend on who wrote it and not on
    // who can see it.
    const { id } = await save(mia, 'Premium', 'store');
    // These are functions so that a request starts only when the loop awaits it. Promises made
    // here could reject before anything handles them.
    const attempts = [
      () => leo.ask(documents.DELETE_TEMPLATE, { id }),
      () => leo.ask(documents.CHANGE_TEMPLATE_ACCESS, { id, access: 'community' }),
      () => leo.ask(documents.SHARE_TEMPLATE, { id, userIds: [leo.id] }),
      () => leo.ask(documents.UNSHARE_TEMPLATE, { id, userIds: [leo.id] }),
    ];
    for (const attempt of attempts) await expect(attempt()).rejects.toThrow('Only the author');
  });

  test('a like toggles, and the count follows', async () => {
    const [mia, leo] = [await server.addUser(), await server.addUser()];
    const { id } = await save(mia, 'Gift', 'community');
    // The same request is sent twice: the first sets the like and the count 1, the second takes
    // both back to false and 0.
    for (const liked of [true, false]) {
      expect(await leo.ask(documents.LIKE_TEMPLATE, { id, created: '' })).toEqual({ likeTemplate: liked });
      const { templates } = await leo.ask(documents.COMMUNITY_TEMPLATES_QUERY, { text: '' });
      expect(templates).toMatchObject([{ meLikes: liked, likesCount: Number(liked) }]);
    }
  });

  test('starters contain no private template of another user, and their ids are unique', async () => {
    const [mia, leo] = [await server.addUser(), await server.addUser()];
    await save(leo, 'Secret', 'private');
    const { id, url, contentPath } = await save(mia, 'Gift', 'community');
    const { assetStarters } = await mia.ask(documents.GET_ASSET_STARTERS);
    // Gift is listed twice, once from the community and once among Mia's own templates. Leo's
    // private template would be a further entry and break the match.
    expect(assetStarters).toMatchObject([
      { type: 'template', url },
      {
        type: 'private_template',
        url,
        contentPath,
        templateVersion: 2,
        width: 40,
        height: 50,
      },
    ]);
    // The template and its two starters need three different ids, because the app's cache would
    // merge entries with the same id.
    expect(new Set([id, ...assetStarters.map((starter) => starter.id)]).size).toBe(3);
  });

  test('posts and templates made from starters store the ids of the asset and the template', async () => {
    const mia = await server.addUser();
    const paths = { imagePath: '/pictures/a.png', thumbImagePath: '/pictures/b.png' };
    const asset = addAsset(db, { groupId, name: 'Dusk', title: 'Dusk', ...paths, width: 1, height: 1 });
    const template = await save(mia, 'Mine', 'private');
    // One asset and one private template exist, so the starters are exactly a background followed
    // by Mia's own template.
    const [background, own] = (await mia.ask(documents.GET_ASSET_STARTERS)).assetStarters;
    // This is one asset under two ids, with the starter's prefix and without it. Both lead to the
    // same asset, which is therefore stored once.
    const assets = [background!.id, asset.id];
    const assetIds = JSON.stringify([asset.id]);

    await post(mia, '', { assets, templateId: own!.id });
    expect(db.get('SELECT * FROM post_sources')).toMatchObject({ templateId: template.id, assetIds });
    const { id } = await save(mia, 'Next', 'private', { assets: [background!.id] });
    expect(db.get('SELECT assetIds FROM templates WHERE id = :id', { id })).toEqual({ assetIds });
  });
});

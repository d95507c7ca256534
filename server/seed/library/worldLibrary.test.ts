import { afterAll, expect, test } from 'vitest';

import {
  ASSET_GROUPS,
  ASSETS,
  GET_ASSET_STARTERS,
  MY_TEMPLATES_QUERY,
  STORE_TEMPLATES_QUERY,
} from '../../../app/api/documents/library.ts';
import { assetGroupIds } from '../../../app/game/tables.ts';
import { providerPagePath } from '../../../app/platform/backend/protocol.ts';
import { issueTicket } from '../../accounts/providerAccounts.ts';
import { findRecipe } from '../../pictures/pictureFamilies.ts';
import { sceneAt } from '../../pictures/scenes/storedScenes.ts';
import { startTestServer } from '../../testing/testServer.ts';
import { Visitor } from '../../testing/Visitor.ts';
import { regulars } from '../community/people.ts';

const server = await startTestServer({ seed: true });
afterAll(server.close);
const { db } = server.services;
const newUser = await server.addUser('anonymous');

/** Doesn't draw the picture, since drawing all of them would take minutes. */
function hasPicture(url: string): boolean {
  const path = url.replace(`${server.url}/pictures/`, '');
  return findRecipe(path, sceneAt(db, path)) !== undefined;
}

async function storedTexts(condition: string): Promise<string[]> {
  const rows = db.all<{ contentPath: string }>(`SELECT contentPath FROM templates WHERE ${condition}`);
  const answers = await Promise.all(rows.map(({ contentPath }) => fetch(server.url + contentPath)));
  return Promise.all(
    answers.map(async (answer) => Buffer.from(await answer.arrayBuffer()).toString('utf16le')),
  );
}

test('the groups that the app opens by id exist, and so does every picture in any group', async () => {
  const { groups } = await newUser.ask(ASSET_GROUPS);
  expect(groups.map(({ id }) => id)).toEqual(expect.arrayContaining(Object.values(assetGroupIds)));
  for (const { id: groupId, name, imagePath } of groups) {
    expect(hasPicture(imagePath), name).toBe(true);
    expect((await newUser.ask(ASSETS, { groupId, first: 10 })).assets, name).toHaveLength(10);
  }
  const assets = db.all<{ imagePath: string; thumbImagePath: string }>('SELECT * FROM assets');
  const urls = assets
    .flatMap((asset) => [asset.imagePath, asset.thumbImagePath])
    .map((path) => server.url + path);
  expect(urls.filter((url) => !hasPicture(url))).toEqual([]);
});

test('a new user has three rows of starters, and their previews can be drawn', async () => {
  const { assetStarters } = await newUser.ask(GET_ASSET_STARTERS);
  expect([...new Set(assetStarters.map(({ type }) => type))]).toEqual([
    'background',
    'template',
    'background_community',
  ]);
  const templates = assetStarters.filter(({ type }) => type === 'template');
  for (const answer of await Promise.all(templates.map(({ thumb }) => fetch(thumb))))
    expect(answer.status, answer.url).toBe(200);
});

test('the store begins with templates that a new user can use', async () => {
  const { templates } = await newUser.ask(STORE_TEMPLATES_QUERY, { text: '' });
  const usable = templates.map(({ sharedToMe }) => sharedToMe);
  expect(usable).toEqual([true, true, true, true, false]);
});

test('the templates contain every kind of layer, each with a unique id', async () => {
  const kinds = ['text', 'editablePlayer', 'lightPlayer', 'squad', 'image', 'shape'];
  const documents = (await storedTexts('version = 2')).map((text) => JSON.parse(text));
  for (const document of documents) {
    const ids = kinds.flatMap((kind) =>
      document[kind].items.map((layer: { id: string }) => Number(layer.id)),
    );
    expect(ids.toSorted((a, b) => a - b)).toEqual(
      Array.from({ length: document.id.id }, (_, index) => index),
    );
    expect(document.utf16).toBe('🙂');
  }
  expect(kinds.filter((kind) => documents.some((document) => document[kind].items.length > 0))).toEqual(
    kinds,
  );
});

test('one template is in the old format, with an empty text', async () => {
  const [old] = await storedTexts('version IS NULL');
  expect(JSON.parse(old!).text.texts).toContainEqual(expect.objectContaining({ text: '' }));
});

test('every picture in a template has a complete URL and exists', async () => {
  const urls = (await storedTexts('true')).join().match(/[^"]*\/pictures\/[^"]+/g)!;
  expect(urls.filter((url) => !hasPicture(url))).toEqual([]);
});

test("a visitor can sign in as a seeded user, and has that user's private templates", async () => {
  const { id, username } = regulars[0]!;
  expect(await (await server.stranger.fetch(providerPagePath('google'))).text()).toContain(
    `value="${username}"`,
  );
  const ticket = issueTicket(server.services, 'google', username);
  const { token } = await server.stranger.call('/auth/sign-in', {
    credential: { kind: 'provider', provider: 'google', ticket },
  });
  const visitor = new Visitor(server.url, token);
  expect((await visitor.call('/records/read', { path: `users/${id}` })).value).toMatchObject({
    username,
    active: true,
  });
  expect((await visitor.ask(MY_TEMPLATES_QUERY, { text: '' })).templates).toContainEqual(
    expect.objectContaining({ access: 'private' }),
  );
});

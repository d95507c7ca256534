import { readFile } from 'node:fs/promises';
import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';

import { USER_PLAYERS } from '../../app/api/documents/players.ts';
import { currentSeason } from '../../app/game/seasons.ts';
import { giveCard } from '../../server/players/ownCards.ts';
import { readPlayers } from '../../server/players/players.ts';
import { saveDesign } from '../../server/testing/libraryActs.ts';
import { plainPicture } from '../../server/testing/plainPicture.ts';
import * as acts from '../../server/testing/socialActs.ts';
import { button, openProfile, sees } from '../stage/accountSteps.ts';
import { appForTests } from '../stage/appForTests.ts';
import { enter, goBack, screen } from '../stage/appSteps.ts';
import { centreOf, drag } from '../stage/dragSteps.ts';
import { walk, withUnseenSteps } from '../stage/tourSteps.ts';
import {
  apply,
  choosePlayer,
  colorAt,
  difference,
  layers,
  openEditor,
  panel,
  panelAtRest,
  post,
  pressMenu,
} from './editorSteps.ts';

const stage = await appForTests({ seed: true });

const element = (card: Locator, name: string) => card.getByTestId(`card-${name}`);
const pictureOf = (place: Locator) => place.locator('img').first().getAttribute('src');

async function addCard(page: Page) {
  await pressMenu(page, 'player');
  await choosePlayer(page, 0);
  await element(panel(page), 'Rating').waitFor();
}

async function enterName(page: Page, name: string) {
  await page.getByRole('textbox', { name: 'Edit name' }).fill(name);
  await button(page, /^ok$/i).click();
}

test('a tap edits each kind of element, and the posted card looks as on the panel', async () => {
  const [ana] = await acts.addUsers(stage.server, 'ana');
  const { page, errors } = await openEditor(stage, { as: ana.id });
  const card = layers(page);
  await addCard(page);

  await element(card, 'Name').click();
  await enterName(page, 'Ana');
  for (const [name, key] of [
    ['Rating', 'Home'],
    ['PaceLabel', 'End'],
  ] as const) {
    await element(card, name).click();
    await page.getByRole('radiogroup').press(key);
    await button(page, 'Confirm').click();
  }
  await expect
    .poll(() => Promise.all(['Name', 'Rating', 'Pace'].map((name) => element(card, name).innerText())))
    .toEqual(['Ana', '??', '99']);

  const changes = async (place: Locator, edit: () => Promise<unknown>) => {
    const before = await pictureOf(place);
    await edit();
    await panel(page).waitFor();
    await expect.poll(() => pictureOf(place)).not.toBe(before);
  };
  await changes(element(card, 'Nation'), async () => {
    await card.getByRole('button', { name: 'Nation' }).press('Enter');
    await button(page, 'Change').click();
    await button(page, 'Albania').click();
  });
  await element(card, 'Image').click();
  await button(page, 'From existing player').click();
  await screen(page, 'playersList').waitFor();
  await goBack(page);
  await panel(page).waitFor();
  await card.getByRole('progressbar').waitFor({ state: 'detached' });
  await changes(element(card, 'Image'), async () => {
    await element(card, 'Image').click();
    await button(page, 'From existing player').click();
    await choosePlayer(page, 1);
  });
  await changes(card, async () => {
    await pressMenu(page, 'rarity');
    await button(page, 'Ice Cold').click();
  });

  // Neither the drag nor the tap that selects the card opens the element under the finger.
  const from = await centreOf(element(card, 'Image'));
  await drag(page, from, { x: from.x - 50, y: from.y });
  await pressMenu(page, 'close');
  await element(card, 'Rating').tap();
  await pressMenu(page, 'close');
  expect(await page.getByRole('dialog').count()).toBe(0);

  const shown = await panelAtRest(page);
  await apply(page);
  expect(await difference(shown, await post(stage, page))).toBeLessThan(0.005);
  expect(errors).toEqual([]);
});

test('a shape is in front of a card or behind it, as in the list of layers, also in the post', async () => {
  const [bea] = await acts.addUsers(stage.server, 'bea');
  const { page, errors } = await openEditor(stage, { as: bea.id });
  const green = [76, 255, 11, 255];
  const centre = async () => colorAt(await panel(page).screenshot(), 0.5, 0.5);
  await addCard(page);
  await pressMenu(page, 'close');
  await pressMenu(page, 'shape');
  await expect.poll(centre).toEqual(green);

  await button(page, 'Layers').click();
  const shape = page.getByTestId('tile-1');
  await shape.getByLabel('Send backward').click();
  await expect.poll(centre).not.toEqual(green);
  await shape.getByLabel('Bring forward').click();
  await expect.poll(centre).toEqual(green);

  await apply(page);
  expect(await colorAt(await post(stage, page), 0.5, 0.5)).toEqual(green);
  expect(errors).toEqual([]);
});

test('the large picture shows only the card on a transparent background, and a missing picture is an error', async () => {
  const { page, errors } = await openEditor(stage);
  await addCard(page);
  await page.route('**/large/faces/**', (route) => route.abort());
  await pressMenu(page, 'Download 4K');
  await sees(page, 'Unable to save image');
  await layers(page).getByRole('progressbar').waitFor({ state: 'detached' });
  await page.unrouteAll();

  const download = page.waitForEvent('download');
  await pressMenu(page, 'Download 4K');
  const file = await readFile(await (await download).path());
  expect(await sharp(file).metadata()).toMatchObject({ format: 'png', width: 2064, height: 2864 });
  expect((await colorAt(file, 0.01, 0.01))[3]).toBe(0);
  await layers(page).getByRole('progressbar').waitFor({ state: 'detached' });

  await pressMenu(page, 'close');
  const onPanel = await sharp(file).flatten({ background: '#102040' }).toBuffer();
  await expect.poll(async () => difference(await layers(page).screenshot(), onPanel)).toBeLessThan(0.05);
  expect(errors).toEqual([]);
});

test("the first card has a tour, which follows that of the header's new buttons", async () => {
  const unseen = withUnseenSteps('LightPlayer', 'LayersButton', 'ApplyButton');
  const { page, errors } = await openEditor(stage, unseen);
  await addCard(page);
  await walk(page, 3);
  expect(errors).toEqual([]);
});

test('the owner of a card pays for edits, but not for those that fail', async () => {
  const { db } = stage.server.services;
  const me = await stage.server.addUser();
  const [model] = readPlayers(
    db,
    `SELECT * FROM players WHERE season = '${currentSeason}' AND ownerId IS NULL LIMIT 1`,
    {},
  );
  giveCard(db, me.id, model!, Date.now());
  db.run('UPDATE users SET coins = 470 WHERE id = :id', { id: me.id });
  await saveDesign(me, 'Derby day', 'store');
  const stored = async () => (await me.ask(USER_PLAYERS, { id: me.id })).players[0]!;
  const { page, errors } = await enter(stage, { as: me.id });
  const editor = screen(page, 'playerEditor');
  const hasCoins = (coins: number) => sees(page, new RegExp(`^${coins}$`));
  const buy = async (title: string) => {
    await pressMenu(page, title);
    await button(page, 'Next').click();
  };
  await openProfile(page);
  await page.getByRole('tab', { name: /cards/i }).click();
  await button(page, 'Change').click();
  await hasCoins(470);

  stage.server.faults.add({ path: '/', body: 'EDIT_PLAYER', status: 400 });
  await buy('name');
  await enterName(page, 'Refused');
  await sees(page, 'Unable to edit name please try again');
  expect(await element(editor, 'Name').innerText()).toBe(model!.shortname);

  await element(editor, 'Name').click();
  await sees(page, "It'll cost you 90 Kovira coins");
  await button(page, 'Next').click();
  await enterName(page, 'Ana');
  await hasCoins(380);
  await buy('name');
  await enterName(page, 'Ana');

  await buy('photo');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photo from Library').click();
  await (
    await chooser
  ).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: await plainPicture(400, 400) });
  await button(page, 'Choose').click();
  await sees(page, 'Choose Your Player Extraction Method');
  await button(page, 'Cancel').click();
  await button(page, 'Done').click();
  await hasCoins(250);
  const { thumbAvatar } = await stored();
  const thumb = await (await fetch(thumbAvatar!)).arrayBuffer();
  expect(await sharp(thumb).metadata()).toMatchObject({ width: 100, height: 100 });

  stage.server.faults.add({ path: '/', body: 'SET_PLAYER_VERSION', status: 400 });
  await buy('rarity');
  await button(page, 'Derby day').click();
  await sees(page, 'Unable to edit card please try again');
  await hasCoins(0);
  await pressMenu(page, 'rarity');
  await button(page, 'Derby day').click();
  await expect.poll(stored).toMatchObject({ shortname: 'Ana', playerVersion: { name: 'Derby day' } });

  await editor.getByRole('progressbar').waitFor({ state: 'detached' });
  await pressMenu(page, 'nation');
  await sees(page, 'Not enough Kovira coins to change the nationality just yet.');
  expect(await button(page, 'Next').count()).toBe(0);
  await button(page, 'Cancel').click();
  await goBack(page);
  await sees(page, /^Ana$/);
  expect(errors).toEqual([]);
});

import { readFile } from 'node:fs/promises';

import type { Page, Route } from 'playwright-core';
import sharp from 'sharp';
import { beforeAll, expect, test } from 'vitest';

import { tourSteps } from '../../app/tours/tourSteps.ts';
import { playerFace } from '../../server/pictures/pictureUrls.ts';
import { button, sees } from '../stage/accountSteps.ts';
import { appForTests } from '../stage/appForTests.ts';
import { goBack, screen } from '../stage/appSteps.ts';
import { drag } from '../stage/dragSteps.ts';
import { walk } from '../stage/tourSteps.ts';
import {
  apply,
  colorAt,
  controls,
  difference,
  layers,
  openEditor,
  panel,
  panelAtRest,
  pressMenu,
} from './editorSteps.ts';

const GROUND = [16, 32, 64, 255];
const RED = [255, 0, 0, 255];
const BLUE = [0, 0, 255, 255];
const YELLOW = [255, 255, 0, 255];
const WHITE = [255, 255, 255, 255];
const BLACK = [0, 0, 0, 255];
const TRY_AGAIN = /try again/i;

const stage = await appForTests({ seed: true });
/** Red on the left, blue on the right, and twice as wide as high. */
let flag: Buffer;
/** A person in front of a red wall. */
let portrait: Buffer;

beforeAll(async () => {
  flag = await sharp({ create: { width: 400, height: 400, channels: 3, background: 'red' } })
    .extend({ right: 400, background: 'blue' })
    .png()
    .toBuffer();
  const face = await fetch(stage.server.url + playerFace(7, 1).avatar);
  portrait = await sharp(await face.arrayBuffer())
    .flatten({ background: 'red' })
    .png()
    .toBuffer();
});

const sheet = (page: Page) => page.getByTestId('bottom-sheet');
const spinner = (page: Page) => panel(page).getByRole('progressbar');

async function choose(page: Page, menuButton: string, entry: string) {
  await pressMenu(page, menuButton);
  await sheet(page).getByLabel(entry, { exact: true }).click();
}

async function choosePhoto(page: Page, menuButton: string, buffer: Buffer) {
  const chooser = page.waitForEvent('filechooser');
  await choose(page, menuButton, 'photo');
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer });
}

const pickFirst = (page: Page, route: 'playersList' | 'assetsGroup') =>
  (route === 'playersList'
    ? screen(page, route).getByRole('button', { name: /\d\d [A-Z]+$/ })
    : screen(page, route).getByRole('group').getByRole('button')
  )
    .first()
    .click();

/**
 * Waits for a colour at a position in fractions of the panel. A new picture fills the middle half of the
 * panel.
 */
const shows = (page: Page, across: number, down: number, color: number[]) =>
  expect
    .poll(async () => colorAt(await panel(page).screenshot(), across, down), { timeout: 60_000 })
    .toEqual(color);

test('a photo is flipped, outlined, tinted, replaced through the cropper, cropped, saved and filtered', async () => {
  const { page, open, errors } = await openEditor(stage);
  await pressMenu(page, 'image');
  // "Back" closes the screen that covered the sheet.
  await open('feedback');
  await page.goBack();
  await screen(page, 'feedback').waitFor({ state: 'detached' });
  await sheet(page).getByLabel('close', { exact: true }).click();
  await sheet(page).waitFor({ state: 'detached' });
  await choosePhoto(page, 'image', flag);
  await shows(page, 0.35, 0.5, RED);
  await shows(page, 0.35, 0.33, GROUND);
  await pressMenu(page, 'flip');
  await shows(page, 0.35, 0.5, BLUE);

  await pressMenu(page, 'tint color');
  await controls(page).getByLabel('#000000').click();
  await shows(page, 0.35, 0.5, BLACK);
  await controls(page).getByLabel('No color').click();
  await shows(page, 0.35, 0.5, BLUE);

  await pressMenu(page, 'border');
  await controls(page).getByRole('slider').press('End');
  await shows(page, 0.4, 0.345, WHITE);

  await choosePhoto(page, 'replace', await sharp(flag).flop().png().toBuffer());
  await button(page, 'Choose').click();
  await shows(page, 0.35, 0.5, RED);

  await pressMenu(page, 'crop');
  const area = page.getByLabel('Crop area');
  await area.hover();
  const { x, y, width, height } = (await area.boundingBox())!;
  await drag(page, { x: x + width, y: y + height }, { x: x + 0.4 * width, y: y + height });
  await button(page, 'Choose').click();
  await shows(page, 0.45, 0.5, BLUE);
  await shows(page, 0.27, 0.5, WHITE);

  const download = page.waitForEvent('download');
  await pressMenu(page, 'download');
  expect(await colorAt(await readFile(await (await download).path()), 0.9, 0.5)).toEqual(BLUE);

  await pressMenu(page, 'filter');
  await button(page, 'Invert').click();
  // The second tap must not reach the editor's own "Apply".
  await button(page, 'Apply').dblclick({ delay: 60 });
  await screen(page, 'imageFilter').waitFor({ state: 'detached' });
  await shows(page, 0.45, 0.5, YELLOW);
  expect(await layers(page).count()).toBe(1);

  await pressMenu(page, 'close');
  const shown = await panelAtRest(page);
  await apply(page);
  await expect.poll(async () => difference(shown, await panel(page).screenshot())).toBeLessThan(0.005);
  expect(errors).toEqual([]);
});

test('a face and an asset are added, one replaces the other, and a cancelled picker changes nothing', async () => {
  const { page, errors } = await openEditor(stage);
  await choose(page, 'image', 'Faces');
  await pickFirst(page, 'playersList');
  await pressMenu(page, 'shadow');
  await pressMenu(page, 'border');
  const face = await panelAtRest(page);

  await choose(page, 'replace', 'Clubs');
  await pickFirst(page, 'assetsGroup');
  await button(page, 'border').waitFor();
  await expect.poll(async () => difference(face, await panel(page).screenshot())).toBeGreaterThan(0.02);

  await choose(page, 'replace', 'Faces');
  await screen(page, 'playersList').waitFor();
  await goBack(page);
  await pressMenu(page, 'close');
  await choose(page, 'image', 'Nations');
  await pickFirst(page, 'assetsGroup');
  await expect.poll(() => layers(page).count()).toBe(2);
  expect(errors).toEqual([]);
});

test('the background is removed in each of the three ways, and a sticker is made and saved', async () => {
  const { page, errors } = await openEditor(stage);
  for (const way of ['AI Remove BG', 'Standard Extraction', 'AI Extraction']) {
    await choosePhoto(page, 'image', portrait);
    await shows(page, 0.3, 0.35, RED);
    // The device does this without the server.
    await page.context().setOffline(way === 'Standard Extraction');
    if (way === 'AI Remove BG') await pressMenu(page, way);
    else await pressMenu(page, 'extract player').then(() => button(page, way).click());
    await shows(page, 0.3, 0.35, GROUND);
    expect(await colorAt(await panel(page).screenshot(), 0.5, 0.5)).not.toEqual(GROUND);
    await button(page, 'Delete layer').click();
  }

  const download = page.waitForEvent('download', { timeout: 120_000 });
  await pressMenu(page, 'AI Sticker');
  await pickFirst(page, 'playersList');
  await sees(page, 'Heads up!');
  expect(await sharp(await (await download).path()).metadata()).toMatchObject({ width: 1024, height: 1024 });
  expect([await layers(page).count(), await spinner(page).count(), errors]).toEqual([1, 0, []]);
});

test('a failure shows a message and leaves the layer unchanged', async () => {
  const { page, errors } = await openEditor(stage);
  async function fails(start: () => Promise<unknown>, message: string | RegExp = TRY_AGAIN) {
    await start();
    await page.getByText(message).click({ timeout: 60_000 });
    await page.getByText(message).waitFor({ state: 'hidden' });
    await shows(page, 0.35, 0.5, RED);
  }
  await choosePhoto(page, 'image', flag);
  await choosePhoto(page, 'replace', Buffer.from('No picture at all'));
  await sees(page, "isn't an image we can open");
  await button(page, 'OK').click();
  await fails(() => pressMenu(page, 'AI Remove BG'), 'Nothing in this picture stands out');

  await pressMenu(page, 'extract player');
  await fails(() => button(page, 'Standard Extraction').click(), "We couldn't find a person");

  await page.route('**/ai/*', (route) => route.abort());
  await pressMenu(page, 'extract player');
  await fails(() => button(page, 'AI Extraction').click());

  await button(page, 'Delete layer').click();
  await pressMenu(page, 'AI Sticker');
  await pickFirst(page, 'playersList');
  await sees(page, TRY_AGAIN);
  await spinner(page).waitFor({ state: 'detached' });
  expect([await layers(page).count(), errors]).toEqual([1, []]);
});

test('a crop and a texture that fail show a message', async () => {
  const { page, errors } = await openEditor(stage);
  await choosePhoto(page, 'image', flag);
  await page.evaluate(() => (HTMLCanvasElement.prototype.toBlob = (done) => done(null)));
  await pressMenu(page, 'crop');
  await button(page, 'Choose').click();
  await sees(page, TRY_AGAIN);

  await pressMenu(page, 'close');
  await pressMenu(page, 'shape');
  await pressMenu(page, 'color');
  await controls(page).getByRole('tab', { name: 'TEXTURE' }).click();
  const chooser = page.waitForEvent('filechooser');
  await controls(page).getByLabel('Your photo').click();
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: flag });
  await button(page, 'Choose').click();
  await sees(page, 'could not be encoded');
  expect(errors).toEqual([]);
});

test('a late response changes only its own layer, for which "Apply" waits; a missing picture shows a message', async () => {
  const { page, errors } = await openEditor(stage);
  const held: Route[] = [];
  await page.route('**/ai/*', (route) => void held.push(route));
  const blue = await sharp(flag).extract({ left: 400, top: 0, width: 400, height: 200 }).png().toBuffer();
  const responses = [portrait, blue];
  for (const requestCount of [1, 2]) {
    await choosePhoto(page, 'image', flag);
    await pressMenu(page, 'AI Remove BG');
    await spinner(page).waitFor();
    await expect.poll(() => held.length).toBe(requestCount);
    await (requestCount === 1 ? button(page, 'Delete layer').click() : pressMenu(page, 'close'));
  }
  await button(page, 'Apply').click();
  for (const [index, route] of held.entries()) await route.fulfill({ body: responses[index] });
  await button(page, 'Next').waitFor();
  await shows(page, 0.35, 0.5, BLUE);

  await choose(page, 'image', 'Faces');
  await screen(page, 'playersList').waitFor();
  const noPictures = (route: Route) =>
    route.request().method() === 'GET' && route.request().resourceType() === 'fetch'
      ? route.abort()
      : route.fallback();
  await page.route('**/*', noPictures);
  await pickFirst(page, 'playersList');
  const missing = panel(page).getByLabel("The picture couldn't be loaded");
  await missing.waitFor();
  expect([await spinner(page).count(), await button(page, 'border').count()]).toEqual([0, 0]);

  // "Apply" requests it again.
  await page.unroute('**/*', noPictures);
  await apply(page);
  expect(await colorAt(await panel(page).screenshot(), 0.5, 0.5)).not.toEqual(BLUE);
  expect(errors).toEqual([]);
});

test("the first picture's tour, which scrolls the menu to its buttons", async () => {
  const seen = JSON.stringify(Object.keys(tourSteps.feed));
  const prepare = (page: Page) =>
    page.addInitScript(`localStorage['sync:_COPILOT_SCREEN149feed'] = '${seen}'`);
  const { page, errors } = await openEditor(stage, { tours: true, prepare });
  await walk(page, 5);
  await choosePhoto(page, 'image', flag);
  // The header's buttons, the frame, and the picture's own menu.
  await walk(page, 7);
  expect(errors).toEqual([]);
});

test("a photo in place of a card's face is cut out and refined on request", async () => {
  const { page, errors } = await openEditor(stage);
  /** Returns whether the colour is pure red, also if a dialog dims it. */
  async function wallPixels() {
    const rgb = await sharp(await panel(page).screenshot())
      .removeAlpha()
      .raw()
      .toBuffer();
    return rgb.filter((red, at) => at % 3 === 0 && red > 60 && rgb[at + 1]! + rgb[at + 2]! < 20).length;
  }
  await pressMenu(page, 'player');
  await pickFirst(page, 'playersList');
  await pressMenu(page, 'edit');
  await sees(page, /will be converted/);
  await button(page, 'Edit').last().click();
  await page.getByText(/^Light mode is currently/).click();
  await button(page, 'OK').click();
  await panel(page).getByTestId('layer-1').click();

  await choosePhoto(page, 'replace', portrait);
  await button(page, 'Choose').click();
  await sees(page, 'Player Image Replacement');
  await expect.poll(wallPixels, { timeout: 30_000 }).toBeGreaterThan(2000);
  await button(page, 'Edit').last().click();
  await screen(page, 'imageFilter').waitFor({ timeout: 60_000 });
  await button(page, 'Apply').click();
  await screen(page, 'imageFilter').waitFor({ state: 'detached' });
  await expect.poll(wallPixels, { timeout: 30_000 }).toBeLessThan(2000);
  expect(errors).toEqual([]);
});

import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect } from 'vitest';

import type { NewPost } from '../../app/editor/model/newPost.ts';
import { tourSteps } from '../../app/tours/tourSteps.ts';
import { button, sees } from '../stage/accountSteps.ts';
import { enter, screen, tab } from '../stage/appSteps.ts';
import type { Stage } from '../stage/browser.ts';

const inFront = (page: Page, testId: string | RegExp) => page.getByTestId(testId).filter({ visible: true });

export const panel = (page: Page) => inFront(page, 'panel').last();

/** The views that receive the layers' gestures, lowest layer first. */
export const layers = (page: Page) => panel(page).getByTestId(/^layer-\d+$/);

export const controls = (page: Page) => inFront(page, 'secondary-menu').last();

/** Presses a button of the bar at the bottom. */
export const pressMenu = (page: Page, title: string) =>
  inFront(page, 'main-menu')
    .last()
    .getByRole('button', { name: new RegExp(`^${title}$`, 'i') })
    .click();

/** The first tile of a row of the start screen, after "See all". */
export const firstTile = (page: Page, row: string) =>
  page.getByRole('group', { name: row, exact: true }).getByRole('button').nth(1);

/** Starts the app and opens the editor with a plain colour, or with another start of a post. */
export async function openEditor(
  stage: Stage,
  { post = { color: '#102040' }, ...options }: Parameters<typeof enter>[1] & { post?: NewPost } = {},
) {
  const visit = await enter(stage, options);
  await tab(visit.page, 'Create').click();
  await screen(visit.page, 'newPost').waitFor();
  await visit.open('editor', { post });
  await panel(visit.page).waitFor();
  return visit;
}

/** The unfinished posts of all users on this device. */
export const draftOf = (page: Page) =>
  page.evaluate(() => Object.values(JSON.parse(localStorage['sync:editorState'] ?? '{}')).join());

/** Starts the app and continues the draft of an earlier visit. */
export async function openDraft(stage: Stage, draft: object, options: Parameters<typeof enter>[1] = {}) {
  const stored = JSON.stringify({ '': [JSON.stringify(draft)] });
  const prepare = (page: Page) =>
    page.addInitScript((text) => localStorage.setItem('sync:editorState', text), stored);
  const visit = await enter(stage, { ...options, prepare });
  await tab(visit.page, 'Create').click();
  await button(visit.page, /^ok$/i).click();
  await panel(visit.page).waitFor();
  return visit;
}

export async function apply(page: Page): Promise<void> {
  await button(page, 'Apply').click();
  await button(page, 'Next').waitFor();
}

/**
 * Runs in the page. Returns whether all pictures have loaded, nothing is in progress and the guide lines have
 * faded.
 */
async function isComplete(panel: Element): Promise<boolean> {
  // A busy browser renders the page without pictures that have loaded, but aren't decoded yet.
  await Promise.all([...panel.querySelectorAll('img')].map((image) => image.decode().catch(() => {})));
  const guides = [...panel.querySelectorAll('[data-testid^=guide-]')];
  return (
    !panel.querySelector('[data-picture=loading], [role=progressbar]') &&
    guides.every((line) => getComputedStyle(line).opacity === '0')
  );
}

/** Waits until the panel no longer changes, and returns a screenshot to compare with a later one. */
export async function panelAtRest(page: Page): Promise<Buffer> {
  let picture: Buffer | undefined;
  await expect
    .poll(async () => {
      const before = picture;
      // Two screenshots can also be equal just before the last picture appears.
      picture = (await panel(page).evaluate(isComplete)) ? await panel(page).screenshot() : undefined;
      return picture && before?.equals(picture);
    })
    .toBe(true);
  return picture!;
}

/** Posts a panel without open layers. Returns the picture that the server received. */
export async function post(stage: Stage, page: Page): Promise<Buffer> {
  await button(page, 'Next').click();
  await screen(page, 'createPost').waitFor();
  const sent = page.waitForRequest((request) => !!request.postData()?.includes('createPostAndContent'));
  await button(page, 'Share').click();
  const { variables } = (await sent).postDataJSON();
  await sees(page, 'Completed!');
  return Buffer.from(await (await fetch(new URL(variables.contentUrl, stage.server.url))).arrayBuffer());
}

/**
 * Returns the colour at a position as red, green, blue and alpha. The position is in fractions of the
 * picture.
 */
export async function colorAt(picture: Buffer, across: number, down: number): Promise<number[]> {
  const { data, info } = await sharp(picture).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const start = 4 * (Math.floor(down * info.height) * info.width + Math.floor(across * info.width));
  return [...data.subarray(start, start + 4)];
}

/**
 * Resizes the second picture to the first one's size, and returns the share of pixels that clearly differ.
 */
export async function difference(first: Buffer, second: Buffer): Promise<number> {
  const { width, height } = await sharp(first).metadata();
  const [a, b] = await Promise.all(
    [first, second].map((picture) =>
      sharp(picture).resize(width, height, { fit: 'fill' }).removeAlpha().blur(1).raw().toBuffer(),
    ),
  );
  let differing = 0;
  for (let at = 0; at < a!.length; at += 3) {
    if ([at, at + 1, at + 2].some((part) => Math.abs(a![part]! - b![part]!) > 40)) differing++;
  }
  return differing / (width * height);
}

/** Chooses a player in the open list of players. */
export const choosePlayer = (page: Page, place: number) =>
  screen(page, 'playersList')
    .getByRole('button', { name: /^\D+ \d\d [A-Z]+$/ })
    .nth(place)
    .click();

/** Fills the open text editor and confirms. */
export async function typeText(page: Page, text: string): Promise<void> {
  await screen(page, 'textEditor').getByRole('textbox').fill(text);
  await button(page, 'Done').click();
  await screen(page, 'textEditor').waitFor({ state: 'detached' });
}

const ownSteps = (steps: object) =>
  Object.entries(steps).flatMap(([key, { shared }]) => (shared ? [] : [key]));

const seen = (tour: 'feed' | 'editor') =>
  `localStorage['sync:_COPILOT_SCREEN149${tour}'] = '${JSON.stringify(ownSteps(tourSteps[tour]))}'`;

/** Options of a visit that has seen the tours before that of a layer. */
export const withLayerTours = {
  tours: true,
  prepare: (page: Page) => page.addInitScript(`${seen('feed')}; ${seen('editor')}`),
};

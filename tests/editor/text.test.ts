import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';

import * as acts from '../../server/testing/socialActs.ts';
import { button } from '../accountSteps.ts';
import { screen } from '../appSteps.ts';
import { openApp, type Stage } from '../browser.ts';
import { centreOf, drag } from '../dragSteps.ts';
import { press, tooltip, walk } from '../tourSteps.ts';
import {
  apply,
  colorAt,
  controls,
  difference,
  layers,
  openEditor,
  panel,
  post,
  pressMenu,
  typeText,
  withLayerTours,
} from './editorSteps.ts';

let stage: Stage;

beforeAll(async () => void (stage = await openApp({ world: true })));
afterEach(() => stage.endVisits());
afterAll(() => stage.close());

const box = async (page: Page) => (await layers(page).boundingBox())!;

test('a text is typed, restyled, moved, wrapped anew and edited, and posted as the panel showed it', async () => {
  const [ana] = await acts.addUsers(stage.server, 'ana');
  const { page, errors } = await openEditor(stage, { as: ana.id });
  const height = async () => Math.round((await box(page)).height);

  await pressMenu(page, 'text');
  await page.getByRole('textbox').fill('Never mind');
  await button(page, 'Close').click();
  await pressMenu(page, 'text');
  await typeText(page, 'We go up');
  await controls(page).getByLabel('Letter case').waitFor();
  expect(await layers(page).count()).toBe(1);
  const bare = await box(page);

  await pressMenu(page, 'style');
  await controls(page).getByLabel('Brand New').click();
  await expect.poll(height).not.toBe(Math.round(bare.height));
  const oneLine = await height();

  const from = await centreOf(layers(page));
  await drag(page, from, { x: from.x - 30, y: from.y - 80 });
  await expect.poll(async () => (await centreOf(layers(page))).y).toBeLessThan(from.y - 60);

  const bar = await centreOf(page.getByTestId('handle-right'));
  await drag(page, bar, { x: bar.x - 30, y: bar.y });
  await expect.poll(height).toBe(2 * oneLine);

  await layers(page).dblclick();
  expect(await page.getByRole('textbox').inputValue()).toBe('We go up');
  await page.keyboard.type('\nГол\n⚽');
  await button(page, 'Done').click();
  await screen(page, 'textEditor').waitFor({ state: 'detached' });
  await expect.poll(height).toBeGreaterThan(2.5 * oneLine);

  // Inside the preset's box, beside its letters.
  const [text, ground] = [await box(page), (await panel(page).boundingBox())!];
  const inBox = [
    (text.x + 6 - ground.x) / ground.width,
    (text.y + text.height - 15 - ground.y) / ground.height,
  ] as const;
  await pressMenu(page, 'close');
  const shown = await panel(page).screenshot();
  await apply(page);
  const posted = await post(stage, page);
  expect(await colorAt(posted, ...inBox)).toEqual(
    [0x27, 0x04, 0x2a, 255].map((part) => expect.closeTo(part, -1)),
  );
  expect(await difference(shown, posted)).toBeLessThan(0.002);
  expect(errors).toEqual([]);
});

test('the first text brings its tour; a rude one is held back', async () => {
  const { page, errors } = await openEditor(stage, withLayerTours);
  await pressMenu(page, 'text');
  await page.getByRole('textbox').fill('shit');
  await button(page, 'Done').click();
  await button(page, 'OK').click();
  await typeText(page, 'Goal');
  // The two buttons of the header come first, as the end of the editor's own tour.
  await tooltip(page).getByText('1/2').waitFor();
  await press(page, 'Next');
  await press(page, 'Finish');
  await walk(page, 5);
  expect(errors).toEqual([]);
});

import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';

import { tourSteps } from '../app/tours/tourSteps.ts';
import { enter, tab } from './appSteps.ts';
import { openApp, type Stage } from './browser.ts';
import { routeSamples } from './routeSamples.ts';
import { isStepInView, press, tooltip } from './tourSteps.ts';

let stage: Stage;
beforeAll(async () => void (stage = await openApp({ world: true })));
afterEach(() => stage.endVisits());
afterAll(() => stage.close());

/** Enters as a user who has seen no tour but the feed's, which would lie over everything else. */
async function enterPastTheFeed() {
  const { userId, samples } = await routeSamples(stage.server);
  const seen = JSON.stringify(Object.keys(tourSteps.feed));
  const prepare = (page: Page) =>
    page.addInitScript(`localStorage['quick:_COPILOT_SCREEN149feed'] = '${seen}'`);
  return { ...(await enter(stage, { as: userId, tours: true, prepare })), samples };
}

/** Follows a run to its end. The count fails when a screen no longer marks one of its controls. */
async function walk(page: Page, steps: number) {
  for (let step = 1; step <= steps; step++) {
    await tooltip(page).getByText(`${step}/${steps}`).waitFor();
    await expect.poll(() => isStepInView(page), { timeout: 10_000 }).toBe(true);
    await press(page, step < steps ? 'Next' : 'Finish');
  }
  await tooltip(page).waitFor({ state: 'detached' });
}

test('the tours of the search tabs, of which only the first shows the tab bar', async () => {
  const { page, errors } = await enterPastTheFeed();
  await tab(page, 'Search').tap();
  await walk(page, 5);
  for (const [name, steps] of [
    ['Accounts', 2],
    ['Squads', 1],
    ['Tags', 1],
  ] as const) {
    await tab(page, name).tap();
    await walk(page, steps);
  }
  expect(errors).toEqual([]);
});

import type { Page } from 'playwright-core';
import { test } from 'vitest';

import { tourSteps } from '../app/tours/tourSteps.ts';
import { waitForFocus } from './stage/accountSteps.ts';
import { enter, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { routeSamples } from './stage/routeSamples.ts';
import { walk } from './stage/tourSteps.ts';

const stage = await appForTests({ seed: true });

/** Opens the app as a user who has only seen the feed's tour, which would cover everything else. */
async function enterPastTheFeed() {
  const { userId, samples } = await routeSamples(stage.server);
  const seen = JSON.stringify(Object.keys(tourSteps.feed));
  const prepare = (page: Page) =>
    page.addInitScript(`localStorage['sync:_COPILOT_SCREEN149feed'] = '${seen}'`);
  return { ...(await enter(stage, { as: userId, tours: true, prepare })), samples };
}

test("the feed's tour, which scrolls to the buttons of the first post", async () => {
  const { page } = await enter(stage, { tours: true });
  await walk(page, 5);
});

test('the tours of the search tabs (only the first explains the tab bar)', async () => {
  const { page } = await enterPastTheFeed();
  await tab(page, 'Search').press('Enter');
  await walk(page, 5);
  await waitForFocus(tab(page, 'Search'));
  for (const [name, steps] of [
    ['Accounts', 2],
    ['Squads', 1],
    ['Tags', 1],
  ] as const) {
    await tab(page, name).tap();
    await walk(page, steps);
  }
});

test('the tour of a player, which explains the ratings after they are opened', async () => {
  const { page, open, samples } = await enterPastTheFeed();
  await open('playerDetails', samples.playerDetails);
  await walk(page, 6);
  await tab(page, 'Ratings').tap();
  await walk(page, 1);
});

test("the tour of another user's profile, which scrolls down to its tabs", async () => {
  const { page, open, samples } = await enterPastTheFeed();
  await open('userByIdProfile', samples.userByIdProfile);
  await walk(page, 11);
});

test("the tours of squads and of the user's profile, each without the steps that were already shown", async () => {
  const { page, open, samples, userId } = await enterPastTheFeed();
  const { db } = stage.server.services;
  const ownSquad = db.get<{ id: string }>(
    `SELECT id FROM squads WHERE NOT fantasy AND authorId = '${userId}'`,
  )!;
  await tab(page, 'Play').tap();
  await walk(page, 1);
  await open('fantasySquad', samples.fantasySquad);
  await walk(page, 3);
  await open('squad', {});
  await walk(page, 2);
  await tab(page, 'Profile').tap();
  await walk(page, 5);
  await open('squad', { squad: { ...ownSquad, mySquad: true } });
  await walk(page, 2);
});

test('the tour of an asset group', async () => {
  const { page, open, samples } = await enterPastTheFeed();
  await tab(page, 'Create').tap();
  await open('assetsGroup', samples.assetsGroup);
  await walk(page, 3);
});

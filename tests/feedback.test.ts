import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { leaveAndReturn } from './stage/accountSteps.ts';
import { enter, goBack, screen } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';

const stage = await appForTests({ reset: true });

const stars = (page: Page, row: string, count: number) =>
  page.getByRole('radiogroup', { name: row }).getByRole('radio', { name: `${count}/5` });
const send = (page: Page) => page.getByRole('button', { name: 'NEXT' }).tap();
const received = () => stage.server.services.db.all('SELECT * FROM feedback');

test('after a failure the form keeps its content; then it is sent, says thanks and closes', async () => {
  const { page, open } = await enter(stage);
  await open('feedback');
  const ratings = { Speed: 1, Content: 2, Functionality: 4, Overall: 5 };
  for (const [row, count] of Object.entries(ratings)) await stars(page, row, count).tap();
  await page.getByPlaceholder('Suggestion').fill('More kits ');

  stage.server.faults.add({ path: '/graphql', body: 'LEAVE_FEEDBACK', status: 500 });
  await send(page);
  await page.getByText('Something went wrong').waitFor();
  expect(received()).toEqual([]);

  stage.server.faults.add({ path: '/graphql', body: 'LEAVE_FEEDBACK', lost: true });
  await send(page);
  await page.getByText('Thank You!').waitFor();
  await screen(page, 'feedback').waitFor({ state: 'hidden' });
  expect(received()).toMatchObject([
    {
      performance: 1,
      content: 2,
      stability: 3,
      functionality: 4,
      overall: 5,
      suggestion: 'More kits ',
      version: expect.stringMatching(/^\d.* \(.*\)$/),
    },
  ]);
});

test('the thank-you message closes only itself, also without a review prompt', async () => {
  const { page, open } = await enter(stage);
  await open('feedback');
  for (const row of await page.getByRole('radio', { name: '5/5' }).all()) await row.tap();
  await send(page);
  await open('tutorial');
  await page.getByText('Thank You!').waitFor({ state: 'detached' });
  expect(received()).toMatchObject([{ stability: 5 }]);
  expect(await page.getByText('Something went wrong').count()).toBe(0);
  await goBack(page);
  await screen(page, 'feed').waitFor();
});

test('opening the form counts as a review request, even if nothing is sent', async () => {
  const { page, open } = await enter(stage);
  await open('feedback');
  await goBack(page);
  await leaveAndReturn(page);
  const stored = () => page.evaluate(() => JSON.parse(localStorage.getItem('async:settings') ?? '{}'));
  await expect.poll(stored).toMatchObject({ showedReview: 1 });
  expect(received()).toEqual([]);
});

test('a tutorial shows the page of its type, or else the general one', async () => {
  const { page, open } = await enter(stage);
  for (const [type, path] of [
    ['fantasySquad', '/fantasy_squad'],
    ['constructor', '/tutorial'],
    [undefined, '/tutorial'],
  ]) {
    await open('tutorial', { type });
    const frame = screen(page, 'tutorial').locator('iframe');
    await frame.contentFrame().getByRole('heading', { level: 1 }).waitFor();
    expect(await frame.getAttribute('src')).toBe(stage.server.url + path);
    await goBack(page);
    await frame.waitFor({ state: 'detached' });
  }
});

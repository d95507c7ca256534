import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import type { VisitOptions } from '../stage/browser.ts';
import { button, galleryForTests, outcome } from './kitGallery.ts';

const open = galleryForTests();

const namelessControl = /- (button|switch|checkbox|textbox|tab)( \[.*\])?:?$/gm;

async function expectSound(page: Page, story: string) {
  const shown = page.getByTestId('gallery');
  await expect.poll(async () => (await shown.innerText()).trim(), { message: story }).not.toBe('');
  expect((await shown.ariaSnapshot()).match(namelessControl), story).toBeNull();
}

test('every story opens from the index without an error, and names its controls', async () => {
  const page = await open('');
  const complaints: string[] = [];
  let story = '';
  page.on('pageerror', (error) => complaints.push(`${story}: ${error.message}`));
  page.on('console', (message) => {
    // Some stories show a missing picture on purpose.
    if (message.type() === 'error' && !/status of 404|gone\.png/.test(message.text()))
      complaints.push(`${story}: ${message.text()}`);
  });

  const rows = page.getByTestId('index').getByRole('button');
  await rows.first().waitFor();
  for (const row of await rows.all()) {
    story = (await row.innerText()).split('\n')[0]!;
    await row.click();
    await expectSound(page, story);
    for (const variant of await page.getByTestId('variants').getByRole('button').all()) {
      await variant.click();
      await expectSound(page, story);
    }
    await button(page, 'Use the light theme').click();
    await button(page, 'Use the dark theme').click();
    expect(complaints).toEqual([]);
    await button(page, 'All pages').click();
  }
});

test.each(['bench-paging', 'bench-cards'])('the unlisted page %s opens by its URL', async (name) => {
  await expectSound(await open(name), name);
});

test('loaders and empty states are animated, but not for users who prefer reduced motion', async () => {
  const motions = async (options?: VisitOptions) => {
    const page = await open('placeholders', options);
    await button(page, 'Build a squad').waitFor();
    return page.evaluate(() => document.getAnimations().length);
  };
  expect(await motions()).toBeGreaterThan(0);
  expect(await motions({ reducedMotion: 'reduce' })).toBe(0);
});

test('a story shows its sample rows without the server, and reports which screen a tap would open', async () => {
  const requests: string[] = [];
  const page = await open('user-profile', {
    prepare: async (blank) => blank.on('request', (request) => requests.push(request.url())),
  });
  await page.getByRole('tab', { name: 'Hall Of Fame' }).click();
  await page.getByText('TOP 43').waitFor();
  await page.getByText('#totw', { exact: true }).click();
  await expect.poll(() => outcome(page)).toEqual(['PUSH', 'tagFeed']);
  expect(requests.join()).not.toMatch(/graphql|\.wasm/);
});

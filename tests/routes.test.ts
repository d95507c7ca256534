import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import type { Destination } from '../app/core/navigation/navigate.ts';
import { enter, screen, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { findA11yIssues } from './stage/accessibility.ts';
import { MAX_FIRST_DOWNLOAD, firstDownload } from './stage/downloadSize.ts';
import { routeSamples } from './stage/routeSamples.ts';

const stage = await appForTests({ seed: true });

/** Answers a function that waits until the page has its answers and has drawn them. */
function watchRequests(page: Page) {
  const open = new Set<unknown>();
  page.on('request', (request) => request.url().endsWith('/graphql') && open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  const draw = () => page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 100)));
  return async () => {
    do await draw();
    while (open.size > 0);
    await draw();
  };
}

test("every route's screen survives its data and shuts nobody out", { timeout: 400_000 }, async () => {
  const { userId, samples } = await routeSamples(stage.server);
  const { page, notify, open, errors } = await enter(stage, { as: userId });
  const settle = watchRequests(page);
  const barriers: string[] = [];
  let inEditor = false;

  for (const destination of Object.entries(samples) as Destination[]) {
    const [name] = destination;
    if (name === 'newPost') {
      await tab(page, 'Create').click();
      inEditor = true;
    }
    await open(...destination);
    await settle();
    expect(errors, name).toEqual([]);
    expect(await screen(page, name).count(), name).toBe(1);
    expect(await screen(page, name).innerText(), name).not.toContain('Server error');
    for (const barrier of await findA11yIssues(page)) barriers.push(`${name}: ${barrier}`);
    if (inEditor) continue;
    // Back to the feed: over a modal some names lead to other screens.
    notify({ type: 'feed' });
    await tab(page, 'Posts')
      .and(page.getByRole('tab', { selected: true }))
      .waitFor();
    await open('feed');
  }
  expect(barriers).toEqual([]);
});

test('a newcomer reaches the feed with a small download, without the code of other tabs', async () => {
  const { bytes, files } = await firstDownload(stage);
  expect(files.join()).toContain('feedScreens');
  expect(files.join()).not.toMatch(/(squad|player|search|editor)Screens/);
  expect(bytes).toBeLessThanOrEqual(MAX_FIRST_DOWNLOAD);
});

test.each([
  { isLoaded: true, language: 'de', firstTab: 'Beiträge' },
  { isLoaded: false, language: 'en', firstTab: 'Posts' },
])('a German starts in $language if his texts load: $isLoaded', async (row) => {
  const { page } = await stage.visit({
    locale: 'de-DE',
    prepare: (page) =>
      page.route('**/german-*.js', (route) => (row.isLoaded ? route.continue() : route.abort())),
  });
  await tab(page, row.firstTab).waitFor();
  expect(await page.locator('html').getAttribute('lang')).toBe(row.language);
});

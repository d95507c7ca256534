import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import type { Destination } from '../app/core/navigation/navigate.ts';
import { enter, screen, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { findA11yIssues } from './stage/accessibility.ts';
import { MAX_FIRST_DOWNLOAD, firstDownload } from './stage/downloadSize.ts';
import { routeSamples } from './stage/routeSamples.ts';

const stage = await appForTests({ seed: true });

/** Returns a function that waits until the page has received all responses and has rendered them. */
function watchRequests(page: Page) {
  const open = new Set<unknown>();
  page.on('request', (request) => request.url().endsWith('/graphql') && open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  const render = () => page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 100)));
  return async () => {
    do await render();
    while (open.size > 0);
    await render();
  };
}

test(
  "every route's screen opens without errors and accessibility problems",
  { timeout: 400_000 },
  async () => {
    const { userId, samples } = await routeSamples(stage.server);
    const { page, notify, open, errors } = await enter(stage, { as: userId });
    const settle = watchRequests(page);
    const issues: string[] = [];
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
      for (const issue of await findA11yIssues(page)) issues.push(`${name}: ${issue}`);
      if (inEditor) continue;
      // Returns to the feed, because a route can open another screen while a modal is open.
      notify({ type: 'feed' });
      await tab(page, 'Posts')
        .and(page.getByRole('tab', { selected: true }))
        .waitFor();
      await open('feed');
    }
    expect(issues).toEqual([]);
  },
);

test('a new device loads the feed with a small download, without the code of other tabs', async () => {
  const { bytes, files } = await firstDownload(stage);
  expect(files.join()).toContain('feedScreens');
  expect(files.join()).not.toMatch(/(squad|player|search|editor)Screens/);
  expect(bytes).toBeLessThanOrEqual(MAX_FIRST_DOWNLOAD);
});

test.each([
  { isLoaded: true, language: 'de', firstTab: 'Beiträge' },
  { isLoaded: false, language: 'en', firstTab: 'Posts' },
])('on a German device the app starts in $language (German texts load: $isLoaded)', async (row) => {
  const { page } = await stage.visit({
    locale: 'de-DE',
    prepare: (page) =>
      page.route('**/german-*.js', (route) => (row.isLoaded ? route.continue() : route.abort())),
  });
  await tab(page, row.firstTab).waitFor();
  expect(await page.locator('html').getAttribute('lang')).toBe(row.language);
});

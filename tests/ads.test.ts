import { expect, test } from 'vitest';

import { leaveAndReturn } from './stage/accountSteps.ts';
import { enter, screen, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';

const stage = await appForTests();

test('a full-screen ad is marked, waits while the user is in a text field, and can be closed at once', async () => {
  stage.server.serveAds();
  const { page } = await enter(stage, { prepare: (page) => page.clock.install() });
  const ad = page.getByRole('dialog', { name: 'Advertisement' });

  const picture = page.waitForResponse(/\/ads\/tall\//);
  await page.clock.runFor(70_000);
  expect(await ad.count()).toBe(0);
  await page.clock.fastForward(10 * 60_000);
  await (await picture).finished();

  await tab(page, 'Search').click();
  const field = screen(page, 'searchRoot').getByRole('searchbox');
  await field.focus();
  /** Each return to the app begins an ad period, in which an ad is due after a minute. */
  async function adsAfterPeriod() {
    await leaveAndReturn(page);
    await page.clock.fastForward(63_000);
    await page.clock.runFor(1000);
    return ad.count();
  }
  for (let period = 0; period < 3; period++) expect(await adsAfterPeriod()).toBe(0);
  await field.blur();
  await expect.poll(adsAfterPeriod).toBe(1);
  await ad.getByText('Advertisement').waitFor();
  await expect
    .poll(() => ad.locator('img').evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBe(1080);

  await ad.getByRole('button', { name: 'Close ad' }).click();
  await ad.waitFor({ state: 'detached' });
  await tab(page, 'Profile').click();
});

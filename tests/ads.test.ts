import { expect, test } from 'vitest';

import { enter, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';

const stage = await appForTests();

test('after a minute a marked full-screen ad comes by itself and can be closed at once', async () => {
  stage.server.serveAds();
  const { page } = await enter(stage, { prepare: (page) => page.clock.install() });
  const ad = page.getByRole('dialog', { name: 'Advertisement' });

  const picture = page.waitForResponse(/\/ads\/tall\//);
  await page.clock.fastForward(31_000);
  await (await picture).finished();
  expect(await ad.count()).toBe(0);
  await expect.poll(() => page.clock.fastForward(4000).then(() => ad.count())).toBe(1);
  await ad.getByText('Advertisement').waitFor();
  await expect
    .poll(() => ad.locator('img').evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBe(1080);

  await ad.getByRole('button', { name: 'Close ad' }).click();
  await ad.waitFor({ state: 'detached' });
  await tab(page, 'Profile').click();
});

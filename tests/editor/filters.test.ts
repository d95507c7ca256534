import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';

import { button, sees } from '../stage/accountSteps.ts';
import { appForTests } from '../stage/appForTests.ts';
import { enter, goBack, screen, tab } from '../stage/appSteps.ts';
import { centreOf, drag, twoFingers } from '../stage/dragSteps.ts';
import { colorAt, pressMenu } from './editorSteps.ts';

const stage = await appForTests({ seed: true });

const ORANGE = [200, 100, 40];
const INVERTED = [55, 155, 215];
const WHITE = [255, 255, 255];
const BLACK = [0, 0, 0];

const near = (color: number[]) => [...color, 255].map((part) => expect.closeTo(part, -1.3));

/** Waits for a colour a little above the view's centre line. `x` is a fraction of its width. */
async function shows(page: Page, testId: string, color: number[], across = 0.7): Promise<void> {
  const view = page.getByTestId(testId).filter({ visible: true });
  await expect.poll(async () => colorAt(await view.screenshot(), across, 0.45)).toEqual(near(color));
}

/** Opens the editor with an orange photo whose left fifth is white. */
async function openPhoto(side = 80) {
  const visit = await enter(stage);
  const { page } = visit;
  const buffer = await sharp({
    create: { width: 0.8 * side, height: side, channels: 3, background: '#c86428' },
  })
    .extend({ left: 0.2 * side, background: 'white' })
    .png({ compressionLevel: 0 })
    .toBuffer();
  await tab(page, 'Create').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photo from Library').click();
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
  await shows(page, 'panel', ORANGE);
  return { ...visit, buffer };
}

test('filters are tuned, stacked, reset and saved, and only "Apply" changes the photo', async () => {
  const { page, errors } = await openPhoto(1200);
  await pressMenu(page, 'filter');
  await button(page, 'Invert').click();
  await shows(page, 'filter-preview', INVERTED);
  await goBack(page);
  await shows(page, 'panel', ORANGE);

  await pressMenu(page, 'filter');
  expect(await button(page, 'Apply layer').isDisabled()).toBe(true);
  await button(page, 'Dim').click();
  await shows(page, 'filter-preview', [110, 55, 22]);
  await button(page, 'Dim').click();
  const slider = page.getByRole('slider', { name: 'Amount' });
  const thumb = await centreOf(slider);
  await drag(page, thumb, { ...thumb, x: 355 });
  await shows(page, 'filter-preview', BLACK);
  await button(page, 'Apply layer').click();
  await slider.waitFor({ state: 'detached' });
  await button(page, 'Invert').click();
  await shows(page, 'filter-preview', WHITE);
  await button(page, 'Reset').click();
  await shows(page, 'filter-preview', ORANGE);

  await page.getByRole('tab', { name: 'COLOR' }).click();
  await button(page, 'Invert').click();
  for (const [choice, format, width] of [
    ['Save as JPG', 'jpeg', 1080],
    ['Save as PNG', 'png', 1200],
  ] as const) {
    await button(page, 'Image Options').click();
    const [download] = await Promise.all([page.waitForEvent('download'), button(page, choice).click()]);
    const saved = sharp(await download.path());
    expect(await saved.metadata()).toMatchObject({ format, width });
    expect(await colorAt(await saved.toBuffer(), 0.7, 0.5)).toEqual(near(INVERTED));
  }

  await button(page, 'Apply').click();
  await shows(page, 'panel', INVERTED);
  expect(errors).toEqual([]);
});

test('the enhanced photo covers the old one right of the divider, at every zoom, until it is applied', async () => {
  const { page, errors, buffer } = await openPhoto();
  // The service returns a negative, so that the two sides look different.
  await page.route('**/ai/enhanceImage', async (route) => {
    const response = await route.fetch();
    const body = await sharp(buffer).negate().jpeg({ quality: 100, chromaSubsampling: '4:4:4' }).toBuffer();
    await page.route((await response.json()).image_url, (download) =>
      download.fulfill({ contentType: 'image/jpeg', body }),
    );
    await route.fulfill({ response });
  });
  await pressMenu(page, 'AI Quality');
  await sees(page, 'After');
  await shows(page, 'enhancement', INVERTED, 0.55);
  await shows(page, 'enhancement', ORANGE, 0.45);

  const divider = page.getByTestId('divider');
  const middle = await centreOf(divider);
  await drag(page, divider, { ...middle, x: 8 });
  await shows(page, 'enhancement', BLACK, 0.17);
  await shows(page, 'enhancement', INVERTED, 0.23);

  // At twice the size and scrolled to the left edge, the white fifth covers two fifths.
  await page.mouse.move(middle.x, middle.y);
  await page.mouse.wheel(0, -693);
  await shows(page, 'enhancement', INVERTED, 0.17);
  await drag(page, { ...middle, x: 100 }, { ...middle, x: 350 });
  await shows(page, 'enhancement', BLACK, 0.37);
  await shows(page, 'enhancement', INVERTED, 0.43);
  await drag(page, divider, { ...middle, x: 300 }, { by: 'touch' });
  await shows(page, 'enhancement', WHITE, 0.37);
  await shows(page, 'enhancement', ORANGE, 0.43);

  // A photo that is pinched too small returns to its original size and position.
  await page.mouse.move(middle.x, middle.y);
  await page.mouse.wheel(0, 4000);
  await shows(page, 'enhancement', WHITE, 0.03);
  await shows(page, 'enhancement', ORANGE, 0.23);

  // Two fingers zoom, also when one of them lands on the divider.
  const line = await centreOf(divider);
  await twoFingers(page, (share) => [line, { ...line, x: line.x - 80 - 80 * share }]);
  await shows(page, 'enhancement', ORANGE, 0.03);

  await button(page, 'Apply').click();
  await shows(page, 'panel', INVERTED);
  expect(errors).toEqual([]);
});

test('a photo that is too large for the service is sent smaller', async () => {
  const { page, buffer } = await openPhoto(3000);
  expect(buffer.length).toBeGreaterThan(25 * 1024 * 1024);
  const response = page.waitForResponse('**/ai/enhanceImage', { timeout: 60_000 });
  await pressMenu(page, 'AI Quality');
  expect((await response).status()).toBe(200);
});

test('the user can cancel a slow service, and a failing one shows a message; the photo stays', async () => {
  const { page } = await openPhoto();
  const slow = stage.server.faults.hold({ path: '/ai/enhanceImage' });
  await pressMenu(page, 'AI Quality');
  await sees(page, 'Kovira AI is currently enhancing');
  await shows(page, 'enhancement', [100, 50, 20], 0.95);
  await slow.arrived;
  await button(page, 'Cancel').click();
  await screen(page, 'imageEnhancement').waitFor({ state: 'detached' });
  slow.release();

  stage.server.faults.add({ path: '/ai/enhanceImage', status: 500 });
  await pressMenu(page, 'AI Quality');
  await sees(page, 'Ooops');
  await sees(page, 'Before');
  expect([await button(page, 'Apply').isDisabled(), await button(page, 'Save image').isDisabled()]).toEqual([
    true,
    true,
  ]);
  await button(page, 'Cancel').click();
  await shows(page, 'panel', ORANGE);
});

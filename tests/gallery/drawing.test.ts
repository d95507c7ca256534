import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { expect, test } from 'vitest';

import { button, fileOf, galleryForTests, outcome } from './kitGallery.ts';

const open = galleryForTests();

async function colorsOf(file: Buffer) {
  const { data, info } = await sharp(file).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return (x: number, y: number) =>
    data.toString('hex', (y * info.width + x) * 4, (y * info.width + x + 1) * 4);
}

const captured = async (page: Page) => colorsOf(await fileOf(page.getByAltText('Captured')));

test('a capture shows the current live canvas, sharper than the screen and without the views in `NotCaptured`', async () => {
  const page = await open('drawing');
  await button(page, 'Move the ball').click();
  const onScreen = async () => (await colorsOf(await page.getByTestId('drawn').screenshot()))(70, 25);
  await expect.poll(onScreen).toBe('ffb547ff');

  await button(page, 'Capture').click();
  const at = await captured(page);
  // The line is a quarter of a screen pixel wide.
  expect([at(40, 20), at(41, 20), at(42, 20)]).toEqual(['1a6fe0ff', 'ffffffff', '1a6fe0ff']);
  expect([at(120, 100), at(280, 100)]).toEqual(['1a6fe0ff', 'ffb547ff']);
  expect([at(80, 320), at(280, 320)]).toEqual(['00000000', '35d185ff']);

  await button(page, 'Without the mark').click();
  expect((await captured(page))(280, 320)).toBe('00000000');

  const still = await colorsOf(await fileOf(page.getByAltText('Still')));
  expect(still(100, 50)).toBe('ffb547ff');
  expect(still(250, 50)).not.toBe('00000000');
});

test('a capture fails if its photo failed to load; the next one reloads it, and waits for all 40 megapixels', async () => {
  const page = await open('drawing');
  await page.route('**/legacyCard.png', (route) => route.abort());
  await button(page, 'With a late photo').click();
  await expect.poll(() => outcome(page)).toBe('A picture of the view could not be loaded');

  const body = await sharp({ create: { width: 8000, height: 5000, channels: 3, background: '#c81e64' } })
    .png()
    .toBuffer();
  await page.route('**/legacyCard.png', (route) => route.fulfill({ body, contentType: 'image/png' }));
  await button(page, 'Capture').click();
  expect((await captured(page))(500, 100)).toBe('c81e64ff');
});

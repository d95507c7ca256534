import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { describe, expect, it } from 'vitest';

import { button, fileOf, galleryForTests, outcome } from './kitGallery.ts';

const open = galleryForTests();

const expectOutcome = (page: Page, value: unknown) => expect.poll(() => outcome(page)).toEqual(value);

async function drag(page: Page, handle: Locator, by: { x?: number; y?: number }) {
  await handle.hover({ force: true });
  const box = (await handle.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(box.x + box.width / 2 + (by.x ?? 0), box.y + box.height / 2 + (by.y ?? 0), {
    steps: 12,
  });
  await page.mouse.up();
}

/** Runs in the page. Simulates Safari, which draws an SVG before its pictures have loaded. */
function drawTooEarly() {
  Object.defineProperty(navigator, 'vendor', { value: 'Apple Computer, Inc.' });
  let early = 3;
  CanvasRenderingContext2D.prototype.drawImage = new Proxy(CanvasRenderingContext2D.prototype.drawImage, {
    apply: (draw, context, values) =>
      values[0].src?.startsWith('data:image/svg') && early-- > 0
        ? undefined
        : Reflect.apply(draw, context, values),
  });
}

describe('the picture of a view', () => {
  // Each third is 50 points wide: a blue tile with an amber picture in its middle, then a
  // transparent background.
  it.each([
    ['PNG', { format: 'png', width: 1030, height: 343 }, '00000000'],
    ['JPEG', { format: 'jpeg', width: 450, height: 150 }, 'ffffffff'],
    ['With a late picture', { format: 'png', width: 450, height: 150 }, '35d185ff'],
    ['With a late picture', { format: 'png', width: 450, height: 150 }, '35d185ff', drawTooEarly],
  ])('%s', async (take, file, lastThird, browserFault = () => {}) => {
    const page = await open('capture', { prepare: (page) => page.addInitScript(browserFault) });
    await button(page, take).click();
    const picture = sharp(await fileOf(page.getByAltText('Captured')));
    expect(await picture.metadata()).toMatchObject(file);

    const pixels = await picture.ensureAlpha().raw().toBuffer();
    for (const [x, color] of [
      [10, '1a6fe0ff'],
      [50, 'ffb547ff'],
      [125, lastThird],
    ] as const) {
      const at = (Math.floor(file.height / 2) * file.width + Math.round((x / 150) * file.width)) * 4;
      const off = Buffer.from(color, 'hex').map((channel, index) => Math.abs(channel - pixels[at + index]!));
      expect(Math.max(...off), `at ${x}: ${pixels.toString('hex', at, at + 4)}`).toBeLessThan(6);
    }
  });

  it('fails when a picture is missing', async () => {
    const page = await open('capture');
    await button(page, 'With a lost picture').click();
    await expectOutcome(page, 'A picture of the view could not be loaded');
  });
});

describe('bottom sheet', () => {
  const sheet = (page: Page) => page.getByRole('dialog');
  const heightShown = async (page: Page) => Math.round(640 - (await button(page, 'Close').boundingBox())!.y);

  it('has the height of its content, and is closed by its screen, by a drag and by a tap on its handle or beside it', async () => {
    const page = await open('sheets');
    const gap = async () => {
      const { y, height } = (await button(page, 'Add a row').boundingBox())!;
      return Math.abs(Math.round(640 - y - height));
    };
    const closings = [
      () => button(page, 'Share').click(),
      () => drag(page, button(page, 'Close'), { y: 200 }),
      () => button(page, 'Close').click(),
      () => page.mouse.click(180, 200),
    ];
    for (const close of closings) {
      await button(page, 'As high as its content').click();
      await button(page, 'Add a row').click();
      await expect.poll(gap).toBe(0);
      await close();
      await sheet(page).waitFor({ state: 'detached' });
    }
    await expectOutcome(page, 'closed');
  });

  it('does not press a row when it is dragged by it', async () => {
    const page = await open('sheets');
    await button(page, 'As high as its content').click();
    await button(page, 'Add a row').hover();
    await drag(page, button(page, 'Add a row'), { y: 20 });
    await button(page, 'Add a row').press('Enter');
    await button(page, 'Row 3').waitFor();
    expect(await button(page, 'Row 4').count()).toBe(0);
  });

  it('traps the focus until Escape, then restores it', async () => {
    const page = await open('sheets');
    const opener = button(page, 'As high as its content');
    const waitForFocus = (name: string) => button(page, name).and(page.locator(':focus')).waitFor();
    await opener.click();
    await waitForFocus('Share');
    await page.keyboard.press('Shift+Tab');
    await waitForFocus('Close');
    await page.keyboard.press('Tab');
    await waitForFocus('Share');
    await page.keyboard.press('Escape');
    await sheet(page).waitFor({ state: 'detached' });
    await waitForFocus('As high as its content');
  });

  it('moves between its snap points, and leaves the screen usable', async () => {
    const page = await open('sheets');
    await button(page, 'Low').click();
    await expect.poll(() => heightShown(page)).toBe(200);
    await button(page, 'High').click();
    await expect.poll(() => heightShown(page)).toBeGreaterThan(430);
  });
});

it('moves a slider in steps by drag and by keyboard, and keeps two thumbs in order', async () => {
  const page = await open('menus');
  const thumb = (name: string) => page.getByRole('slider', { name });
  await drag(page, thumb('Opacity'), { x: -62 });
  await expectOutcome(page, 0.3);
  await thumb('Opacity').press('End');
  await expectOutcome(page, 1);
  await drag(page, thumb('Lowest rating'), { x: 220 });
  await expectOutcome(page, [90, 90]);
  await drag(page, thumb('Highest rating'), { x: -52 });
  await expectOutcome(page, [80, 90]);
});

it('marks a menu button as new for three presses', async () => {
  const page = await open('menus');
  const sticker = button(page, 'sticker');
  // The button's own icon, and the mark.
  for (const pictures of [2, 2, 1]) {
    await sticker.click();
    await expect.poll(() => sticker.locator('img').count()).toBe(pictures);
  }
  await expectOutcome(page, 'sticker');
});

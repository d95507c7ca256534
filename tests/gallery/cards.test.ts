import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';

import { seasons } from '../../app/game/seasons.ts';
import { largePhone, openGallery, type Stage } from '../stage/browser.ts';
import { saveFailureScreenshots } from '../stage/failureScreenshots.ts';
import { fileOf } from './kitGallery.ts';

let stage: Stage;
let page: Page;
let errors: string[];
// One visit serves all tests: the page holds some 300 pictures.
beforeAll(async () => {
  stage = await openGallery();
  ({ page, errors } = await stage.visit({
    path: '/?page=cards',
    viewport: largePhone,
    deviceScaleFactor: 2,
  }));
});
afterEach((context) => saveFailureScreenshots(context, stage.pages()));
afterAll(() => stage.close());

const element = (card: Locator, name: string) => card.getByTestId(`card-${name}`).first();

const loadedPictures = (card: Locator) =>
  card
    .locator('img')
    .evaluateAll((images: HTMLImageElement[]) => images.filter((image) => image.naturalWidth > 0).length);

async function openWorkbench(season: string) {
  await page.getByRole('button', { name: season, exact: true }).click();
  const card = page.getByTestId('workbench');
  await card.scrollIntoViewIfNeeded();
  return card;
}

/** Taps the screen at the element's position, even if another element covers it. */
async function tapOn(target: Locator) {
  const { x, y, width, height } = (await target.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
}

async function gapBetween(left: Locator, right: Locator): Promise<number> {
  const [first, second] = await Promise.all([left.boundingBox(), right.boundingBox()]);
  return second!.x - first!.x - first!.width;
}

/** The number of pictures in both sizes together: art, face, flag, badges, and the season's icons. */
function pictureCount(season: string): number {
  if (season >= '24') return 14;
  return season >= '14' ? 9 : season === '10' ? 10 : 8;
}

test('the cards of every season show all pictures, and nothing overlaps a stat', async () => {
  for (const season of seasons) {
    const pair = page.getByTestId(`season-${season}`);
    await expect
      .poll(() => loadedPictures(pair), { timeout: 60_000, message: season })
      .toBe(pictureCount(season));
    // A stat is the box around its label and its value.
    const [stat, nextStat] = [pair.getByText('SHO'), pair.getByText('DEF').locator('../..')];
    expect(await gapBetween(stat, nextStat), season).toBeGreaterThan(0);
  }
  const withWorkRates = page.getByTestId('season-24');
  const workRates = withWorkRates
    .getByText(/^\w\/\w$/)
    .first()
    .locator('..');
  expect(await gapBetween(withWorkRates.getByText('PHY'), workRates)).toBeGreaterThan(3);
  // A label is clearly nearer to its own value than to the next column.
  const widest = page.getByTestId('season-14');
  const [value, label, next] = [widest.getByText('90'), widest.getByText('SHO'), widest.getByText('38')];
  expect(await gapBetween(label, next)).toBeGreaterThan(1.5 * (await gapBetween(value, label)));
  expect(errors).toEqual([]);
});

test.each(['10', '12', '21', '24'])('in season %s each element can be tapped', async (season) => {
  const card = await openWorkbench(season);
  for (const name of ['Rating', 'Position', 'Nation', 'Club', 'Image', 'Pace', 'PhysicalLabel', 'Name']) {
    await tapOn(element(card, name));
    await expect.poll(() => page.getByText('Tapped:').textContent()).toBe(`Tapped: ${name}`);
  }
});

test('a hidden flag keeps its space, and a tap there shows it again', async () => {
  const flag = element(await openWorkbench('25'), 'Nation');
  const opacity = () => flag.evaluate((box) => getComputedStyle(box.firstElementChild!).opacity);
  const place = await flag.boundingBox();
  await tapOn(flag);
  await expect.poll(opacity).toBe('0');
  expect(await flag.boundingBox()).toEqual(place);
  await tapOn(flag);
  await expect.poll(opacity).toBe('1');
});

test('a capture of a card keeps tints and the fit of pictures', async () => {
  const card = await openWorkbench('23');
  await page.getByRole('switch', { name: 'Silhouette' }).click();
  await expect.poll(() => element(card, 'Image').locator('img').getAttribute('src')).toMatch(/^(data|blob):/);
  await expect.poll(() => loadedPictures(card), { timeout: 60_000 }).toBe(5);

  await page.getByRole('button', { name: 'Take a picture' }).click();
  const file = await fileOf(page.getByAltText('Picture of the card'));
  await card.scrollIntoViewIfNeeded();
  const seen = await card.screenshot();
  const frame = (await card.boundingBox())!;
  const taken = await sharp(file)
    .resize(frame.width * 2)
    .toBuffer();

  /** Samples a few pixels of one element, so that antialiased edges don't matter. */
  async function sample(picture: Buffer, name: string) {
    const { x, y, width, height } = (await element(card, name).boundingBox())!;
    const px = (points: number) => Math.round(points * 2);
    const area = { left: px(x - frame.x), top: px(y - frame.y), width: px(width), height: px(height) };
    return sharp(picture).extract(area).resize(6, 6, { fit: 'fill' }).removeAlpha().raw().toBuffer();
  }
  for (const name of ['Image', 'Chemistry', 'Nation', 'Club', 'Rating', 'Name']) {
    const [ofTaken, ofSeen] = [await sample(taken, name), await sample(seen, name)];
    const difference = ofTaken.reduce((sum, value, index) => sum + Math.abs(value - ofSeen[index]!), 0);
    // Half a point of rounding gives up to 13; a stretched flag or a lost tint gives over 30.
    expect(difference / ofTaken.length, name).toBeLessThan(22);
  }
});

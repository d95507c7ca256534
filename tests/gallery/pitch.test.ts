import type { Locator, Page } from 'playwright-core';
import { describe, expect, test } from 'vitest';

import { centreOf, drag, type Point } from '../stage/dragSteps.ts';
import { button, galleryForTests, outcome } from './kitGallery.ts';

const open = galleryForTests();
/** Finds a card, also one that is hidden with the bench. */
const card = (page: Page, name: string) =>
  page.getByRole('button', { name: `${name}, `, includeHidden: true });
const slot = (page: Page, index: number) => page.getByTestId(`slot-${index}`);

async function distance(from: Locator | Point, to: Locator | Point) {
  const [a, b] = await Promise.all([centreOf(from), centreOf(to)]);
  return Math.hypot(a.x - b.x, a.y - b.y);
}

const expectIn = (page: Page, name: string, index: number) =>
  expect
    .poll(() => distance(card(page, name), slot(page, index)), { message: `${name} in ${index}` })
    .toBeLessThan(1);

const expectReports = (page: Page, reports: string[]) => expect.poll(() => outcome(page)).toEqual(reports);

async function openBench(page: Page) {
  await button(page, 'SUBS').tap();
  await page.getByRole('button', { name: 'SUBS', expanded: true }).waitFor();
}

/** Records the card's centre in every frame. Returns a function that returns all points so far. */
async function record(card: Locator) {
  const trail = await card.evaluateHandle((element) => {
    const points: Point[] = [];
    (function note() {
      const { x, y, width, height } = element.getBoundingClientRect();
      points.push({ x: x + width / 2, y: y + height / 2 });
      requestAnimationFrame(note);
    })();
    return points;
  });
  return () => trail.jsonValue();
}

/** Returns the largest increase between two frames. */
const longestStep = (way: number[]) => Math.max(...way.slice(1).map((value, index) => value - way[index]!));

describe.each(['mouse', 'touch'] as const)('by %s', (by) => {
  test('a card follows and swaps once, and neither card ever moves backwards', async () => {
    const page = await open('pitch');
    const [striker, defender] = [card(page, 'Roux'), card(page, 'Garnier')];
    const chemistry = page.getByRole('group', { name: 'CHEMISTRY' });
    const before = await chemistry.innerText();
    const goal = await centreOf(slot(page, 7));
    const short = { x: goal.x + 15, y: goal.y - 25 };
    const trails = await Promise.all([record(striker), record(defender)]);

    await drag(page, striker, short, {
      by,
      async whileHeld() {
        await expect.poll(() => distance(striker, short)).toBeLessThan(1.5);
        expect(await outcome(page)).toEqual([]);
      },
    });
    await expectReports(page, ['swap Roux 7 7']);
    await expectIn(page, 'Roux', 7);
    await expectIn(page, 'Garnier', 1);
    expect(await chemistry.innerText()).not.toBe(before);

    const [down, up] = await Promise.all(trails.map(async (trail) => (await trail()).map(({ y }) => y)));
    expect(longestStep(up!)).toBeLessThan(2);
    expect(longestStep(down!.map((y) => -y))).toBeLessThan(2);
  });

  test('a card dropped outside all slots glides back, and only a tap counts as a press', async () => {
    const page = await open('pitch');
    await drag(page, card(page, 'Roux'), { x: 290, y: 545 }, { by });
    await expectIn(page, 'Roux', 1);
    await expectReports(page, []);
    await card(page, 'Okafor')[by === 'mouse' ? 'click' : 'tap']();
    await expectReports(page, ['press Okafor']);
  });

  test('the bench accepts a starter in front of the goalkeeper, and its cards close with it', async () => {
    const page = await open('pitch');
    await openBench(page);
    const [cell, keeper] = await Promise.all([centreOf(slot(page, 13)), centreOf(slot(page, 10))]);
    await drag(page, card(page, 'Roux'), { x: keeper.x + 25, y: cell.y }, { by });
    await expectReports(page, ['swap Roux -1 13']);
    await drag(page, card(page, 'Faure'), slot(page, 4), { by });
    await expectReports(page, ['swap Roux -1 13', 'swap Faure 4 4']);
    await button(page, '+ SUB 4').click();
    await expect.poll(() => outcome(page)).toContain('add 14');

    const tab = await centreOf(button(page, 'SUBS'));
    await drag(page, tab, { x: tab.x, y: tab.y + 24 }, { by, steps: 4 });
    await page.getByRole('button', { name: 'SUBS', expanded: false }).waitFor();
    await expectIn(page, 'Okafor', 12);
    await expectIn(page, 'Faure', 4);
    await card(page, 'Brandt').click();
    await expect.poll(() => outcome(page)).toContain('press Brandt');
  });
});

test('each card keeps its slot number in another formation', async () => {
  const page = await open('pitch');
  const before = await centreOf(slot(page, 4));
  await button(page, 'Select formation').tap();
  await expect.poll(() => distance(before, slot(page, 4))).toBeGreaterThan(10);
  await expectIn(page, 'Okafor', 4);
});

test("in a read-only squad starters can't be dragged, and a substitute whose swap is refused glides back", async () => {
  const page = await open('pitch&view');
  await drag(page, await centreOf(slot(page, 1)), slot(page, 4));
  await openBench(page);
  await drag(page, card(page, 'Faure'), slot(page, 4));
  await expectReports(page, ['swap Faure 4 4']);
  await expectIn(page, 'Faure', 12);
  await expectIn(page, 'Okafor', 4);
});

test('the picture for sharing accepts taps but no drags', async () => {
  const page = await open('pitch&share');
  await drag(page, card(page, 'Roux'), slot(page, 4));
  await card(page, 'Mori').tap();
  await expectReports(page, ['press Mori']);
  await expectIn(page, 'Roux', 1);
  expect(await button(page, 'SUBS').count()).toBe(0);
});

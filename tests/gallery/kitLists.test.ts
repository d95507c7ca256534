import type { CDPSession, Locator, Page } from 'playwright-core';
import { describe, expect, it, test } from 'vitest';

import { button, galleryForTests, outcome as offsetsAsked } from './kitGallery.ts';

const open = galleryForTests();

const squad = (page: Page, number: number) => page.getByText(`Squad ${number}`, { exact: true });
const topOf = async (page: Page, number: number) => Math.round((await squad(page, number).boundingBox())!.y);
const flip = (page: Page, name: string) => page.getByRole('switch', { name }).click();
const loader = (page: Page) => page.getByRole('progressbar');
const expectAsked = (page: Page, offsets: number[]) => expect.poll(() => offsetsAsked(page)).toEqual(offsets);

async function openList(name: string, options?: Parameters<typeof open>[1]) {
  const page = await open(name, options);
  await squad(page, 1).waitFor();
  return page;
}

async function turnWheel(page: Page, distance: number) {
  await page.mouse.move(180, 300);
  await page.mouse.wheel(0, distance);
}

type Drag = (page: Page, distance: number, beforeRelease?: () => Promise<unknown>) => Promise<void>;

const dragMouse: Drag = async (page, distance, beforeRelease) => {
  await page.mouse.move(180, 300);
  await page.mouse.down();
  await page.mouse.move(180, 300 + distance, { steps: 5 });
  await beforeRelease?.();
  await page.mouse.up();
};

const dragFinger: Drag = async (page, distance, beforeRelease) => {
  const devtools = await page.context().newCDPSession(page);
  for (let step = 0; step <= 5; step++) {
    const touchPoints = [{ x: 180, y: 300 + (distance * step) / 5 }];
    await devtools.send('Input.dispatchTouchEvent', { type: step ? 'touchMove' : 'touchStart', touchPoints });
  }
  await beforeRelease?.();
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};

/** Returns the numbers of the rows in the order of a screen reader. */
async function heard(devtools: CDPSession): Promise<number[]> {
  const { nodes } = await devtools.send('Accessibility.getFullAXTree');
  const byId = new Map(nodes.map((node) => [node.nodeId, node]));
  function under(id: string): number[] {
    const { role, name, childIds = [] } = byId.get(id)!;
    const row = role?.value === 'button' && /^Squad (\d+)/.exec(name?.value);
    return row ? [Number(row[1])] : childIds.flatMap(under);
  }
  return under(nodes[0]!.nodeId);
}

test('the Tab key and screen readers go from top to bottom, also after rows were recycled', async () => {
  const page = await openList('list');
  // Read before scrolling, too: a new accessibility tree is always in order, only updates can be wrong.
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Accessibility.enable');
  expect((await heard(devtools)).slice(0, 3)).toEqual([1, 2, 3]);
  const rows = page.getByRole('button', { name: /^Squad/ });
  const numberOf = async (row: Locator) => Number(/\d+/.exec(await row.innerText()));
  for (const next of [21, 41]) {
    await turnWheel(page, 5000);
    await squad(page, next).waitFor();
  }
  const inPage = await Promise.all((await rows.all()).map(numberOf));
  const inOrder = inPage.toSorted((a, b) => a - b);
  expect(inPage).not.toEqual(inOrder);
  await expect.poll(() => heard(devtools)).toEqual(inOrder);

  await rows.filter({ hasText: `Squad ${inOrder[0]}` }).focus();
  const walked = [inOrder[0]];
  while (walked.length < inOrder.length) {
    await page.keyboard.press('Tab');
    walked.push(await numberOf(page.locator(':focus')));
  }
  expect(walked).toEqual(inOrder);
});

describe.each(['list', 'grid'])('the paging %s', (name) => {
  it('loads a page when the wheel reaches the end, with a loader below the rows', async () => {
    const page = await openList(name);
    await flip(page, 'Stall');
    await turnWheel(page, 5000);
    await expectAsked(page, [0, 20]);
    await loader(page).waitFor();
    await flip(page, 'Stall');
    await squad(page, 21).waitFor();
    await loader(page).waitFor({ state: 'detached' });
    await turnWheel(page, 5000);
    await squad(page, 41).waitFor();
    await expectAsked(page, [0, 20, 40]);
  });

  it('retries a failed page at the next scroll', async () => {
    const page = await openList(name);
    await flip(page, 'Fail');
    await flip(page, 'Stall');
    await turnWheel(page, 5000);
    await loader(page).waitFor();
    await flip(page, 'Stall');
    await loader(page).waitFor({ state: 'detached' });
    await flip(page, 'Fail');
    await turnWheel(page, 40);
    await squad(page, 21).waitFor();
    await expectAsked(page, [0, 20, 20]);
  });

  it('shows that the first load failed, and a pull retries it', async () => {
    const page = await openList(name);
    await flip(page, 'Fail');
    await flip(page, 'None');
    const failure = page.getByRole('heading', { name: 'Server error..' });
    await failure.waitFor();
    await page.getByText('Please try again later').waitFor();

    await flip(page, 'Fail');
    await flip(page, 'Stall');
    await dragMouse(page, 150);
    await expectAsked(page, [0, 0, 0]);
    expect(await failure.isVisible()).toBe(true);
    await flip(page, 'Stall');
    await page.getByRole('heading', { name: 'Sorry, No results found' }).waitFor();
  });
});

it.each([
  ['mouse', dragMouse],
  ['finger', dragFinger],
])(
  'refreshes after a long pull by %s, and shows the loader until the request succeeds or fails',
  async (_, drag) => {
    const page = await openList('list');
    const rest = await topOf(page, 1);
    const expectPulled = (distance: number) => expect.poll(() => topOf(page, 1)).toBe(rest + distance);

    const ball = page.getByRole('progressbar', { includeHidden: true });
    const expectBall = (opacity: string) =>
      expect.poll(() => ball.evaluate((box) => getComputedStyle(box).opacity)).toBe(opacity);

    await drag(page, 20, () => expectPulled(20).then(() => expectBall('0')));
    await expectPulled(0);
    await drag(page, 90, () => expectPulled(90).then(() => expectBall('1')));
    await expectPulled(0);

    await flip(page, 'Stall');
    await flip(page, 'Fail');
    await drag(page, 200, () => expectPulled(100));
    await expectAsked(page, [0, 0]);
    await loader(page).waitFor();
    await expectPulled(100);

    await flip(page, 'Stall');
    await expectPulled(0);
    expect(await offsetsAsked(page)).toEqual([0, 0]);
    expect(await page.getByText('Opened').count()).toBe(0);
    await squad(page, 2).click();
    await page.getByText('Opened').waitFor();
  },
);

it.each([
  ['wheel', (page: Page) => turnWheel(page, 40)],
  ['finger', (page: Page) => dragFinger(page, -100)],
])('waits for a scroll by %s when the first page ends within the window', async (_, scroll) => {
  const page = await openList('list', { viewport: { width: 360, height: 1400 } });
  await squad(page, 20).waitFor();
  await squad(page, 3).click();
  await page.getByText('Opened').waitFor();
  expect(await offsetsAsked(page)).toEqual([0]);
  await scroll(page);
  await squad(page, 21).waitFor();
  expect(await offsetsAsked(page)).toEqual([0, 20]);
});

it('scrolls to the position that its screen sets, and refreshes only from the top', async () => {
  const page = await openList('list');
  const rest = await topOf(page, 7);
  await button(page, 'To 350').click();
  await expect.poll(() => topOf(page, 7)).toBe(rest - 350);
  await dragMouse(page, 150);
  await button(page, 'To the top').click();
  await expect.poll(() => topOf(page, 7)).toBe(rest);
  expect(await offsetsAsked(page)).toEqual([0]);
});

it('places grid cells side by side, and an ad across the whole row', async () => {
  const page = await openList('grid');
  const [first, third, fourth] = await Promise.all([1, 3, 4].map((number) => topOf(page, number)));
  const ad = (await page.getByText('An ad for boots').boundingBox())!;
  expect(third).toBe(first);
  expect(fourth! - first!).toBe(108 + 64);
  expect(ad.y).toBeGreaterThan(third!);
  expect(ad.y).toBeLessThan(fourth!);
});

import type { Locator, Page } from 'playwright-core';

export interface Point {
  x: number;
  y: number;
}

export interface DragOptions {
  by?: 'mouse' | 'touch';
  /** The number of moves. Each takes one frame. */
  steps?: number;
  /** Runs after the finger touches the screen, before it moves. */
  whenDown?: () => Promise<unknown>;
  /** Runs at the end of the path, before the finger is lifted. */
  whileHeld?: () => Promise<unknown>;
}

/**
 * Returns the centre of an element. Waits until it stops moving, which can take a while on a busy machine.
 */
export async function centreOf(target: Locator | Point): Promise<Point> {
  if ('x' in target) return target;
  const element = (await target.elementHandle())!;
  await element.waitForElementState('stable');
  const { x, y, width, height } = (await element.boundingBox())!;
  // A handle keeps its whole screen in memory, which would look like a memory leak of the app.
  await element.dispose();
  return { x: x + width / 2, y: y + height / 2 };
}

/** Waits until React is idle. Before that, a new view may have no gesture handlers, or an old record. */
export const waitForReact = (page: Page): Promise<void> =>
  page.evaluate(() => new Promise((rests) => requestIdleCallback(() => rests(), { timeout: 2000 })));

async function pointerOf(page: Page, by: DragOptions['by']) {
  if (by === 'mouse') {
    const move = ({ x, y }: Point) => page.mouse.move(x, y);
    return { down: (at: Point) => move(at).then(() => page.mouse.down()), move, up: () => page.mouse.up() };
  }
  // Playwright's own touch screen only taps.
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  return {
    down: (at: Point) => touch('touchStart', at),
    move: (to: Point) => touch('touchMove', to),
    async up() {
      // A finger that is lifted while it moves starts a fling, and the next tap would only stop that.
      await page.waitForTimeout(150);
      await touch('touchEnd');
      await session.detach();
    },
  };
}

/** Drags in a straight line, from the centre of one element to the centre of another. */
export async function drag(
  page: Page,
  from: Locator | Point,
  to: Locator | Point,
  { by = 'mouse', steps = 12, whenDown, whileHeld }: DragOptions = {},
): Promise<void> {
  // `hover` waits until the element is there, stands still and isn't covered.
  if (!('x' in from)) await from.hover();
  await waitForReact(page);
  const [start, end, pointer] = await Promise.all([centreOf(from), centreOf(to), pointerOf(page, by)]);
  await pointer.down(start);
  await whenDown?.();
  for (let step = 1; step <= steps; step++) {
    const share = step / steps;
    await pointer.move({ x: start.x + (end.x - start.x) * share, y: start.y + (end.y - start.y) * share });
    await page.evaluate('new Promise(requestAnimationFrame)');
  }
  await whileHeld?.();
  await pointer.up();
}

/** Moves two fingers. `at` returns their positions for a progress from 0 to 1. */
export async function twoFingers(
  page: Page,
  at: (progress: number) => [Point, Point],
  steps = 12,
): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map((point, id) => ({ ...point, id })),
    });
  await touch('touchStart', at(0));
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', at(step / steps));
    await page.evaluate('new Promise(requestAnimationFrame)');
  }
  await touch('touchEnd', []);
  await session.detach();
}

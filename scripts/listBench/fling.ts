import type { Page } from 'playwright-core';

export interface Reading {
  /** Frames, or for a drag drawn positions. */
  perSecond: number;
  /** Frames in which the middle of the window showed no row: a list that leaves its rows out draws fast. */
  blank?: number;
  /** The share of frames in which that row showed stand-ins. */
  light?: number;
}

const way = { pointsPerSecond: 4000, ms: 5000 };

/** Waits until the page shows a list that is long enough to be flung. */
export function longList(page: Page) {
  return page.waitForFunction(
    (length) =>
      [...document.querySelectorAll('div')].find(
        (box) => box.scrollHeight > length && getComputedStyle(box).overflowY === 'auto',
      ),
    (way.pointsPerSecond * way.ms) / 1000,
    { polling: 200 },
  );
}

/** Scrolls the page's list at a steady speed, however few frames it draws. */
export async function fling(page: Page): Promise<Reading> {
  const list = await longList(page);
  // A finger leaves no pointer behind, which every passing row would notice.
  await page.mouse.move(-1, -1);
  return list.evaluate(async (found, { pointsPerSecond, ms }) => {
    const scroller = found!;
    function rowInTheMiddle() {
      const isRow = (box: HTMLElement) => box.offsetHeight < 2 * innerHeight && scroller.contains(box);
      let row: HTMLElement | undefined;
      let box = document.elementFromPoint(innerWidth / 2, innerHeight / 2) as HTMLElement;
      for (; box instanceof SVGElement || isRow(box); box = box.parentElement!) row = box;
      return row;
    }

    const nextFrame = () => new Promise(requestAnimationFrame);
    const start = await nextFrame();
    let [frames, blank, light, elapsed] = [0, 0, 0, 0];
    while (elapsed < ms) {
      scroller.scrollTop = (elapsed / 1000) * pointsPerSecond;
      elapsed = (await nextFrame()) - start;
      frames++;
      const row = rowInTheMiddle();
      if (!row?.innerText && !row?.querySelector('img')) blank++;
      if (row?.querySelector('[data-testid="stand-in"]')) light++;
    }
    return { perSecond: frames / (elapsed / 1000), blank, light: light / frames };
  }, way);
}

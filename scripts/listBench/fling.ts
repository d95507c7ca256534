import type { Page } from 'playwright-core';

export interface Reading {
  /** Frames per second. For a drag, positions drawn per second. */
  perSecond: number;
  /**
   * Frames without a row in the middle of the window. A list that skips rows would otherwise count as fast.
   */
  blank?: number;
  /** The share of frames in which that row showed placeholders. */
  light?: number;
}

const scroll = { pointsPerSecond: 4000, ms: 5000 };

/** Waits for a list that is long enough for a fling, and returns its scrolling element. */
export function longList(page: Page) {
  return page.waitForFunction(
    (length) =>
      [...document.querySelectorAll('div')].find(
        (box) => box.scrollHeight > length && getComputedStyle(box).overflowY === 'auto',
      ),
    (scroll.pointsPerSecond * scroll.ms) / 1000,
    { polling: 200 },
  );
}

/** Scrolls the page's list at a constant speed, even if it draws few frames. */
export async function fling(page: Page): Promise<Reading> {
  const list = await longList(page);
  // Otherwise each row that passes under the pointer would handle hover events, which a finger doesn't cause.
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
  }, scroll);
}

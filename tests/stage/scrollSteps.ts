import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

/** Waits until nothing has scrolled for some frames. By then, lists have also rendered their new rows. */
function waitForScrollEnd(page: Page): Promise<void> {
  return page.evaluate(
    () =>
      new Promise((resolve) => {
        let stillFrames = 0;
        const onScroll = () => void (stillFrames = 0);
        const onFrame = () => {
          if (++stillFrames < 8) return void requestAnimationFrame(onFrame);
          removeEventListener('scroll', onScroll, true);
          resolve();
        };
        addEventListener('scroll', onScroll, true);
        requestAnimationFrame(onFrame);
      }),
  );
}

/** Turns the mouse wheel over the middle of the screen. A negative distance scrolls up. */
export async function wheel(page: Page, distance: number): Promise<void> {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  await page.mouse.wheel(0, distance);
  await waitForScrollEnd(page);
}

/**
 * Scrolls until the target exists. Each step waits for its rows: a list skips rows that it passes too fast.
 */
export async function wheelTo(page: Page, target: Locator, step = 400): Promise<void> {
  const look = async () =>
    (await target.count()) > 0 || (await wheel(page, step), (await target.count()) > 0);
  await expect.poll(look).toBe(true);
}

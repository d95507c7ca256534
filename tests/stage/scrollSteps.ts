import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

/** Waits until nothing has scrolled for some frames. By then lists have also drawn their new rows. */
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

/** Turns the wheel over the middle of the screen. Upwards if negative. */
export async function wheel(page: Page, by: number): Promise<void> {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  await page.mouse.wheel(0, by);
  await waitForScrollEnd(page);
}

/**
 * Scrolls until it is there. A row that is passed too fast is never drawn, so each step waits for its rows.
 */
export async function wheelTo(page: Page, target: Locator, step = 400): Promise<void> {
  const look = async () =>
    (await target.count()) > 0 || (await wheel(page, step), (await target.count()) > 0);
  await expect.poll(look).toBe(true);
}

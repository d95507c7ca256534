import type { Page } from 'playwright-core';
import { expect } from 'vitest';

import { markToursSeen } from './browser.ts';

/** Returns options for a visit in which only these tour steps are new. */
export const withUnseenSteps = (...steps: string[]) => ({
  tours: true,
  prepare: (page: Page) => markToursSeen(page, steps),
});

export const tooltip = (page: Page) => page.getByRole('dialog').filter({ hasText: /\d+\/\d+/ });
export const spotlight = (page: Page) => page.getByTestId('tour-spotlight');
export const press = (page: Page, name: string) => tooltip(page).getByRole('button', { name }).tap();

/** Returns whether the whole tooltip and at least the top of the highlighted control are on the screen. */
export async function isStepInView(page: Page): Promise<boolean> {
  const { width, height } = page.viewportSize()!;
  const [hole, tip] = await Promise.all([spotlight(page).boundingBox(), tooltip(page).boundingBox()]);
  if (!hole || !tip) return false;
  const showsHole = hole.x > -1 && hole.x + hole.width < width + 1 && hole.y > -1 && hole.y < height - 20;
  return showsHole && tip.y >= 0 && tip.y + tip.height <= height;
}

/** Follows a tour to its end. Fails if the tour has another number of steps. */
export async function walk(page: Page, steps: number) {
  for (let step = 1; step <= steps; step++) {
    await tooltip(page).getByText(`${step}/${steps}`).waitFor();
    await expect.poll(() => isStepInView(page)).toBe(true);
    await press(page, step < steps ? 'Next' : 'Finish');
  }
  await tooltip(page).waitFor({ state: 'detached' });
  // Otherwise the next tap could count as the second of a double tap on "Finish", and be dropped.
  await page.waitForTimeout(400);
}

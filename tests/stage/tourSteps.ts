import type { Page } from 'playwright-core';
import { expect } from 'vitest';

import { markToursSeen } from './browser.ts';

/** Options of a visit that has seen all steps but these. */
export const withUnseenSteps = (...steps: string[]) => ({
  tours: true,
  prepare: (page: Page) => markToursSeen(page, steps),
});

export const tooltip = (page: Page) => page.getByRole('dialog').filter({ hasText: /\d+\/\d+/ });
export const spotlight = (page: Page) => page.getByTestId('tour-spotlight');
export const press = (page: Page, name: string) => tooltip(page).getByRole('button', { name }).tap();

/** Whether the whole tooltip is on the screen, and of the lit control at least its top. */
export async function isStepInView(page: Page): Promise<boolean> {
  const { width, height } = page.viewportSize()!;
  const [hole, tip] = await Promise.all([spotlight(page).boundingBox(), tooltip(page).boundingBox()]);
  if (!hole || !tip) return false;
  const showsHole = hole.x > -1 && hole.x + hole.width < width + 1 && hole.y > -1 && hole.y < height - 20;
  return showsHole && tip.y >= 0 && tip.y + tip.height <= height;
}

/** Follows a run to its end. The count fails when a screen no longer marks one of its controls. */
export async function walk(page: Page, steps: number) {
  for (let step = 1; step <= steps; step++) {
    await tooltip(page).getByText(`${step}/${steps}`).waitFor();
    await expect.poll(() => isStepInView(page)).toBe(true);
    await press(page, step < steps ? 'Next' : 'Finish');
  }
  await tooltip(page).waitFor({ state: 'detached' });
  // A tap on what lay under "Finish" would count as the rest of a double tap.
  await page.waitForTimeout(400);
}

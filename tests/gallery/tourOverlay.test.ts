import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { button, galleryForTests } from './kitGallery.ts';
import { isStepInView, press, spotlight, tooltip } from '../stage/tourSteps.ts';

const open = galleryForTests();

const openScreen = (page: Page) => button(page, 'Open the screen').filter({ visible: true }).tap();
const closeScreen = (page: Page) => button(page, 'Close the screen').filter({ visible: true }).tap();

async function startTour(): Promise<Page> {
  const page = await open('tour', { tours: true });
  await openScreen(page);
  return page;
}

async function expectStep(page: Page, badge: string, control: string, buttons: string[]) {
  await tooltip(page).getByText(badge).waitFor();
  expect(await tooltip(page).getByRole('button').allInnerTexts()).toEqual(buttons);
  const target = page.getByTestId(control).filter({ visible: true });
  const isLit = async () => {
    const [hole, box] = await Promise.all([spotlight(page).boundingBox(), target.boundingBox()]);
    const sides = ['x', 'y', 'width', 'height'] as const;
    const isOnTarget = hole && box && sides.every((side) => Math.abs(hole[side] - box[side]) < 0.5);
    return isOnTarget && isStepInView(page);
  };
  await expect.poll(isLit).toBe(true);
}

async function expectNoTour(page: Page) {
  await tooltip(page).waitFor({ state: 'detached' });
  await page.waitForTimeout(900);
  expect(await tooltip(page).count()).toBe(0);
}

test('a tour highlights each visible control, continues after a tutorial, and never comes back', async () => {
  const page = await startTour();
  await expectStep(page, '1/5', 'Avatar', ['Skip', 'Next']);
  await press(page, 'Next');
  await expectStep(page, '2/5', 'LikesCount', ['Skip', 'Back', 'Next']);
  await press(page, 'Next');
  await press(page, 'Learn More');
  await page.getByText('Tutorial: userCards').waitFor();
  await closeScreen(page);
  await expectStep(page, '3/5', 'InAppRank', ['Learn More', 'Back', 'Next']);
  await press(page, 'Next');
  await expectStep(page, '4/5', 'DirectMessageButton', ['Skip', 'Back', 'Next']);
  await press(page, 'Next');
  await expectStep(page, '5/5', 'HallOfFameTab', ['Back', 'Finish']);
  await press(page, 'Finish');
  await expectNoTour(page);

  await page.reload();
  await openScreen(page);
  await expectNoTour(page);
});

test('after "Skip", the remaining steps come at the next visit, on the front screen', async () => {
  const page = await startTour();
  await page.getByPlaceholder('Likes').fill('typed');
  // A tour waits while the user is typing.
  await tooltip(page).waitFor({ state: 'detached' });
  await page.getByPlaceholder('Likes').blur();
  await press(page, 'Next');
  await tooltip(page).getByText('2/5').waitFor();
  await press(page, 'Skip');
  await expectNoTour(page);
  expect(await page.getByPlaceholder('Likes').inputValue()).toBe('typed');

  await openScreen(page);
  await expectStep(page, '1/3', 'InAppRank', ['Learn More', 'Next']);
});

test.each([
  ['A tap outside', (page: Page) => page.touchscreen.tap(180, 600)],
  ['Escape', (page: Page) => page.keyboard.press('Escape')],
])('%s ends the run on this screen, and stores nothing', async (_, leave) => {
  const page = await startTour();
  await press(page, 'Next');
  await tooltip(page).getByText('2/5').waitFor();
  await page.waitForTimeout(400);
  await leave(page);
  await expectNoTour(page);

  await openScreen(page);
  await expectStep(page, '1/5', 'Avatar', ['Skip', 'Next']);
  await page.keyboard.press('Escape');
  await closeScreen(page);
  await expectNoTour(page);
});

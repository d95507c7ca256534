import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { galleryForTests } from './kitGallery.ts';

const open = galleryForTests();
const END = 6000;

/** Returns the visible content, row by row. */
const shown = (page: Page) =>
  page.evaluate(() =>
    [100, 300, 500].map((y) => {
      const row = document.elementFromPoint(4, y) as HTMLElement;
      return { top: row.getBoundingClientRect().top, text: row.innerText };
    }),
  );

/** Scrolls to the end in frames of 60 ms, and counts the placeholders on arrival. */
const scrollDown = (page: Page, step: number) =>
  page.evaluate(
    async ({ step, end }) => {
      const list = [...document.querySelectorAll('div')].find((box) => box.scrollHeight > end)!;
      while (list.scrollTop < end) {
        list.scrollTop += step;
        await new Promise(requestAnimationFrame);
        for (const begin = performance.now(); performance.now() < begin + 60;);
      }
      return document.querySelectorAll('[data-testid="stand-in"]').length;
    },
    { step, end: END },
  );

test('a fling on a slow device shows placeholders, and ends with the same cards as a single jump', async () => {
  const [calm, flung] = await Promise.all([open('bench-cards'), open('bench-cards')]);
  await Promise.all([calm, flung].map((page) => page.getByText('60', { exact: true }).first().waitFor()));

  expect(await scrollDown(calm, END)).toBe(0);
  expect(await scrollDown(flung, 500)).toBeGreaterThan(6);

  await expect.poll(() => flung.getByTestId('stand-in').count()).toBe(0);
  const rows = await shown(flung);
  expect(rows.every(({ text }) => text !== '')).toBe(true);
  await expect.poll(() => shown(calm)).toEqual(rows);
});

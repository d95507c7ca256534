// Flings a list of 5,000 rows of pictures in a real browser: the kit's paging list beside a plain FlatList.
// Then the same with 500 short cards, which should reach 55 frames a second at full speed.
import type { Page } from 'playwright-core';

import { largePhone, openGallery } from '../tests/browser.ts';
import { buildWeb } from './build.ts';

const lists = { 'Paging list': 'bench-paging', FlatList: 'bench-flat', '500 cards': 'bench-cards' };
const processors = { 'full speed': 1, 'slowed 4 times': 4 };
const fling = { pointsPerSecond: 4000, ms: 5000 };
const rounds = 3;

/** A list that leaves its rows out draws fast, so frames without a row in the middle are counted too. */
function measure(page: Page) {
  return page.evaluate(async ({ pointsPerSecond, ms }) => {
    let scroller = document.querySelector('[data-testid="row"]')!;
    const rowHeight = scroller.clientHeight;
    while (getComputedStyle(scroller).overflowY !== 'auto') scroller = scroller.parentElement!;
    const nextFrame = () => new Promise(requestAnimationFrame);
    const start = await nextFrame();
    let [frames, blank, elapsed] = [0, 0, 0];
    while (elapsed < ms) {
      scroller.scrollTop = (elapsed / 1000) * pointsPerSecond;
      elapsed = (await nextFrame()) - start;
      frames++;
      if (!document.elementFromPoint(4, innerHeight / 2)?.closest('[data-testid="row"]')) blank++;
    }
    return { fps: frames / (elapsed / 1000), blank: blank / frames, rows: scroller.scrollTop / rowHeight };
  }, fling);
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

const build = await buildWeb('gallery', process.env.KOVIRA_GALLERY_BUILD);
if (!build.ok) throw new Error(build.output);
const stage = await openGallery();

try {
  for (const [processor, rate] of Object.entries(processors)) {
    const readings = Object.entries(lists).map(([title, name]) => ({
      title,
      name,
      runs: [] as Awaited<ReturnType<typeof measure>>[],
    }));
    // The lists take turns, so that a busy moment of the machine meets both.
    for (let round = 0; round < rounds; round++) {
      for (const { name, runs } of readings) {
        const { page } = await stage.visit({ path: `/?page=${name}`, viewport: largePhone });
        await page.getByTestId('row').nth(4).waitFor();
        // The server draws each face when first asked, and would take the processor from the fling.
        await page.waitForFunction(() => [...document.images].every((image) => image.complete));
        const devtools = await page.context().newCDPSession(page);
        await devtools.send('Emulation.setCPUThrottlingRate', { rate });
        runs.push(await measure(page));
        await stage.endVisits();
      }
    }
    console.log(`Processor at ${processor}, median of ${rounds} flings:`);
    for (const { title, runs } of readings) {
      const of = (key: 'fps' | 'blank' | 'rows') => median(runs.map((run) => run[key]));
      console.log(
        `  ${title.padEnd(12)} ${of('fps').toFixed(1).padStart(5)} frames a second, ` +
          `${Math.round(of('blank') * 100)}% of them blank, ${Math.round(of('rows'))} rows passed`,
      );
    }
  }
} finally {
  await stage.close();
}

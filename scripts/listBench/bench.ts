// npm run bench:lists [-- players drag --rounds 1]
// Flings the lists and drags a card in a real browser, and fails when one is slower than its budget.
import { loadavg } from 'node:os';
import { parseArgs } from 'node:util';

import { openApp, openGallery, type Stage } from '../../tests/stage/browser.ts';
import { prepareChromium } from '../../tests/stage/chromium.ts';
import { MAX_FIRST_DOWNLOAD, firstDownload } from '../../tests/stage/downloadSize.ts';
import { buildWeb, type Entry } from '../build.ts';
import { type Case, cases, plainList } from './cases.ts';
import type { Reading } from './fling.ts';

const processors = { 'at full speed': 1, 'slowed 4 times': 4 };

const { positionals: words, values } = parseArgs({
  allowPositionals: true,
  options: { rounds: { type: 'string', default: '3' } },
});
const rounds = Number(values.rounds);
const names = [plainList, ...cases].map(({ name }) => name);
const unknown = words.find((word) => !names.some((name) => name.includes(word)));
if (unknown) throw new Error(`No case is called "${unknown}". There are: ${names.join(', ')}.`);
const isChosen = ({ name }: Case) => words.length === 0 || words.some((word) => name.includes(word));
const chosen = [plainList, ...cases.filter(isChosen)];

const stages = new Map<Entry, Stage>();

async function stageOf(entry: Entry): Promise<Stage> {
  if (!stages.has(entry)) {
    const build = await buildWeb(entry);
    if (!build.ok) throw new Error(build.output);
    stages.set(entry, await (entry === 'app' ? openApp({ seed: true }) : openGallery()));
  }
  return stages.get(entry)!;
}

async function run({ entry, open, measure }: Case, rate: number): Promise<Reading> {
  const stage = await stageOf(entry);
  const page = await open(stage);
  await page.unrouteAll({ behavior: 'wait' });
  await page.waitForFunction(() => [...document.images].every((image) => image.complete));
  // The app is still busy for a moment with its start and the long response.
  await page.waitForTimeout(500);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate });
  const reading = await measure(page);
  await stage.endVisits();
  return reading;
}

const sortedBy = (figure: keyof Reading, readings: Reading[]) =>
  readings.toSorted((a, b) => a[figure]! - b[figure]!);

/** Uses the fastest round: other load on the machine can only slow a list down. */
function summaryOf(readings: Reading[]): Reading {
  const { blank } = sortedBy('blank', readings)[Math.floor(readings.length / 2)]!;
  return { ...sortedBy('perSecond', readings).at(-1)!, blank };
}

function describe({ perSecond, blank, light = 0 }: Reading, plain: number): string {
  const speed = perSecond.toFixed(1).padStart(5);
  if (blank === undefined) return `${speed} positions a second`;
  const share = (perSecond / plain).toFixed(2);
  return `${speed} frames a second, ${share} of plain, ${blank} blank, ${Math.round(light * 100)}% light`;
}

await prepareChromium();
try {
  const { bytes } = await firstDownload(await stageOf('app'));
  const tooLarge = bytes > MAX_FIRST_DOWNLOAD;
  console.log(
    `Script and fonts until the feed stands: ${(bytes / 1e6).toFixed(2)} MB ${tooLarge ? 'MISSED' : 'ok'}`,
  );
  if (tooLarge) process.exitCode = 1;

  // The server draws each picture at its first request, which would slow the first round down.
  for (const benchCase of chosen) await run(benchCase, 1);

  for (const [processor, rate] of Object.entries(processors)) {
    const readings = chosen.map((): Reading[] => []);
    // The cases alternate, so that a busy moment of the machine affects all of them.
    for (let round = 0; round < rounds; round++) {
      for (const [index, benchCase] of chosen.entries()) readings[index]!.push(await run(benchCase, rate));
    }

    console.log(`Processor ${processor}, best of ${rounds}, load average ${loadavg()[0]!.toFixed(1)}:`);
    const results = readings.map(summaryOf);
    const plain = results[0]!.perSecond;
    for (const [index, { name, budget }] of chosen.entries()) {
      const misses = budget(results[index]!, { slowed: rate > 1, plain });
      const verdict = misses.length > 0 ? `MISSED: ${misses.join(', ')}` : 'ok';
      const all = readings[index]!.map(({ perSecond }) => perSecond.toFixed(0)).join(' ');
      console.log(`  ${name.padEnd(21)} ${all}  ${describe(results[index]!, plain).padEnd(60)} ${verdict}`);
      if (misses.length > 0) process.exitCode = 1;
    }
  }
} finally {
  await Promise.all([...stages.values()].map((stage) => stage.close()));
}

import { setTimeout } from 'node:timers/promises';
import { expect, onTestFinished, test } from 'vitest';

import { Database } from './Database.ts';
import { Upkeep } from './Upkeep.ts';

/** Returns a job that is due until all its pieces are done. */
function slowJob(pieces: number, end = () => {}) {
  const done: number[] = [];
  return {
    done,
    isDue: () => done.length < pieces,
    *work() {
      while (done.length < pieces) {
        const start = performance.now();
        while (performance.now() - start < 5);
        yield done.push(done.length);
      }
      end();
    },
  };
}

function upkeep() {
  const [db, logged] = [new Database(':memory:'), [] as string[]];
  const upkeep = new Upkeep(db, (line) => logged.push(line));
  onTestFinished(() => upkeep.close());
  return { upkeep, logged };
}

test('a long job leaves time for other work', async () => {
  const job = slowJob(50);
  void upkeep().upkeep.run([job]);
  await setTimeout(1);
  expect(job.done.length).toBeLessThan(10);
  await expect.poll(() => job.done.length, { timeout: 10_000 }).toBe(50);
});

test('a job starts again after a test has replaced the data', async () => {
  let starts = 0;
  const endless = {
    isDue: () => true,
    *work() {
      for (starts++; ;) yield;
    },
  };
  const { upkeep: busy } = upkeep();
  void busy.run([endless]);
  await busy.pauseDuring(async () => {});
  await expect.poll(() => starts).toBe(2);
});

test('a job that fails is reported, and does not end the server', async () => {
  const { upkeep: failing, logged } = upkeep();
  const job = slowJob(1, () => {
    throw new Error('no such table');
  });
  void failing.run([job]);
  await expect.poll(() => logged).toEqual([expect.stringContaining('no such table')]);
});

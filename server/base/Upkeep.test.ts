import { setTimeout } from 'node:timers/promises';
import { expect, onTestFinished, test } from 'vitest';

import { Database } from './Database.ts';
import { Upkeep } from './Upkeep.ts';

/** Makes a job that notes each piece, and is due until all are done. */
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

test('others get their turn during a long job', async () => {
  const job = slowJob(50);
  void upkeep().upkeep.run([job]);
  await setTimeout(1);
  expect(job.done.length).toBeLessThan(10);
  await expect.poll(() => job.done.length, { timeout: 10_000 }).toBe(50);
});

test('a job begins anew on the data that a test puts in place', async () => {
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

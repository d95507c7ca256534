import { setTimeout } from 'node:timers/promises';
import { expect, onTestFinished, test } from 'vitest';

import { Database } from './Database.ts';
import { JobRunner } from './JobRunner.ts';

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

function newRunner() {
  const [db, logged] = [new Database(':memory:'), [] as string[]];
  const runner = new JobRunner(db, (line) => logged.push(line));
  onTestFinished(() => runner.close());
  return { runner, logged };
}

test('a long job leaves time for other work', async () => {
  const job = slowJob(50);
  void newRunner().runner.run([job]);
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
  const { runner } = newRunner();
  void runner.run([endless]);
  await runner.pauseDuring(async () => {});
  await expect.poll(() => starts).toBe(2);
});

test('a job that fails is reported, and does not end the server', async () => {
  const { runner, logged } = newRunner();
  const job = slowJob(1, () => {
    throw new Error('no such table');
  });
  void runner.run([job]);
  await expect.poll(() => logged).toEqual([expect.stringContaining('no such table')]);
});

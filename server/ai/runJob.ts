import { once } from 'node:events';
import { Worker } from 'node:worker_threads';

import type { Job } from './jobWorker.ts';

let last: Promise<unknown> = Promise.resolve();

/**
 * One job at a time, since one can take a gigabyte; and in a thread of its own, so that the server goes on
 * answering and gets the memory back. Answers nothing when the job found no person.
 */
export function runJob(job: Job): Promise<Uint8Array<ArrayBuffer> | undefined> {
  const result = last.then(async () => {
    const worker = new Worker(new URL('./jobWorker.ts', import.meta.url), { workerData: job });
    const [picture] = await once(worker, 'message').finally(() => worker.terminate());
    return picture;
  });
  last = result.catch(() => {});
  return result;
}

import { Worker } from 'node:worker_threads';

/**
 * Writes the database's log into the data file, on a thread of its own: the disk can take a tenth of a second to confirm
 * that, and every request would wait. Answers how to end it.
 */
export function checkpointInBackground(file: string, log: (line: string) => void): () => Promise<void> {
  const worker = new Worker(new URL('./checkpointWorker.ts', import.meta.url), { workerData: file });
  const ended = new Promise((resolve) => worker.once('exit', resolve));
  worker.on('error', (error) => log(`Checkpoints now hold requests up: ${error.message}`));
  return async () => {
    worker.postMessage('end');
    await ended;
  };
}

import { Worker } from 'node:worker_threads';

/**
 * Copies the write-ahead log into the data file on a worker thread. On the main thread every request would
 * wait for the disk, which can take 100 ms. Returns the function that ends the worker.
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

import { DatabaseSync } from 'node:sqlite';
import { parentPort, workerData } from 'node:worker_threads';

const PAUSE = 500;

const sqlite = new DatabaseSync(workerData, { timeout: 5000 });
const timer = setInterval(() => {
  try {
    // A passive checkpoint neither waits for other connections nor blocks them.
    sqlite.exec('PRAGMA wal_checkpoint(PASSIVE)');
  } catch {
    // The disk is full. Everything stays in the log until a later checkpoint succeeds.
  }
}, PAUSE);

parentPort!.once('message', () => {
  clearInterval(timer);
  sqlite.close();
});

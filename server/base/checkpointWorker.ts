import { DatabaseSync } from 'node:sqlite';
import { parentPort, workerData } from 'node:worker_threads';

const PAUSE = 500;

const sqlite = new DatabaseSync(workerData, { timeout: 5000 });
const timer = setInterval(() => {
  try {
    // "Passive": it waits for nobody, and nobody waits for it.
    sqlite.exec('PRAGMA wal_checkpoint(PASSIVE)');
  } catch {
    // On a full disk. The log keeps everything until a later checkpoint succeeds.
  }
}, PAUSE);

parentPort!.once('message', () => {
  clearInterval(timer);
  sqlite.close();
});

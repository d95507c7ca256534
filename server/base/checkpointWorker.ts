import { DatabaseSync } from 'node:sqlite';
import { parentPort, workerData } from 'node:worker_threads';

const PAUSE = 500;

const sqlite = new DatabaseSync(workerData, { timeout: 5000 });
// "Passive": it waits for nobody, and nobody waits for it.
const timer = setInterval(() => sqlite.exec('PRAGMA wal_checkpoint(PASSIVE)'), PAUSE);

parentPort!.once('message', () => {
  clearInterval(timer);
  sqlite.close();
});

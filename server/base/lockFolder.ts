import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';

/**
 * Locks the data folder, and logs a warning if another server has locked it. Both can use the same data, but
 * each pushes only to the apps that are connected to it. Returns the function that unlocks. If the process
 * dies, the operating system removes the lock.
 */
export function lockFolder(dataFolder: string, log: (line: string) => void): () => void {
  const lock = new DatabaseSync(join(dataFolder, 'claim.lock'));
  try {
    lock.exec('BEGIN EXCLUSIVE');
  } catch {
    log(
      `Another server is using "${dataFolder}" too. Both share the same data, but live chat messages and notifications reach only the apps connected to the same server. Other apps see them when they next refresh.`,
    );
  }
  return () => lock.close();
}

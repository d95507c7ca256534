import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';

/**
 * Several servers can share a data folder, but each pushes only to the apps that are connected to it. Answers how to
 * give the claim up. The system ends it with the process, however that ends.
 */
export function lockFolder(dataFolder: string, log: (line: string) => void): () => void {
  const claim = new DatabaseSync(join(dataFolder, 'claim.lock'));
  try {
    claim.exec('BEGIN EXCLUSIVE');
  } catch {
    log(
      `Another server is using "${dataFolder}" too. Both share the same data, but live chat messages and notifications reach only the apps connected to the same server. Other apps see them when they next refresh.`,
    );
  }
  return () => claim.close();
}

import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';

/**
 * Several servers can share a data folder, but each pushes only to the apps that are connected to it. Answers how to
 * give the claim up. The system ends it with the process, however that ends.
 */
export function claimFolder(dataFolder: string, log: (line: string) => void): () => void {
  const claim = new DatabaseSync(join(dataFolder, 'claim.lock'));
  try {
    claim.exec('BEGIN EXCLUSIVE');
  } catch {
    log(
      `Another server is using "${dataFolder}" too. They share all data, but chats and activity of one reach the apps of the other only when these ask again.`,
    );
  }
  return () => claim.close();
}

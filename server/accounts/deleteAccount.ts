import type { Services } from '../Services.ts';
import { deleteUser } from '../users/users.ts';

/**
 * The login, its sessions, the record, the names, the user with all he made, and his own files. Nobody sees any of it from
 * now on; what is many rows is deleted later.
 */
export async function deleteAccount(services: Services, uid: string): Promise<void> {
  // First, while the account still says which of its files stay.
  const erasing = services.files.removeFilesOf(uid);
  services.db.transaction(() => {
    deleteUser(services.db, uid);
    services.records.freeNamesOf(uid);
    services.accounts.remove(uid);
  });
  await erasing;
}

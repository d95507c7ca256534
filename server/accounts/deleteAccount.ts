import type { Services } from '../Services.ts';
import { deleteUser } from '../users/users.ts';

/**
 * Deletes the login, the record, the names, the user with all their content, and their own files, and ends the
 * sessions. All of it is invisible from now on. Rows that can be thousands are deleted in the background.
 */
export async function deleteAccount(services: Services, uid: string): Promise<void> {
  // This comes first, because the account's rows still say which of its files must stay.
  const filesRemoved = services.files.removeFilesOf(uid);
  services.db.transaction(() => {
    deleteUser(services.db, uid);
    services.records.freeNamesOf(uid);
    services.accounts.remove(uid);
  });
  await filesRemoved;
}

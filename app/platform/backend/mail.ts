import { authClient } from './signIn/auth';
import type { Calls } from './protocol';

/** `from` is a wish: a server that checks its senders sets its own. */
export type MailDocument = Calls['/mail']['request'] & { from: string };

/** Adds a document to the "mail" collection, from which the backend sends it: once for each key. */
export async function addMail(document: MailDocument): Promise<void> {
  await authClient.call('/mail', document);
}

import { authClient } from './signIn/auth';
import type { Calls } from './protocol';

/** The server may replace `from` with an address of its own. */
export type MailDocument = Calls['/mail']['request'] & { from: string };

/** Asks the server to send an email. It sends one for each idempotency key. */
export async function addMail(document: MailDocument): Promise<void> {
  await authClient.call('/mail', document);
}

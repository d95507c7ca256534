import { newUuid } from '../device/uuid';
import { addresses } from './addresses';
import { expectOk } from './expectOk';
import { type Calls, KEY_HEADER } from './protocol';
import { authorizedFetch } from './session';
import { withinTime } from './withinTime';

const ANSWER_TIME_LIMIT = 15_000;

/** `from` is a wish: a server that checks its senders sets its own. */
export type MailDocument = Calls['/mail']['takes'] & { from: string };

/** Adds a document to the "mail" collection, from which the backend sends it: once for each key. */
export async function addMail(document: MailDocument, key = newUuid()): Promise<void> {
  const request = {
    method: 'POST',
    headers: { 'content-type': 'application/json', [KEY_HEADER]: key },
    body: JSON.stringify(document),
  };
  await withinTime(ANSWER_TIME_LIMIT, async (signal) =>
    expectOk(await authorizedFetch(`${addresses.server}/mail`, { ...request, signal })),
  );
}

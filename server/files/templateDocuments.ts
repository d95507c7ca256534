// A template names its pictures by whole addresses. Like the database, a stored one keeps this server's
// own as paths, so that it still opens when the server is reached under another port or host.
import { toAbsolute, toStored } from '../base/addresses.ts';
import { Refusal } from '../base/Refusal.ts';

export const isTemplateDocument = (address: string): boolean => /\/users\/[^/]+\/template\//.test(address);

/** Texts that may be addresses of this server. */
const addresses = /(?<=")(?:https?:\/\/[^/"\\]+)?\/(?:files|pictures)\/[^"\\]*/g;

/** Far above any real template. Each costs its time at every reading, while everybody waits. */
const MOST_ADDRESSES = 5000;

/** The app writes its JSON as UTF-16. */
function changeAddresses(document: Uint8Array, change: (address: string) => string): Uint8Array<ArrayBuffer> {
  const json = Buffer.from(document).toString('utf16le');
  if (!json.startsWith('{')) return new Uint8Array(document);
  let count = 0;
  const changed = json.replace(addresses, (address) => {
    if (++count > MOST_ADDRESSES) throw new Refusal('too-large', 'The template shows too many pictures.');
    return change(address);
  });
  return Buffer.from(changed, 'utf16le');
}

export const withStoredAddresses = (document: Uint8Array, origin: string) =>
  changeAddresses(document, (address) => toStored(address, origin));

export function documentResponse(document: Uint8Array, origin: string): Response {
  return new Response(
    changeAddresses(document, (address) => toAbsolute(address, origin)),
    {
      headers: { 'content-type': 'application/octet-stream', 'x-content-type-options': 'nosniff' },
    },
  );
}

// A template names its pictures by whole addresses. Like the database, a stored one keeps this server's
// own as paths, so that it still opens when the server is reached under another port or host.
import { toAbsolute, toStored } from '../base/addresses.ts';

export const isTemplateDocument = (address: string): boolean => /\/users\/[^/]+\/template\//.test(address);

/** The app writes its JSON as UTF-16. */
function changeTexts(document: Uint8Array, change: (text: string) => string): Uint8Array<ArrayBuffer> {
  const json = Buffer.from(document).toString('utf16le');
  if (!json.startsWith('{')) return new Uint8Array(document);
  return Buffer.from(json.replace(/(?<=")(?:https?:\/)?\/[^"\\]*/g, change), 'utf16le');
}

export const withStoredAddresses = (document: Uint8Array, origin: string) =>
  changeTexts(document, (text) => toStored(text, origin));

export function documentResponse(document: Uint8Array, origin: string): Response {
  return new Response(
    changeTexts(document, (text) => toAbsolute(text, origin)),
    {
      headers: { 'content-type': 'application/octet-stream', 'x-content-type-options': 'nosniff' },
    },
  );
}

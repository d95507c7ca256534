// A template names its pictures by whole addresses. Like the database, a stored one keeps this server's
// own as paths, so that it still opens when the server is reached under another port or host.
import { ReadableStream } from 'node:stream/web';

export const isTemplateDocument = (address: string): boolean => /\/users\/[^/]+\/template\//.test(address);

/** The app writes its JSON as UTF-16. A letter for each byte is by far the quickest to search. */
const written = (text: string) => Buffer.from(text, 'utf16le').toString('latin1');

const MAX_PIECE_LENGTH = 8192;
const folders = ['/files/', '/pictures/'];

type Pieces = Iterable<Uint8Array> | AsyncIterable<Uint8Array>;

/** Piece by piece, so that a document is never in memory as a whole. Each text that begins with `from` changes. */
async function* withBeginnings(
  document: Pieces,
  beginnings: { from: string; to: string }[],
): AsyncGenerator<Uint8Array> {
  const changes = beginnings.map(({ from, to }) => [written(`"${from}`), written(`"${to}`)] as const);
  const longest = Math.max(...changes.map(([from]) => from.length));
  let rest = '';
  for await (const piece of document) {
    // Each changed piece waits in memory for its reader, and can be fifteen times as large.
    for (let start = 0; start < piece.length; start += MAX_PIECE_LENGTH) {
      let text = rest + Buffer.from(piece.subarray(start, start + MAX_PIECE_LENGTH)).toString('latin1');
      for (const [from, to] of changes) text = text.replaceAll(from, () => to);
      // The last text's beginning may be cut in two.
      const quote = text.lastIndexOf('"');
      const end = text.length - quote < longest ? Math.max(quote, 0) : text.length;
      rest = text.slice(end);
      yield Buffer.from(text.slice(0, end), 'latin1');
    }
  }
  yield Buffer.from(rest, 'latin1');
}

export const withStoredAddresses = (document: Pieces, origin: string) =>
  withBeginnings(
    document,
    ['http://', 'https://'].flatMap((scheme) =>
      folders.map((to) => ({ from: scheme + new URL(origin).host + to, to })),
    ),
  );

export function documentResponse(document: Pieces, origin: string): Response {
  const beginnings = folders.map((from) => ({ from, to: origin + from }));
  return new Response(ReadableStream.from(withBeginnings(document, beginnings)) as BodyInit, {
    headers: { 'content-type': 'application/octet-stream', 'x-content-type-options': 'nosniff' },
  });
}

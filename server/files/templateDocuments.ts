// A template contains the absolute URLs of its pictures. In a stored template this server's own URLs are
// paths, as in the database, so that the template still opens when the server has another host or port.
import { ReadableStream } from 'node:stream/web';

export const isTemplateDocument = (address: string): boolean => /\/users\/[^/]+\/template\//.test(address);

/**
 * The app writes its JSON as UTF-16. Searching it as latin1, with one character per byte, is by far the
 * fastest.
 */
const encoded = (text: string) => Buffer.from(text, 'utf16le').toString('latin1');

const MAX_CHUNK_LENGTH = 8192;
const folders = ['/files/', '/pictures/'];

type Chunks = Iterable<Uint8Array> | AsyncIterable<Uint8Array>;

/**
 * Replaces the prefix `from` of each JSON string by `to`. It works in chunks, so no document is in memory as
 * a whole.
 */
async function* replacePrefixes(
  document: Chunks,
  prefixes: { from: string; to: string }[],
): AsyncGenerator<Uint8Array> {
  const replacements = prefixes.map(({ from, to }) => [encoded(`"${from}`), encoded(`"${to}`)] as const);
  const maxLength = Math.max(...replacements.map(([from]) => from.length));
  let rest = '';
  for await (const chunk of document) {
    // Small chunks: each result waits in memory for the client, and can be fifteen times as large.
    for (let start = 0; start < chunk.length; start += MAX_CHUNK_LENGTH) {
      let text = rest + Buffer.from(chunk.subarray(start, start + MAX_CHUNK_LENGTH)).toString('latin1');
      for (const [from, to] of replacements) text = text.replaceAll(from, () => to);
      // The chunk may end in the middle of a prefix, so that part waits for the next chunk.
      const quote = text.lastIndexOf('"');
      const end = text.length - quote < maxLength ? Math.max(quote, 0) : text.length;
      rest = text.slice(end);
      yield Buffer.from(text.slice(0, end), 'latin1');
    }
  }
  yield Buffer.from(rest, 'latin1');
}

export const withStoredAddresses = (document: Chunks, origin: string) =>
  replacePrefixes(
    document,
    ['http://', 'https://'].flatMap((scheme) =>
      folders.map((to) => ({ from: scheme + new URL(origin).host + to, to })),
    ),
  );

export function documentResponse(document: Chunks, origin: string): Response {
  const prefixes = folders.map((from) => ({ from, to: origin + from }));
  return new Response(ReadableStream.from(replacePrefixes(document, prefixes)) as BodyInit, {
    headers: { 'content-type': 'application/octet-stream', 'x-content-type-options': 'nosniff' },
  });
}

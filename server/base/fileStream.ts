import { createReadStream } from 'node:fs';
import { ReadableStream } from 'node:stream/web';

import { waitForMainThread } from './fairQueue.ts';

// Opens the file only when the body is read. That of a HEAD request never is, and would stay open for good.
async function* chunksOf(path: string, part?: { start: number; end: number }) {
  for await (const piece of createReadStream(path, part)) {
    await waitForMainThread();
    yield piece;
  }
}

/** The body of an answer. Many may ask for a file and not read it, so it is never in memory as a whole. */
export const fileStream = (...file: Parameters<typeof chunksOf>) =>
  ReadableStream.from(chunksOf(...file)) as unknown as globalThis.ReadableStream<Uint8Array>;

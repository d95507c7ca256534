import { createReadStream } from 'node:fs';
import { ReadableStream } from 'node:stream/web';

import { waitForMainThread } from './fairQueue.ts';

// Opens the file only when the body is read. For a HEAD request nobody reads it, and the file would stay open
// forever.
async function* chunksOf(path: string, part?: { start: number; end: number }) {
  for await (const chunk of createReadStream(path, part)) {
    await waitForMainThread();
    yield chunk;
  }
}

/**
 * The body of a response. It never holds the whole file in memory: many clients may request it and not read
 * it.
 */
export const fileStream = (...file: Parameters<typeof chunksOf>) =>
  ReadableStream.from(chunksOf(...file)) as unknown as globalThis.ReadableStream<Uint8Array>;

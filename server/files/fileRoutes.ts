import { createReadStream } from 'node:fs';
import { ReadableStream } from 'node:stream/web';
import { Hono } from 'hono';

import type { UploadAnswer } from '../../app/platform/backend/protocol.ts';
import { signedIn, type SignedIn } from '../accounts/bearer.ts';
import { originOf, toAbsolute } from '../base/addresses.ts';
import { limitBody } from '../base/call.ts';
import { Refusal } from '../base/Refusal.ts';
import type { Services } from '../base/Services.ts';
import { fileAddress, mayWrite } from './fileAddress.ts';
import { type Files, MEGABYTE } from './Files.ts';
import { documentResponse, isTemplateDocument, withStoredAddresses } from './templateDocuments.ts';

export function fileRoutes(services: Services): Hono<SignedIn> {
  const routes = new Hono<SignedIn>();

  // Posts carry videos.
  routes.put('/files/posts/*', signedIn(services), limitBody(100 * MEGABYTE));
  routes.put('/files/main/*', signedIn(services), limitBody(25 * MEGABYTE));

  routes.put('/files/*', async (c) => {
    const address = fileAddress(new URL(c.req.url).pathname);
    if (!address || !mayWrite(c.var.user.uid, address)) {
      throw new Refusal('permission-denied', 'You may not write to this place.');
    }
    services.files.checkRoom(c.var.user.uid, Number(c.req.header('content-length') ?? 0));
    const origin = originOf(c.req.raw);
    const sent = new Uint8Array(await c.req.arrayBuffer());
    const bytes = isTemplateDocument(address) ? withStoredAddresses(sent, origin) : sent;
    await services.files.put(address, bytes, c.var.user.uid);
    return c.json({ url: toAbsolute(address, origin) } satisfies UploadAnswer);
  });

  routes.get('/files/*', async (c) => {
    const { pathname, origin } = new URL(c.req.url);
    // A template's preview lies in the same folder.
    if (isTemplateDocument(pathname) && services.files.find(pathname)?.width === null)
      return documentResponse((await services.files.read(pathname))!, origin);
    const response = fileResponse(services.files, pathname, c.req.header('range'));
    if (!response) throw new Refusal('not-found', 'There is no such file.');
    return response;
  });

  return routes;
}

/** Video players ask for a `range`, and some play nothing without. */
export function fileResponse(files: Files, address: string, range?: string): Response | undefined {
  const file = files.find(address);
  if (!file) return undefined;
  const part = requestedPart(range, file.size);
  if (part && part.start > part.end) {
    return new Response(null, { status: 416, headers: { 'content-range': `bytes */${file.size}` } });
  }
  return new Response(ReadableStream.from(chunksOf(files.diskPath(file), part)) as BodyInit, {
    status: part ? 206 : 200,
    headers: {
      'content-type': file.type,
      'content-length': String(part ? part.end - part.start + 1 : file.size),
      ...(part && { 'content-range': `bytes ${part.start}-${part.end}/${file.size}` }),
      'accept-ranges': 'bytes',
      'cache-control': 'public, max-age=31536000, immutable',
      'x-content-type-options': 'nosniff',
    },
  });
}

// Opens the file only when the body is read. That of a HEAD request never is, and would stay open for good.
async function* chunksOf(path: string, part?: { start: number; end: number }) {
  yield* createReadStream(path, part);
}

function requestedPart(range: string | undefined, size: number) {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (from) return { start: Number(from), end: Math.min(to ? Number(to) : size, size - 1) };
  return to ? { start: Math.max(size - Number(to), 0), end: size - 1 } : undefined;
}

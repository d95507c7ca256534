import { Hono } from 'hono';

import type { UploadResponse } from '../../app/platform/backend/protocol.ts';
import { sessionOf, signedIn, type SignedIn } from '../accounts/bearer.ts';
import { ApiError } from '../base/ApiError.ts';
import { bodySize } from '../base/requestBody.ts';
import { originOf, toAbsolute } from '../base/urls.ts';
import type { Services } from '../Services.ts';
import { fileAddress, mayWrite } from './fileAddress.ts';
import { type Files, MEGABYTE } from './Files.ts';
import { documentResponse, isTemplateDocument, withStoredAddresses } from './templateDocuments.ts';

export function fileRoutes(services: Services): Hono<SignedIn> {
  const routes = new Hono<SignedIn>();

  routes.put('/files/*', signedIn(services), async (c) => {
    const address = fileAddress(new URL(c.req.url).pathname);
    const ownerId = c.var.user.uid;
    if (!address || !mayWrite(ownerId, address)) {
      throw new ApiError('permission-denied', "You can't write to this address.");
    }
    const origin = originOf(c.req.raw);
    const size = bodySize(c.req.raw, maxSizeAt(address));
    const content = whileSignedIn(services, c.req.raw);
    await services.files.put(
      { address, ownerId, size },
      isTemplateDocument(address) ? withStoredAddresses(content, origin) : content,
    );
    return c.json({ url: toAbsolute(address, origin) } satisfies UploadResponse);
  });

  routes.get('/files/*', async (c) => {
    const { pathname } = new URL(c.req.url);
    const isDocument = isTemplateDocument(pathname);
    const response = fileResponse(services.files, pathname, isDocument ? undefined : c.req.header('range'));
    if (!response) throw new ApiError('not-found', 'There is no such file.');
    return isDocument ? documentResponse(response.body!, originOf(c.req.raw)) : response;
  });

  return routes;
}

/** Checks the session again after the upload, which can take an hour. */
async function* whileSignedIn(services: Services, request: Request): AsyncGenerator<Uint8Array> {
  const { id } = sessionOf(services, request);
  if (request.body) yield* request.body;
  if (!services.sessions.find(id)) throw new ApiError('auth/invalid-token', 'This session has ended.');
}

function maxSizeAt(address: string): number {
  // The limit is low, because the URLs in a template are replaced each time it is read.
  if (isTemplateDocument(address)) return 2 * MEGABYTE;
  // Posts can contain videos.
  return (address.startsWith('/files/posts/') ? 100 : 25) * MEGABYTE;
}

/** Video players request a `range`, and some can't play without it. */
export function fileResponse(files: Files, address: string, range?: string): Response | undefined {
  const file = files.find(address);
  if (!file || !files.isOnDisk(file)) return undefined;
  const part = requestedPart(range, file.size);
  if (part && part.start > part.end) {
    return new Response(null, { status: 416, headers: { 'content-range': `bytes */${file.size}` } });
  }
  return new Response(files.read(file, part), {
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

function requestedPart(range: string | undefined, size: number) {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (from) return { start: Number(from), end: Math.min(to ? Number(to) : size, size - 1) };
  return to ? { start: Math.max(size - Number(to), 0), end: size - 1 } : undefined;
}

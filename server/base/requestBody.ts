import type { Hono, MiddlewareHandler } from 'hono';
import { z } from 'zod';

import type { Calls } from '../../app/platform/backend/protocol.ts';
import { ApiError } from './ApiError.ts';
import { waitForMainThread } from './fairQueue.ts';
import { isTooDeep } from './nesting.ts';

export const SMALL_BODY = 16 * 1024;

/**
 * Returns the length of an unread body from its header. A chunked body has none, and could fill the memory.
 */
export function bodySize({ headers }: Request, maxSize: number): number {
  if (headers.has('transfer-encoding'))
    throw new ApiError('bad-request', 'Send a Content-Length header, not a chunked body.');
  const size = Number(headers.get('content-length') ?? 0);
  if (size > maxSize) throw new ApiError('too-large', `This request can have at most ${maxSize} bytes.`);
  return size;
}

export function limitBody(maxSize: number): MiddlewareHandler {
  return (c, next) => {
    bodySize(c.req.raw, maxSize);
    return next();
  };
}

export function checked<Value>(shape: z.ZodType<Value>, value: unknown): Value {
  if (isTooDeep(value)) throw new ApiError('bad-request', 'The values are nested too deeply.');
  const result = shape.safeParse(value);
  if (!result.success) throw new ApiError('bad-request', z.prettifyError(result.error));
  return result.data;
}

/**
 * Reads the body first and then waits for the main thread: a client that holds back one byte delays nobody.
 * The caller parses during that turn, since the parsed value can take thirty times as much memory.
 */
async function bodyText(request: Request): Promise<string> {
  const text = await request.text();
  await waitForMainThread();
  return text;
}

export async function jsonBody(request: Request): Promise<unknown> {
  const text = await bodyText(request);
  try {
    return JSON.parse(text || '{}');
  } catch {
    throw new ApiError('bad-request', 'The body is not JSON.');
  }
}

export async function formBody(request: Request): Promise<Record<string, string>> {
  return Object.fromEntries(new URLSearchParams(await bodyText(request)));
}

/**
 * Serves one of the protocol's calls. The compiler checks `shape` and `handle` against the types that the app
 * uses.
 */
export function serveCall<Path extends keyof Calls>(
  routes: Hono,
  path: Path,
  shape: z.ZodType<Calls[Path]['request']>,
  handle: (
    body: Calls[Path]['request'],
    request: Request,
  ) => Calls[Path]['response'] | Promise<Calls[Path]['response']>,
): void {
  routes.post(path, limitBody(SMALL_BODY), async (c) => {
    const body = checked(shape, await jsonBody(c.req.raw));
    return Response.json(await handle(body, c.req.raw));
  });
}

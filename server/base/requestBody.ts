import type { Hono, MiddlewareHandler } from 'hono';
import { z } from 'zod';

import type { Calls } from '../../app/platform/backend/protocol.ts';
import { ApiError } from './ApiError.ts';
import { waitForMainThread } from './fairQueue.ts';
import { isTooDeep } from './nesting.ts';

export const SMALL_BODY = 16 * 1024;

/** The length of a body that nobody has read yet. One that doesn't tell it could go on until the memory is full. */
export function bodySize({ headers }: Request, most: number): number {
  if (headers.has('transfer-encoding'))
    throw new ApiError('bad-request', 'Send a Content-Length header, not a chunked body.');
  const size = Number(headers.get('content-length') ?? 0);
  if (size > most) throw new ApiError('too-large', `This request can have at most ${most} bytes.`);
  return size;
}

export function limitBody(most: number): MiddlewareHandler {
  return (c, next) => {
    bodySize(c.req.raw, most);
    return next();
  };
}

export function checked<Value>(shape: z.ZodType<Value>, value: unknown): Value {
  if (isTooDeep(value)) throw new ApiError('bad-request', 'The values are nested too deeply.');
  const result = shape.safeParse(value);
  if (!result.success) throw new ApiError('bad-request', z.prettifyError(result.error));
  return result.data;
}

/** Read before its turn, or one byte held back would keep everybody waiting. Unpacked, it can be thirty times as large. */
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

/** Serves one of the protocol's calls. The compiler holds `shape` and `answer` to what the app expects. */
export function serveCall<Path extends keyof Calls>(
  routes: Hono,
  path: Path,
  shape: z.ZodType<Calls[Path]['request']>,
  answer: (
    body: Calls[Path]['request'],
    request: Request,
  ) => Calls[Path]['response'] | Promise<Calls[Path]['response']>,
): void {
  routes.post(path, limitBody(SMALL_BODY), async (c) => {
    const body = checked(shape, await jsonBody(c.req.raw));
    return Response.json(await answer(body, c.req.raw));
  });
}

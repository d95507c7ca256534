import { Hono } from 'hono';
import { z } from 'zod';

import type { RecordValue } from '../../app/platform/backend/protocol.ts';
import { callerOf } from '../accounts/bearer.ts';
import { serveCall } from '../base/requestBody.ts';
import type { Services } from '../Services.ts';
import { checkReadPermission, mergeRecord, swapRecord, writeRecord } from './recordAccess.ts';
import { parsePath } from './recordPath.ts';

const path = z.string();
/** Parsed JSON is always a valid `RecordValue`. A full check would only take time. */
const value = z.custom<RecordValue>((input) => input !== undefined);

export function recordRoutes(services: Services): Hono {
  const routes = new Hono();
  const uidOf = (request: Request) => callerOf(services, request).uid;

  serveCall(routes, '/records/read', z.object({ path }), (body, request) => {
    const isClaim = parsePath(body.path).collection === 'usernames';
    if (!isClaim) checkReadPermission(uidOf(request), body.path);
    return { value: services.records.read(body.path) };
  });

  serveCall(routes, '/records/write', z.object({ path, value }), async (body, request) => {
    await writeRecord(services, uidOf(request), body.path, body.value);
    return {};
  });

  serveCall(
    routes,
    '/records/merge',
    z.object({ path, value: z.record(z.string(), value) }),
    (body, request) => {
      mergeRecord(services, uidOf(request), body.path, body.value);
      return {};
    },
  );

  serveCall(routes, '/records/remove', z.object({ path }), async (body, request) => {
    await writeRecord(services, uidOf(request), body.path, null);
    return {};
  });

  serveCall(routes, '/records/swap', z.object({ path, expected: value, value }), (body, request) =>
    swapRecord(services, uidOf(request), body),
  );

  return routes;
}

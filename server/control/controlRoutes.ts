/*
 * Exposes the reset, the clock and the faults of `Control` over HTTP, with JSON bodies checked
 * against the schemas below.
 */
import { Hono } from 'hono';
import { z } from 'zod';

import { checked, jsonBody } from '../base/call.ts';
import { onlyFromThisMachine } from '../base/onlyFromThisMachine.ts';
import type { Services } from '../base/Services.ts';
import type { Control } from './Control.ts';

const clockChange = z.object({ set: z.number().optional(), advance: z.number().optional() });
const fault = z.object({
  path: z.string(),
  body: z.string().optional(),
  times: z.number().optional(),
  delay: z.number().optional(),
  status: z.int().min(400).max(599).optional(),
});

/** For tests that run in another process than their server. */
export function controlRoutes({ clock }: Services, control: Control): Hono {
  const routes = new Hono();
  // Hono runs handlers in the order of registration, so this has to come before the routes it
  // guards.
  routes.use('/control/*', onlyFromThisMachine);

  routes.post('/control/reset', async (c) => {
    await control.reset();
    return c.json({});
  });

  routes.post('/control/clock', async (c) => {
    const { set, advance } = checked(clockChange, await jsonBody(c.req.raw));
    // Setting comes before advancing, so `{ set: 1000, advance: 500 }` leads to 1500. An empty
    // object changes nothing and just reads the clock.
    if (set !== undefined) clock.set(set);
    clock.advance(advance ?? 0);
    return c.json({ now: clock.now() });
  });

  routes.post('/control/fault', async (c) => {
    control.faults.add(checked(fault, await jsonBody(c.req.raw)));
    return c.json({});
  });

  return routes;
}

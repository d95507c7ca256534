import { setCookie } from 'hono/cookie';
import type { MiddlewareHandler } from 'hono';

import { GUEST_COOKIE, type Session } from '../../app/platform/backend/protocol.ts';
import { originOf } from '../base/urls.ts';

/** 400 days, in seconds. Browsers keep no cookie for longer. */
const LIFETIME = 400 * 24 * 60 * 60;

/** Phones send no origin and need no cookie. Another site must not replace the guest's. */
export const sendGuestCookie: MiddlewareHandler = async (c, next) => {
  await next();
  if (!c.res.ok || c.req.header('origin') !== originOf(c.req.raw)) return;
  const { refreshToken }: Session = await c.res.clone().json();
  setCookie(c, GUEST_COOKIE, refreshToken, { maxAge: LIFETIME, secure: true, sameSite: 'Lax' });
};

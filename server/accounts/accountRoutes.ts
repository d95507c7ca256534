import { Hono } from 'hono';
import { z } from 'zod';

import { providers } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import { serveCall } from '../base/requestBody.ts';
import type { Purpose } from '../mail/accountEmails.ts';
import type { Services } from '../Services.ts';
import { callerOf, sessionOf } from './bearer.ts';
import { sendGuestCookie } from './guestCookie.ts';
import { idempotencyKey, runOnce } from './idempotency.ts';
import { normalEmail } from './loginRules.ts';
import { type Addressee, mailLink } from './mailedLinks.ts';
import { link, resumeSession, signIn, signUp, startSession } from './signIn.ts';

/** The email address can be changed only within this time after a sign-in. */
const RECENT_SIGN_IN = 5 * 60_000;

const text = z.string();
const nothing = z.object({});
const withRefreshToken = z.object({ refreshToken: text });
const withCredential = z.object({
  credential: z.discriminatedUnion('kind', [
    z.object({ kind: z.literal('email'), email: text, password: text }),
    z.object({ kind: z.literal('username'), username: text, password: text }),
    z.object({ kind: z.literal('provider'), provider: z.enum(providers), ticket: text }),
  ]),
});

export function accountRoutes(services: Services): Hono {
  const { accounts, sessions, clock, db } = services;
  const routes = new Hono();

  routes.use('/auth/anonymous', sendGuestCookie);
  serveCall(routes, '/auth/anonymous', nothing, () => startSession(services, accounts.create()));

  serveCall(routes, '/auth/sign-up', z.object({ email: text, password: text }), ({ email, password }) =>
    signUp(services, email, password),
  );

  serveCall(routes, '/auth/sign-in', withCredential, ({ credential }) => signIn(services, credential));

  serveCall(routes, '/auth/link', withCredential, ({ credential }, request) =>
    link(services, callerOf(services, request).uid, credential),
  );

  serveCall(routes, '/auth/refresh', withRefreshToken, ({ refreshToken }) =>
    resumeSession(services, refreshToken),
  );

  serveCall(routes, '/auth/sign-out', withRefreshToken, ({ refreshToken }) => {
    sessions.end(refreshToken);
    return {};
  });

  serveCall(routes, '/auth/reload', nothing, (_, request) => callerOf(services, request));

  serveCall(routes, '/auth/change-email', z.object({ email: text }), ({ email }, request) => {
    const { uid } = addresseeOfRequest(request);
    if (clock.now() - sessionOf(services, request).signedIn > RECENT_SIGN_IN) {
      throw new ApiError('auth/requires-recent-login', 'Sign in again to change the email address.');
    }
    accounts.changeEmail(uid, normalEmail(email));
    const user = accounts.find(uid)!;
    // The app reports this too. If it is closed before, it would never offer to send a new verification
    // email.
    if (!user.emailVerified) db.run('UPDATE users SET emailVerified = 0 WHERE id = :uid', { uid });
    return user;
  });

  serveCall(
    routes,
    '/auth/send-verification',
    z.object({ language: text, idempotencyKey }),
    (body, request) => mailOnce('verify', addresseeOfRequest(request), body),
  );

  serveCall(routes, '/auth/send-reset', z.object({ email: text, language: text, idempotencyKey }), (body) => {
    const email = normalEmail(body.email);
    const user = accounts.findByEmail(email);
    if (!user) throw new ApiError('auth/user-not-found', 'There is no such account.');
    return mailOnce('reset', { uid: user.uid, email }, body);
  });

  function mailOnce(
    purpose: Purpose,
    addressee: Addressee,
    { language, idempotencyKey: key }: { language: string; idempotencyKey?: string },
  ) {
    return runOnce({ db, clock, uid: addressee.uid, key, name: purpose }, () => {
      mailLink(services, purpose, addressee, language);
      return {};
    });
  }

  function addresseeOfRequest(request: Request) {
    const { uid, email } = callerOf(services, request);
    if (email === null)
      throw new ApiError('auth/operation-not-allowed', 'An anonymous account has no email address.');
    return { uid, email };
  }

  return routes;
}

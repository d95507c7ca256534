import type { MiddlewareHandler } from 'hono';

import type { AuthUser } from '../../app/platform/backend/protocol.ts';
import { ApiError } from '../base/ApiError.ts';
import type { Services } from '../Services.ts';
import type { SessionRow } from './Sessions.ts';

export interface SignedIn {
  Variables: { user: AuthUser };
}

export function sessionOf({ sessions }: Services, request: Request): SessionRow {
  const token = /^Bearer (\S+)$/i.exec(request.headers.get('authorization') ?? '')?.[1];
  const session = token && sessions.findByToken(token);
  if (!session) throw new ApiError('auth/invalid-token', 'The token is missing, invalid or expired.');
  return session;
}

export function callerOf(services: Services, request: Request): AuthUser {
  return services.accounts.find(sessionOf(services, request).uid)!;
}

export function signedIn(services: Services): MiddlewareHandler<SignedIn> {
  return (c, next) => {
    c.set('user', callerOf(services, c.req.raw));
    return next();
  };
}

import { AuthNavigatorNodes, type RootNavigatorNodes } from '../core/navigation/routes';
import type { AuthUser, Credential } from '../platform/backend/protocol';
import { EmailValidator } from './validators';

export type UserType = 'anon' | 'regular' | 'unverified';

export type AuthRoute = (typeof AuthNavigatorNodes)[keyof typeof AuthNavigatorNodes];
export type NextRoute = AuthRoute | typeof RootNavigatorNodes.Domain;

export function userTypeOf(user: AuthUser | undefined, verifiedOnServer: boolean | undefined): UserType {
  if (user?.isAnonymous) return 'anon';
  return user?.emailVerified || verifiedOnServer ? 'regular' : 'unverified';
}

/** The sign-in form has one field for user names and email addresses. */
export function credentialFor(login: string, password: string): Credential {
  return EmailValidator(login)
    ? { kind: 'email', email: login.trim(), password }
    : { kind: 'username', username: login.trim(), password };
}

/** The screen that a focused auth screen must open next, if any. The tabs open by themselves. */
export function routeToFollow(nextRoute: NextRoute | undefined, ownRoute: AuthRoute): AuthRoute | undefined {
  return nextRoute === ownRoute || nextRoute === 'domain' ? undefined : nextRoute;
}

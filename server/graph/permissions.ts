import type { Context } from './Context.ts';
import { refuse } from './errors.ts';

/** The kind of account that each action needs. Anonymous users can do everything that is not listed. */
const needs = {
  post: 'verified',
  upload: 'verified',
  fantasySquad: 'verified',
  message: 'verified',
  comment: 'verified',
  like: 'verified',
  likeSquad: 'verified',
  template: 'registered',
  profile: 'registered',
} as const;

export type Action = keyof typeof needs;

export function requirePermission({ caller }: Context, action: Action): void {
  if (caller.anonymous) refuse('Sign up to do this.');
  if (needs[action] === 'verified' && !caller.verified) refuse('Verify your email address to do this.');
}

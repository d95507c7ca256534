import { createGraphQLError } from 'graphql-yoga';

import type { GraphQLErrorCode } from '../../app/platform/backend/protocol.ts';

/**
 * Ends an operation with an error message that the client receives. Any other error is logged and masked.
 * Where the user can do something about the error, an error code of its own lets the app say what.
 */
export function refuse(message: string, code: GraphQLErrorCode = 'REFUSED'): never {
  throw createGraphQLError(message, { extensions: { code } });
}

export function refuseUnlessUpTo(value: number | null | undefined, limit: number, what: string): void {
  if (value != null && (value < 0 || value > limit)) refuse(`${what} must be between 0 and ${limit}.`);
}

export function refuseIfLonger(text: string | null | undefined, limit: number): void {
  if ((text?.length ?? 0) > limit) refuse(`This text can have at most ${limit} characters.`);
}

export function refuseIfMore(list: unknown[] | null | undefined, limit: number): void {
  if ((list?.length ?? 0) > limit) refuse(`This list can have at most ${limit} entries.`);
}

/*
 * Builds a GraphQL field of `User` for each event id, with a resolver that returns the user's
 * score.
 */
import type { Resolvers } from '../graph/Context.ts';
import { scoreIn } from './contests.ts';

export function eventFields(eventIds: string[]): { typeDefs: string[]; resolvers: Resolvers } {
  return {
    typeDefs: eventIds.map((id) => `extend type User { event_${id}: Int! }`),
    resolvers: { User: Object.fromEntries(eventIds.map((id) => [`event_${id}`, scoreIn(id)])) },
  };
}

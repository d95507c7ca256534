import type { Resolvers } from './Context.ts';

export const dateResolvers = {
  _Neo4jDateTime: { formatted: (time: number) => new Date(time).toISOString() },
} satisfies Resolvers;

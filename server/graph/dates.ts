import type { Resolvers } from './Context.ts';

export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

export const dateResolvers = {
  _Neo4jDateTime: { formatted: (time: number) => new Date(time).toISOString() },
} satisfies Resolvers;

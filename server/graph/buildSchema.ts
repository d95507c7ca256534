import type { GraphQLSchema } from 'graphql';
import { createSchema } from 'graphql-yoga';

import { eventFields } from '../standings/eventFields.ts';
import { areas } from './areas.ts';
import { formBatch } from './batching.ts';
import type { Context, Resolver, Resolvers } from './Context.ts';
import { schemaTexts } from './schemaTexts.ts';

type AnyResolver = Resolver<never, never, unknown>;

export function buildSchema(eventIds: string[]): GraphQLSchema {
  return createSchema<Context>({
    typeDefs: schemaTexts(eventIds),
    resolvers: [...Object.values(areas).flat(), eventFields(eventIds).resolvers].map(withRootRules) as never,
  });
}

function withRootRules({ Query = {}, Mutation = {}, ...types }: Resolvers): Resolvers {
  return {
    ...types,
    Query: wrapEach(Query, batchingItsRows),
    Mutation: wrapEach(Mutation, (resolver) => batchingItsRows(inTransaction(resolver))),
  };
}

function wrapEach(fields: Record<string, AnyResolver>, wrap: (resolver: AnyResolver) => AnyResolver) {
  return Object.fromEntries(Object.entries(fields).map(([name, resolver]) => [name, wrap(resolver)]));
}

function batchingItsRows(resolver: AnyResolver): AnyResolver {
  return (parent, args, context) => {
    const answer = resolver(parent, args, context);
    if (Array.isArray(answer)) formBatch(context, answer);
    return answer;
  };
}

/** A refusal undoes what was written before it. Of an async resolver only the start is covered. */
function inTransaction(resolver: AnyResolver): AnyResolver {
  return (parent, args, context) => context.db.transaction(() => resolver(parent, args, context));
}

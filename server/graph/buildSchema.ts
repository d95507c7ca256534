import type { GraphQLSchema } from 'graphql';
import { createGraphQLError, createSchema } from 'graphql-yoga';

import { changeKey, once } from '../accounts/keptAnswers.ts';
import { CannotStore } from '../base/CannotStore.ts';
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
    Mutation: wrapEach(Mutation, (resolver, name) => batchingItsRows(onceInTransaction(resolver, name))),
  };
}

function wrapEach(
  fields: Record<string, AnyResolver>,
  wrap: (resolver: AnyResolver, name: string) => AnyResolver,
) {
  return Object.fromEntries(Object.entries(fields).map(([name, resolver]) => [name, wrap(resolver, name)]));
}

function batchingItsRows(resolver: AnyResolver): AnyResolver {
  return (parent, args, context) => {
    const answer = resolver(parent, args, context);
    if (Array.isArray(answer)) formBatch(context, answer);
    return answer;
  };
}

/** A refusal undoes what was written before it. */
function onceInTransaction(resolver: AnyResolver, name: string): AnyResolver {
  return (parent, args, context) => {
    const { db, clock, params, caller, services } = context;
    const key = changeKey.parse(params?.extensions?.key);
    try {
      return once({ db, clock, key, uid: caller.id, name }, () => resolver(parent, args, context));
    } catch (error) {
      if (!(error instanceof CannotStore)) throw error;
      services.log(error.message);
      throw createGraphQLError(error.message, { extensions: { code: 'UNAVAILABLE' } });
    }
  };
}

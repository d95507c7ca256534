import type { GraphQLResolveInfo, GraphQLSchema } from 'graphql';
import { createGraphQLError, createSchema } from 'graphql-yoga';

import { AlreadyAcceptedError, idempotencyKey, runOnce } from '../accounts/idempotency.ts';
import { StorageError } from '../base/StorageError.ts';
import { eventFields } from '../standings/eventFields.ts';
import { areas } from './areas.ts';
import { formBatch } from './batching.ts';
import type { Context, Resolvers } from './Context.ts';
import { refuse } from './errors.ts';
import { schemaTexts } from './schemaTexts.ts';

type AnyResolver = (parent: never, args: never, context: Context, info: GraphQLResolveInfo) => unknown;

export function buildSchema(eventIds: string[]): GraphQLSchema {
  return createSchema<Context>({
    typeDefs: schemaTexts(eventIds),
    resolvers: [...Object.values(areas).flat(), eventFields(eventIds).resolvers].map(withRootRules) as never,
  });
}

function withRootRules({ Query = {}, Mutation = {}, ...types }: Resolvers) {
  return {
    ...types,
    Query: wrapEach(Query, withBatch),
    Mutation: wrapEach(Mutation, (resolver) => withBatch(withIdempotency(resolver))),
  };
}

function wrapEach(fields: Record<string, AnyResolver>, wrap: (resolver: AnyResolver) => AnyResolver) {
  return Object.fromEntries(Object.entries(fields).map(([name, resolver]) => [name, wrap(resolver)]));
}

/** The rows that the resolver returns load their relations together. */
function withBatch(resolver: AnyResolver): AnyResolver {
  return (parent, args, context, info) => {
    const result = resolver(parent, args, context, info);
    if (Array.isArray(result)) formBatch(context, result);
    return result;
  };
}

/**
 * Runs a mutation once per idempotency key, in a transaction: `refuse` undoes everything that was written.
 */
function withIdempotency(resolver: AnyResolver): AnyResolver {
  return (parent, args, context, info) => {
    const { db, clock, params, caller, services } = context;
    // The name in the response (the alias) distinguishes two equal mutations of one request.
    const name = String(info.path.key);
    const key = idempotencyKey.parse(params?.extensions?.idempotencyKey);
    try {
      return runOnce({ db, clock, key, uid: caller.id, name }, () => resolver(parent, args, context, info));
    } catch (error) {
      if (error instanceof AlreadyAcceptedError) refuse(error.message, 'ALREADY_ACCEPTED');
      if (!(error instanceof StorageError)) throw error;
      services.log(error.message);
      throw createGraphQLError(error.message, { extensions: { code: 'UNAVAILABLE' } });
    }
  };
}

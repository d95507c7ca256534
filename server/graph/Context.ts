import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import type { Services } from '../Services.ts';

/** The account that sends the request. It has a row in `users` only after choosing a name. */
interface Caller {
  id: string;
  anonymous: boolean;
  verified: boolean;
}

export interface Context {
  services: Services;
  db: Database;
  clock: Clock;
  caller: Caller;
  /** The GraphQL request. Its `extensions` are unchecked. */
  params?: { extensions?: Record<string, unknown> };
  /** The origin under which the client reached the server. Responses turn stored paths into URLs below it. */
  origin: string;
}

export type Resolver<Parent, Args, Value> = (parent: Parent, args: Args, context: Context) => Value;

/** Grouped by type, then by field. A field that is a column of the parent's row needs no resolver. */
export type Resolvers = Record<string, Record<string, Resolver<never, never, unknown>>>;

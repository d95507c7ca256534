import type { Clock } from '../base/Clock.ts';
import type { Database } from '../base/Database.ts';
import type { Services } from '../Services.ts';

/** The account behind a request, as it stands now. It has a user only once it has chosen a name. */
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
  /** The request as it came: its `extensions` can hold anything. */
  params?: { extensions?: Record<string, unknown> };
  /** Where this request reached the server: stored paths are answered as addresses below it. */
  origin: string;
}

export type Resolver<Parent, Args, Value> = (parent: Parent, args: Args, context: Context) => Value;

/** By type, then by field. A field that is a column of the parent's row needs no resolver. */
export type Resolvers = Record<string, Record<string, Resolver<never, never, unknown>>>;

import type { Context, Resolver } from './Context.ts';

/**
 * Rows that were loaded together. When one of them resolves a relation, it is loaded for all, and the loaded
 * rows are a batch too. This avoids N+1 queries: a page costs one query per relation.
 */
interface Batch {
  rows: object[];
  relations: Map<unknown, unknown>;
}

// Only the requests are weak keys. With one for each row, garbage collection would take longer than the
// queries.
const batchesByRequest = new WeakMap<Context, Map<object, Batch>>();

type KeyOf<Parent> = (parent: Parent) => string | null | undefined;

/**
 * Loads the rows for many parents. `keys` is a JSON list for `json_each(:keys)`. `key` in each row names its
 * parent.
 */
type Read<Row, Args> = (keys: string, context: Context, args: Args) => (Row & { key: string })[];

/** Puts rows that were loaded together into a batch. Rows that are already in one stay there. */
export function formBatch(context: Context, rows: unknown[]): void {
  const batches = batchesOf(context);
  const batch: Batch = { rows: [], relations: new Map() };
  for (const row of rows) {
    if (typeof row !== 'object' || row === null || batches.has(row)) continue;
    batch.rows.push(row);
    batches.set(row, batch);
  }
}

/** Returns the resolver of a field that lists related rows, in the order of `read`. */
export function loadMany<Parent extends object, Row, Args = unknown>(
  keyOf: KeyOf<Parent>,
  read: Read<Row, Args>,
): Resolver<Parent, Args, Row[]> {
  function readFor(parents: Parent[], args: Args, context: Context) {
    const keys = new Set(parents.map(keyOf).filter((key) => key != null));
    const rows = read(JSON.stringify([...keys]), context, args);
    formBatch(context, rows);
    return Map.groupBy(rows, (row) => row.key);
  }

  return (parent, args, context) => {
    const key = keyOf(parent);
    if (key == null) return [];
    const { rows, relations } = batchOf(context, parent);
    const byArgs = getOrCreate(relations, readFor, () => new Map<string, Map<string, Row[]>>());
    const byKey = getOrCreate(byArgs, JSON.stringify(args), () => readFor(rows as Parent[], args, context));
    return byKey.get(key) ?? [];
  };
}

/** Returns the resolver of a field that holds one related row, or null. */
export function loadOne<Parent extends object, Row, Args = unknown>(
  keyOf: KeyOf<Parent>,
  read: Read<Row, Args>,
): Resolver<Parent, Args, Row | null> {
  const rowsOf = loadMany(keyOf, read);
  return (parent, args, context) => rowsOf(parent, args, context)[0] ?? null;
}

/**
 * Returns a function that makes resolvers for fields of this table's rows: `author:
 * rowsById<UserRow>('users')((post: PostRow) => post.authorId)`. The field is null if there is no such row.
 * `condition` is SQL.
 */
export const rowsById =
  <Row>(table: 'posts' | 'squads' | 'users', condition = 'true') =>
  <Parent extends object>(idOf: KeyOf<Parent>) =>
    loadOne<Parent, Row>(idOf, (keys, { db }) =>
      db.all(
        `SELECT id AS key, * FROM ${table} WHERE id IN (SELECT value FROM json_each(:keys)) AND ${condition}`,
        { keys },
      ),
    );

/** Returns the resolver of a field that is true if `read` returns a row for its parent. */
export function loadFlag<Parent extends object, Args = unknown>(
  keyOf: KeyOf<Parent>,
  read: Read<unknown, Args>,
): Resolver<Parent, Args, boolean> {
  const rowsOf = loadMany(keyOf, read);
  return (parent, args, context) => rowsOf(parent, args, context).length > 0;
}

/**
 * Returns the resolver of a field that derives an object from its parent's row. The objects of a batch form a
 * batch too.
 */
export function derive<Parent extends object, Part>(
  make: (parent: Parent) => Part,
): Resolver<Parent, unknown, Part> {
  function makeFor(parents: Parent[], context: Context) {
    const parts = new Map(parents.map((parent) => [parent, make(parent)]));
    formBatch(context, [...parts.values()]);
    return parts;
  }

  return (parent, _args, context) => {
    const { rows, relations } = batchOf(context, parent);
    return getOrCreate(relations, makeFor, () => makeFor(rows as Parent[], context)).get(parent)!;
  };
}

function batchesOf(context: Context): Map<object, Batch> {
  if (!batchesByRequest.has(context)) batchesByRequest.set(context, new Map());
  return batchesByRequest.get(context)!;
}

function batchOf(context: Context, row: object): Batch {
  const batches = batchesOf(context);
  if (!batches.has(row)) formBatch(context, [row]);
  return batches.get(row)!;
}

function getOrCreate<Key, Value>(map: Map<Key, unknown>, key: Key, create: () => Value): Value {
  if (!map.has(key)) map.set(key, create());
  return map.get(key) as Value;
}

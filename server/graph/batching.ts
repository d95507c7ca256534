import type { Context, Resolver } from './Context.ts';

/**
 * Rows that were read together. The first of them to be asked for a relation reads it for all, and what
 * that brings is a batch in turn: a page costs one query a relation, however many rows it has.
 */
interface Batch {
  rows: object[];
  relations: Map<unknown, unknown>;
}

// Weak by request only: a weak entry for each row costs the garbage collector more than reading the row.
const batchesByRequest = new WeakMap<Context, Map<object, Batch>>();

type KeyOf<Parent> = (parent: Parent) => string | null | undefined;

/** `keys` is a JSON list, made for `json_each(:keys)`. Each row says in `key` whose it is. */
type Read<Row, Args> = (keys: string, context: Context, args: Args) => (Row & { key: string })[];

/** Rows that already are in a batch stay there. */
export function formBatch(context: Context, rows: unknown[]): void {
  const batches = batchesOf(context);
  const batch: Batch = { rows: [], relations: new Map() };
  for (const row of rows) {
    if (typeof row !== 'object' || row === null || batches.has(row)) continue;
    batch.rows.push(row);
    batches.set(row, batch);
  }
}

/** A field that lists related rows, in the order in which `read` gives them. */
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
    const byArgs = remembered(relations, readFor, () => new Map<string, Map<string, Row[]>>());
    const byKey = remembered(byArgs, JSON.stringify(args), () => readFor(rows as Parent[], args, context));
    return byKey.get(key) ?? [];
  };
}

/** A field that holds one related row, or null. */
export function loadOne<Parent extends object, Row, Args = unknown>(
  keyOf: KeyOf<Parent>,
  read: Read<Row, Args>,
): Resolver<Parent, Args, Row | null> {
  const rowsOf = loadMany(keyOf, read);
  return (parent, args, context) => rowsOf(parent, args, context)[0] ?? null;
}

/** Makes fields that hold the row of this table with the id that the parent names, or null. `condition` is SQL. */
export const rowsById =
  <Row>(table: 'posts' | 'squads' | 'users', condition = 'true') =>
  <Parent extends object>(idOf: KeyOf<Parent>) =>
    loadOne<Parent, Row>(idOf, (keys, { db }) =>
      db.all(
        `SELECT id AS key, * FROM ${table} WHERE id IN (SELECT value FROM json_each(:keys)) AND ${condition}`,
        { keys },
      ),
    );

/** A field that is true where `read` gives a row. */
export function loadFlag<Parent extends object, Args = unknown>(
  keyOf: KeyOf<Parent>,
  read: Read<unknown, Args>,
): Resolver<Parent, Args, boolean> {
  const rowsOf = loadMany(keyOf, read);
  return (parent, args, context) => rowsOf(parent, args, context).length > 0;
}

/** A field that makes an object out of its parent's row. Those made of one batch are a batch too. */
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
    return remembered(relations, makeFor, () => makeFor(rows as Parent[], context)).get(parent)!;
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

function remembered<Key, Value>(memory: Map<Key, unknown>, key: Key, make: () => Value): Value {
  if (!memory.has(key)) memory.set(key, make());
  return memory.get(key) as Value;
}

import { statSync } from 'node:fs';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';

import { StorageError, storingError } from './StorageError.ts';

/** Values for the `:name` places of a statement. Booleans become 0 and 1, undefined becomes null. */
export type SqlValues = Record<string, SQLInputValue | boolean | undefined>;

/** A search builds its statement from the request, so there is no end to the different ones. */
const STATEMENTS_KEPT = 2000;
/** In characters, and far above all others. Each takes some twenty bytes. */
const MAX_CACHED_LENGTH = 2000;

/** One page of a large feed touches more of the file than the 2 MB that SQLite keeps by itself. */
export const MEMORY_USE = 'PRAGMA cache_size = -64000; PRAGMA temp_store = MEMORY';

/** In pages. Smaller logs are for `checkpointInBackground`. */
const LONGEST_LOG = 20_000;

/** While another connection writes (a test's reset, a second server), a statement waits instead of failing. */
const BUSY_TIMEOUT = 5000;

interface Prepared {
  statement: StatementSync;
  rowOf: (values: unknown) => unknown;
}

const idOnDisk = (file: string) => statSync(file, { throwIfNoEntry: false })?.ino;

/** The one data file. Statements are prepared once and always take their values by name. */
export class Database {
  readonly #sqlite: DatabaseSync;
  readonly #statements = new Map<string, Prepared>();
  readonly #file: string;
  readonly #idOnDisk: number | undefined;

  constructor(file: string) {
    this.#file = file;
    this.#sqlite = new DatabaseSync(file, { allowUnknownNamedParameters: true, timeout: BUSY_TIMEOUT });
    this.exec(
      `PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = ${LONGEST_LOG};
       PRAGMA foreign_keys = ON; ${MEMORY_USE}`,
    );
    this.#idOnDisk = idOnDisk(file);
  }

  all<Row>(sql: string, values: SqlValues = {}): Row[] {
    const { statement, rowOf } = this.#prepared(sql);
    return statement.all(bindable(values)).map(rowOf) as Row[];
  }

  get<Row>(sql: string, values: SqlValues = {}): Row | undefined {
    const { statement, rowOf } = this.#prepared(sql);
    const found = statement.get(bindable(values));
    return found && (rowOf(found) as Row);
  }

  /** Answers the number of rows changed. */
  run(sql: string, values: SqlValues = {}): number {
    if (!this.#sqlite.isTransaction) this.requireFile();
    try {
      return Number(this.#prepared(sql).statement.run(bindable(values)).changes);
    } catch (error) {
      throw storingError(error);
    }
  }

  /** The table's name and the row's keys become part of the statement: they must not come from a request. */
  insert(table: string, row: SqlValues): void {
    const columns = Object.keys(row);
    const places = columns.map((column) => `:${column}`);
    this.run(`INSERT INTO ${table} ("${columns.join('", "')}") VALUES (${places.join(', ')})`, row);
  }

  exec(script: string): void {
    try {
      this.#sqlite.exec(script);
    } catch (error) {
      throw storingError(error);
    }
  }

  /** All or nothing; may be nested. `work` must not wait for anything, or other requests slip in. */
  transaction<Result>(work: () => Result): Result {
    const isNested = this.#sqlite.isTransaction;
    if (isNested) this.exec('SAVEPOINT work');
    else this.begin();
    try {
      const result = work();
      this.exec(isNested ? 'RELEASE work' : 'COMMIT');
      return result;
    } catch (error) {
      // A full disk has undone everything by itself.
      if (this.#sqlite.isTransaction) this.exec(isNested ? 'ROLLBACK TO work; RELEASE work' : 'ROLLBACK');
      throw storingError(error);
    }
  }

  /** For what a reader leaves behind: when nothing can be stored, it is left out and the reading goes on. */
  transactionIfPossible(work: () => void): void {
    const isNested = this.#sqlite.isTransaction;
    try {
      this.transaction(work);
    } catch (error) {
      if (isNested || !(error instanceof StorageError)) throw error;
    }
  }

  /** As a writer from the start: another server that wrote between its reading and its writing would fail it. */
  begin(busyTimeout = BUSY_TIMEOUT): void {
    this.requireFile();
    this.exec(`PRAGMA busy_timeout = ${busyTimeout}; BEGIN IMMEDIATE`);
  }

  close(): void {
    this.#sqlite.close();
  }

  /** What is written into a deleted file seems to be stored until the server ends. */
  requireFile(): void {
    if (idOnDisk(this.#file) !== this.#idOnDisk)
      throw new StorageError(
        "The server's data was deleted while the server was running. Restart the server.",
      );
  }

  #prepared(sql: string): Prepared {
    let prepared = this.#statements.get(sql);
    if (!prepared) {
      prepared = withOwnRows(this.#sqlite.prepare(sql));
      if (this.#statements.size >= STATEMENTS_KEPT) this.#statements.clear();
      if (sql.length <= MAX_CACHED_LENGTH) this.#statements.set(sql, prepared);
    }
    return prepared;
  }
}

/** The driver's rows are hash tables, slow to make and to read. Copies of one blank row share a shape. */
function withOwnRows(statement: StatementSync): Prepared {
  statement.setReturnArrays(true);
  const columns = statement.columns().map((column) => column.name);
  const blank = Object.fromEntries<unknown>(columns.map((column) => [column, null]));
  return {
    statement,
    rowOf(values) {
      const row = { ...blank };
      columns.forEach((column, index) => (row[column] = (values as unknown[])[index]));
      return row;
    },
  };
}

function bindable(values: SqlValues): Record<string, SQLInputValue> {
  const bound: Record<string, SQLInputValue> = {};
  for (const [name, value] of Object.entries(values)) {
    bound[name] = typeof value === 'boolean' ? Number(value) : (value ?? null);
  }
  return bound;
}

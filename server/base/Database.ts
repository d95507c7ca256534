import { statSync } from 'node:fs';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';

import { StorageError, storingError } from './StorageError.ts';

/** Values for the `:name` parameters of a statement. Booleans become 0 and 1, undefined becomes null. */
export type SqlValues = Record<string, SQLInputValue | boolean | undefined>;

/** Searches build their SQL from the request, so the cache of prepared statements needs a limit. */
const MAX_CACHED_STATEMENTS = 2000;
/** In characters, each of which takes some 20 bytes. Only statements built from a request are longer. */
const MAX_CACHED_LENGTH = 2000;

/**
 * A 64 MB page cache. One page of a large feed reads more of the file than SQLite's default cache of 2 MB
 * holds.
 */
export const MEMORY_USE = 'PRAGMA cache_size = -64000; PRAGMA temp_store = MEMORY';

/** In pages. `checkpointInBackground` usually empties the write-ahead log long before. */
const MAX_LOG_PAGES = 20_000;

/**
 * In ms. A statement waits so long while another connection writes, such as a test's reset or a second
 * server.
 */
const BUSY_TIMEOUT = 5000;

interface Prepared {
  statement: StatementSync;
  rowOf: (values: unknown) => unknown;
}

const idOnDisk = (file: string) => statSync(file, { throwIfNoEntry: false })?.ino;

/**
 * The SQLite database in the data file. Statements are prepared once and always take their values by name.
 */
export class Database {
  readonly #sqlite: DatabaseSync;
  readonly #statements = new Map<string, Prepared>();
  readonly #file: string;
  readonly #idOnDisk: number | undefined;

  constructor(file: string) {
    this.#file = file;
    this.#sqlite = new DatabaseSync(file, { allowUnknownNamedParameters: true, timeout: BUSY_TIMEOUT });
    this.exec(
      `PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = ${MAX_LOG_PAGES};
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

  /** Returns the number of changed rows. */
  run(sql: string, values: SqlValues = {}): number {
    if (!this.#sqlite.isTransaction) this.requireFile();
    try {
      return Number(this.#prepared(sql).statement.run(bindable(values)).changes);
    } catch (error) {
      throw storingError(error);
    }
  }

  /** The table's name and the row's keys become part of the SQL, so they must not come from a request. */
  insert(table: string, row: SqlValues): void {
    const columns = Object.keys(row);
    const parameters = columns.map((column) => `:${column}`);
    this.run(`INSERT INTO ${table} ("${columns.join('", "')}") VALUES (${parameters.join(', ')})`, row);
  }

  exec(script: string): void {
    try {
      this.#sqlite.exec(script);
    } catch (error) {
      throw storingError(error);
    }
  }

  /** Can be nested. `work` must be synchronous: otherwise other requests would write into its transaction. */
  transaction<Result>(work: () => Result): Result {
    const isNested = this.#sqlite.isTransaction;
    if (isNested) this.exec('SAVEPOINT work');
    else this.begin();
    try {
      const result = work();
      this.exec(isNested ? 'RELEASE work' : 'COMMIT');
      return result;
    } catch (error) {
      // On a full disk, SQLite has already rolled back.
      if (this.#sqlite.isTransaction) this.exec(isNested ? 'ROLLBACK TO work; RELEASE work' : 'ROLLBACK');
      throw storingError(error);
    }
  }

  /** For writes that come with reading, such as view counts. If nothing can be stored, they are skipped. */
  transactionIfPossible(work: () => void): void {
    const isNested = this.#sqlite.isTransaction;
    try {
      this.transaction(work);
    } catch (error) {
      if (isNested || !(error instanceof StorageError)) throw error;
    }
  }

  /**
   * Takes the write lock at once. A transaction that begins by reading fails at its first write if another
   * server has written in between.
   */
  begin(busyTimeout = BUSY_TIMEOUT): void {
    this.requireFile();
    this.exec(`PRAGMA busy_timeout = ${busyTimeout}; BEGIN IMMEDIATE`);
  }

  close(): void {
    this.#sqlite.close();
  }

  /** Writes into a deleted file seem to succeed, but they are lost when the server ends. */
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
      if (this.#statements.size >= MAX_CACHED_STATEMENTS) this.#statements.clear();
      if (sql.length <= MAX_CACHED_LENGTH) this.#statements.set(sql, prepared);
    }
    return prepared;
  }
}

/**
 * The driver's row objects are slow to create and to read. Copies of one blank row share a hidden class in
 * V8.
 */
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

import { DatabaseSync, type SQLInputValue } from 'node:sqlite';
import { mock } from 'node:test';
import { dataFileIn, type Services } from '../base/Services.ts';

/**
 * Notes the statements that `answer` runs, and gives a function that runs just those again: prepared, on a
 * connection of its own, with nothing of the server around them.
 */
export async function bareSqlOf({ db, dataFolder }: Services, answer: () => Promise<unknown>) {
  const spies = [mock.method(db, 'all'), mock.method(db, 'get')];
  await answer();
  const calls = spies.flatMap((spy) => spy.mock.calls.map((call) => call.arguments));
  mock.reset();

  const connection = new DatabaseSync(dataFileIn(dataFolder), {
    readOnly: true,
    allowUnknownNamedParameters: true,
  });
  connection.exec('PRAGMA temp_store = MEMORY');
  const statements = calls.map(([sql, values = {}]) => ({
    statement: connection.prepare(sql),
    values: Object.fromEntries(
      Object.entries(values).map(([name, value]) => [name, (value ?? null) as SQLInputValue]),
    ),
  }));
  return {
    count: statements.length,
    run: () => statements.map(({ statement, values }) => statement.all(values)),
    [Symbol.dispose]: () => connection.close(),
  };
}

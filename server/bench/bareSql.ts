import { DatabaseSync, type SQLInputValue } from 'node:sqlite';
import { mock } from 'node:test';

import { MEMORY_USE } from '../base/Database.ts';
import { dataFileIn, type Services } from '../Services.ts';

/** The statements that `answer` reads with. */
async function readsOf({ db }: Services, answer: () => Promise<unknown>) {
  const spies = (['all', 'get'] as const).map((method) => ({ method, spy: mock.method(db, method) }));
  await answer();
  const reads = spies.flatMap(({ method, spy }) =>
    spy.mock.calls.map(({ arguments: [sql, values = {}] }) => ({ method, sql, values })),
  );
  mock.reset();
  return reads;
}

/**
 * Gives a function that reads the rows of an answer again: prepared, on a connection of its own, with
 * nothing of the server around it. What the server reads for any request at all is its own cost, and left out.
 */
export async function bareSqlOf(services: Services, ask: (body: string) => Promise<unknown>, body: string) {
  const upkeep = await readsOf(services, () => ask(JSON.stringify({ query: '{ __typename }' })));
  const reads = await readsOf(services, () => ask(body));

  const connection = new DatabaseSync(dataFileIn(services.dataFolder), {
    readOnly: true,
    allowUnknownNamedParameters: true,
  });
  connection.exec(MEMORY_USE);
  const statements = reads
    .filter((read) => !upkeep.some(({ sql }) => sql === read.sql))
    .map(({ method, sql, values }) => ({
      method,
      statement: connection.prepare(sql),
      values: Object.fromEntries(
        Object.entries(values).map(([name, value]) => [name, (value ?? null) as SQLInputValue]),
      ),
    }));
  return {
    count: statements.length,
    run: () => statements.map(({ method, statement, values }) => statement[method](values)),
    [Symbol.dispose]: () => connection.close(),
  };
}

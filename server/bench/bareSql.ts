import { DatabaseSync, type SQLInputValue } from 'node:sqlite';
import { mock } from 'node:test';

import { MEMORY_USE } from '../base/Database.ts';
import { dataFileIn, type Services } from '../Services.ts';

/** Runs `work` and returns the SELECT statements that it sends to the database. */
async function readsOf({ db }: Services, work: () => Promise<unknown>) {
  const spies = (['all', 'get'] as const).map((method) => ({ method, spy: mock.method(db, method) }));
  await work();
  const reads = spies.flatMap(({ method, spy }) =>
    spy.mock.calls.map(({ arguments: [sql, values = {}] }) => ({ method, sql, values })),
  );
  mock.reset();
  return reads;
}

/**
 * Returns a function that repeats a request's SELECT statements without the server: prepared, on a separate
 * connection. It leaves out those that the server runs for every request.
 */
export async function bareSqlOf(services: Services, send: (body: string) => Promise<unknown>, body: string) {
  const readsOfAnyRequest = await readsOf(services, () => send(JSON.stringify({ query: '{ __typename }' })));
  const reads = await readsOf(services, () => send(body));

  const connection = new DatabaseSync(dataFileIn(services.dataFolder), {
    readOnly: true,
    allowUnknownNamedParameters: true,
  });
  connection.exec(MEMORY_USE);
  const statements = reads
    .filter((read) => !readsOfAnyRequest.some(({ sql }) => sql === read.sql))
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

import { setImmediate as nextRound } from 'node:timers/promises';
import { expect, test } from 'vitest';

import { asker, turns } from './turns.ts';

test.each([
  ['newest first', ['eve1', 'ben2', 'eve4', 'ben1', 'eve3', 'eve2']],
  ['oldest first', ['eve1', 'ben1', 'eve2', 'ben2', 'eve3', 'eve4']],
] as const)('addresses take turns, each with its own line, %s', async (order, expected) => {
  const inTurn = turns(1, order);
  const done: string[] = [];
  const ask = (address: string, name: string) =>
    asker.run(address, () => inTurn(() => nextRound().then(() => done.push(name))));
  const asked = ['eve1', 'eve2', 'eve3', 'eve4'].map((name) => ask('eve', name));
  asked.push(ask('ben', 'ben1'));
  await asked[0];
  asked.push(ask('ben', 'ben2'));
  await Promise.all(asked);
  expect(done).toEqual(expected);
});

import { setTimeout as pause } from 'node:timers/promises';
import { expect, test } from 'vitest';

import { currentClient, fairQueue } from './fairQueue.ts';

test.each([
  ['newest first', ['long 1', 'short 2', 'short 1', 'long 3', 'long 2']],
  ['oldest first', ['long 1', 'short 1', 'short 2', 'long 2', 'long 3']],
] as const)(
  'who asks for little waits for one work of whoever asks for much, %s',
  async (order, expected) => {
    const inTurn = fairQueue(1, order);
    const done: string[] = [];
    const ask = (name: string, time: number) =>
      currentClient.run({ address: name.split(' ')[0]! }, () =>
        inTurn(() => pause(time).then(() => done.push(name))),
      );
    await Promise.all([
      ...['long 1', 'long 2', 'long 3'].map((name) => ask(name, 50)),
      ...['short 1', 'short 2'].map((name) => ask(name, 1)),
    ]);
    expect(done).toEqual(expected);
  },
);

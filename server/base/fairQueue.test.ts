import { setTimeout as pause } from 'node:timers/promises';
import { expect, test } from 'vitest';

import { currentClient, fairQueue } from './fairQueue.ts';

test.each([
  ['newest first', ['long 1', 'short 2', 'short 1', 'long 3', 'long 2']],
  ['oldest first', ['long 1', 'short 1', 'short 2', 'long 2', 'long 3']],
] as const)(
  'a client with short work waits for at most one long piece of another client, %s',
  async (order, expected) => {
    const enqueue = fairQueue(1, order);
    const done: string[] = [];
    const request = (name: string, time: number) =>
      currentClient.run({ address: name.split(' ')[0]! }, () =>
        enqueue(() => pause(time).then(() => done.push(name))),
      );
    await Promise.all([
      ...['long 1', 'long 2', 'long 3'].map((name) => request(name, 50)),
      ...['short 1', 'short 2'].map((name) => request(name, 1)),
    ]);
    expect(done).toEqual(expected);
  },
);

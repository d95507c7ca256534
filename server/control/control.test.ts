/*
 * Checks the reset and the fault injection against a running server. Faults are added directly to
 * the `server` object, while requests go over HTTP as a stranger or as a user.
 */
import { expect, test } from 'vitest';

import { serverForEachTest } from '../testing/serverForEachTest.ts';

const server = await serverForEachTest();
const { stranger, services } = server;

const statusOf = async (path: string) => (await stranger.fetch(path)).status;

test('a reset restores data, clock and settings, closes sockets and removes faults', async () => {
  const app = await (await server.addUser('verified', 'mia')).openApp();
  // Far in the past, so the check after the reset can tell a restored clock from this one.
  services.clock.set(1000);
  services.settings.write({ tax: 0.5 });
  // If this fault outlived the reset, the request for the settings below would get it.
  server.faults.add({ path: '/settings', status: 500 });

  await server.reset();

  await app.closed;
  expect(services.db.all('SELECT id FROM users UNION SELECT id FROM accounts')).toEqual([]);
  expect(services.clock.now()).toBeGreaterThan(1_000_000);
  expect(await (await stranger.fetch('/settings')).json()).toMatchObject({ tax: 0.01 });
});

test('a fault affects the given number of requests to its path', async () => {
  server.faults.add({ path: '/settings', status: 403, times: 2 });
  const statuses = [];
  // `/desk` doesn't match and uses up none of the two failures. The next two requests do, and the
  // last one gets through.
  for (const path of ['/desk', '/settings', '/settings', '/settings']) statuses.push(await statusOf(path));
  expect(statuses).toEqual([200, 403, 403, 200]);
});

test('a fault can select its request by the body, which the server still receives complete', async () => {
  const mia = await server.addUser();
  server.faults.add({ path: '/graphql', body: 'Doomed', status: 500 });
  expect(await mia.ask('query Spared { __typename }')).toEqual({ __typename: 'Query' });
  await expect(mia.ask('query Doomed { __typename }')).rejects.toMatchObject({ status: 500 });
});

test('a delayed response takes at least that long', async () => {
  server.faults.add({ path: '/settings', delay: 200 });
  const start = performance.now();
  expect(await statusOf('/settings')).toBe(200);
  // Leaves 10 ms of tolerance for imprecise timers.
  expect(performance.now() - start).toBeGreaterThan(190);
});

test('a held request is handled only after its release', async () => {
  const { arrived, release } = server.faults.hold({ path: '/auth/anonymous' });
  const held = stranger.call('/auth/anonymous', {});
  await arrived;
  // The hold applies to one request, and `arrived` shows that the first has taken it. This second
  // one passes, so exactly one account exists while the first still waits.
  await stranger.call('/auth/anonymous', {});
  expect(services.db.all('SELECT id FROM accounts')).toHaveLength(1);
  release();
  expect((await held).user.isAnonymous).toBe(true);
});

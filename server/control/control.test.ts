import { expect, test } from 'vitest';

import { serverForEachTest } from '../testing/serverForEachTest.ts';

const server = await serverForEachTest();
const { stranger, services } = server;

const statusOf = async (path: string) => (await stranger.fetch(path)).status;

test('a reset takes back data, sockets, clock, settings and faults', async () => {
  const app = await (await server.addUser('verified', 'mia')).openApp();
  services.clock.set(1000);
  services.settings.write({ tax: 0.5 });
  server.faults.add({ path: '/settings', status: 500 });

  await server.reset();

  await app.closed;
  expect(services.db.all('SELECT id FROM users UNION SELECT id FROM accounts')).toEqual([]);
  expect(services.clock.now()).toBeGreaterThan(1_000_000);
  expect(await (await stranger.fetch('/settings')).json()).toMatchObject({ tax: 0.01 });
});

test('a fault hits its path as often as it was asked to', async () => {
  server.faults.add({ path: '/settings', status: 403, times: 2 });
  const statuses = [];
  for (const path of ['/desk', '/settings', '/settings', '/settings']) statuses.push(await statusOf(path));
  expect(statuses).toEqual([200, 403, 403, 200]);
});

test('a fault can pick its request by the body, which still arrives whole', async () => {
  const mia = await server.addUser();
  server.faults.add({ path: '/graphql', body: 'Doomed', status: 500 });
  expect(await mia.ask('query Spared { __typename }')).toEqual({ __typename: 'Query' });
  await expect(mia.ask('query Doomed { __typename }')).rejects.toMatchObject({ status: 500 });
});

test('a delayed answer comes no sooner', async () => {
  server.faults.add({ path: '/settings', delay: 200 });
  const start = performance.now();
  expect(await statusOf('/settings')).toBe(200);
  expect(performance.now() - start).toBeGreaterThan(190);
});

test('a held request is worked on only when it is released', async () => {
  const { arrived, release } = server.faults.hold({ path: '/auth/anonymous' });
  const held = stranger.call('/auth/anonymous', {});
  await arrived;
  await stranger.call('/auth/anonymous', {});
  expect(services.db.all('SELECT id FROM accounts')).toHaveLength(1);
  release();
  expect((await held).user.isAnonymous).toBe(true);
});

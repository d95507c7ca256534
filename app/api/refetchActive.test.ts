import { ApolloClient, InMemoryCache } from '@apollo/client';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';

import { serverForEachTest } from '../../server/testing/serverForEachTest';
import type { TestUser } from '../../server/testing/TestUser';
import { announceOnline } from '../platform/backend/retry';
import { CURRENT_USER_QUIZ_STATE } from './documents/users';
import { refetchWhenOnline } from './refetchActive';
import { createRequestChain } from './requestChain';

const server = await serverForEachTest();
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
const skipDelays = setInterval(announceOnline, 20);
afterAll(() => clearInterval(skipDelays));

let me: TestUser;
let client: ApolloClient;

beforeEach(async () => {
  me = await server.addUser();
  const caller = () => ({ token: me.token, version: '1' });
  const link = createRequestChain(
    caller,
    async () => {},
    () => refetchWhenOnline(client),
  );
  client = new ApolloClient({ cache: new InMemoryCache(), link });
});

test.each([
  ['has no data yet', false, 'cache-and-network', { lost: true }],
  ['has cached data', true, 'cache-and-network', { lost: true }],
  ['is not cached', false, 'no-cache', { lost: true }],
  ['got a server error', false, 'cache-and-network', { status: 500 }],
] as const)(
  'a query that failed while offline and %s is refetched once the app is online',
  async (_, isCached, fetchPolicy, fault) => {
    const query = CURRENT_USER_QUIZ_STATE;
    if (isCached) await client.query({ query });
    server.faults.add({ path: '/graphql', body: 'QUIZ_STATE', times: 3, ...fault });
    const watched = client.watchQuery({ query, fetchPolicy });
    const seen: unknown[] = [];
    watched.subscribe(({ data, error }) => seen.push(error ? 'failed' : data?.user?.coins));
    await expect.poll(() => seen).toContain('failed');
    await expect.poll(() => seen.at(-1)).toBe(500);
  },
);

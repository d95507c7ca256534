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
const hurry = setInterval(announceOnline, 20);
afterAll(() => clearInterval(hurry));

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
  ['was never answered', false, 'cache-and-network', { lost: true }],
  ['is known from before', true, 'cache-and-network', { lost: true }],
  ['is kept nowhere', false, 'no-cache', { lost: true }],
  ['met a fault of the server', false, 'cache-and-network', { status: 500 }],
] as const)(
  'what failed while the line was gone and %s is right once it is back, without a press',
  async (_, known, fetchPolicy, fault) => {
    const query = CURRENT_USER_QUIZ_STATE;
    if (known) await client.query({ query });
    server.faults.add({ path: '/graphql', body: 'QUIZ_STATE', times: 3, ...fault });
    const watched = client.watchQuery({ query, fetchPolicy });
    const seen: unknown[] = [];
    watched.subscribe(({ data, error }) => seen.push(error ? 'failed' : data?.user?.coins));
    await expect.poll(() => seen).toContain('failed');
    await expect.poll(() => seen.at(-1)).toBe(500);
  },
);

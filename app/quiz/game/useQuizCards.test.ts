import { ApolloClient, InMemoryCache } from '@apollo/client';
import { expect, test, vi } from 'vitest';

import { serverForEachTest } from '../../../server/testing/serverForEachTest';
import { createRequestChain } from '../../api/requestChain';
import { PAGE_SIZE } from './QuizDeck';
import { fetchPlayers } from './useQuizCards';

const server = await serverForEachTest({ seed: true });
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);

test('a page of players is fetched once, and never goes through the slow Apollo cache', async () => {
  const { token } = await server.addUser();
  const link = createRequestChain(
    () => ({ token, version: '1' }),
    async () => {},
  );
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  const players = await fetchPlayers(client, '25', 0);
  expect([players.length, client.cache.extract()]).toEqual([PAGE_SIZE, {}]);
  expect(await fetchPlayers(client, '25', 0)).toBe(players);
});

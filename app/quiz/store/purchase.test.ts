import { ApolloClient, InMemoryCache } from '@apollo/client';
import { afterAll, expect, test, vi } from 'vitest';

import { startTestServer } from '../../../server/testing/testServer';
import { createRequestChain } from '../../api/requestChain';
import { sendPurchase } from './purchase';
import { generalQuizProducts, inGameQuizProducts, isForRunningGame, productsOnOffer } from './quizProducts';

const server = await startTestServer();
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
afterAll(server.close);

const effects: Record<string, object> = {
  60: { quizEntersLeft: 4 },
  250: { quizEntersLeft: 8 },
  400: { hasQuizScoreBoost: true, quizScoreBoostRatio: 2 },
  1100: { hasQuizScoreBoost: true, quizScoreBoostRatio: 3 },
  900: { hasQuizTimeFreeze: true },
};
const unchanged = { quizEntersLeft: 3, hasQuizScoreBoost: false, hasQuizTimeFreeze: false };

test.each([...generalQuizProducts, ...inGameQuizProducts])(
  'the server sells $title for $points',
  async (product) => {
    const { id, token } = await server.addUser();
    server.services.db.run('UPDATE users SET coins = 2000 WHERE id = :id', { id });
    const link = createRequestChain(
      () => ({ token, version: '1' }),
      async () => {},
    );
    const { data } = await sendPurchase(new ApolloClient({ cache: new InMemoryCache(), link }), product);

    const forGame = inGameQuizProducts.includes(product);
    expect(isForRunningGame(product)).toBe(forGame);
    expect(data?.user).toMatchObject({
      coins: 2000 - product.points,
      ...unchanged,
      ...(!forGame && effects[product.points]),
    });
  },
);

test.each([
  ['general', undefined, undefined, [60, 250, 400, 1100, 900]],
  ['general', { hasQuizScoreBoost: true }, undefined, [60, 250, 900]],
  ['inGame', { hasQuizTimeFreeze: true }, undefined, [55, 150, 400, 80]],
  ['inGame', { hasQuizScoreBoost: true, hasQuizTimeFreeze: true }, undefined, [55, 150, 400]],
  ['inGame', undefined, { scoreBoost: 2, timeFreeze: false }, [55, 150, 400, 180]],
  ['inGame', undefined, { scoreBoost: 1, timeFreeze: true }, [55, 150, 400, 80]],
] as const)('the %s store, with %j for the day and %j in the game', (option, user, running, prices) => {
  expect(productsOnOffer(option, user, running).map(({ points }) => points)).toEqual(prices);
});

import { ApolloClient, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { Window } from 'happy-dom';
import { useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { afterAll, expect, onTestFinished, test, vi } from 'vitest';

import { startTestServer } from '../../server/testing/testServer';
import { cacheIdOf } from '../api/cacheIds';
import { ENTER_QUIZ } from '../api/documents/quiz';
import { createRequestChain } from '../api/requestChain';
import { flashBar } from '../core/errors/flashBar';
import { getArray } from '../core/storage';
import { localNotifications } from '../platform/notifications/localNotifications';
import { QuizEnterNotification } from './QuizEnterNotification';
import { type RestorableQuizEnters, useRestorableQuizEnters } from './useRestorableQuizEnters';

const rootStore = vi.hoisted(() => ({
  auth: { user: { uid: '' } },
  settings: { cardQuizMaxEnterRestorations: 2 },
}));
vi.mock('../core/rootStore', () => ({ rootStore }));
vi.mock('../ui', () => ({
  NotificationBar: ({ title, onPress }: { title: string; onPress?: () => void }) => (
    <button onClick={onPress}>{title}</button>
  ),
}));

const MINUTE = 60_000;
const server = await startTestServer();
const page = new Window();
vi.stubGlobal('window', page);
vi.stubGlobal('localStorage', page.localStorage);
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
afterAll(server.close);

/** A new user, who spends entries while the server's clock is this many minutes behind the device's. */
async function openBar(minutesAgo: number) {
  server.services.clock.set(Date.now() - minutesAgo * MINUTE);
  const user = await server.addUser();
  rootStore.auth.user.uid = user.id;
  const cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  const client = new ApolloClient({
    cache,
    link: createRequestChain(
      () => ({ token: user.token, version: '1' }),
      async () => {},
    ),
  });
  const renders: RestorableQuizEnters[] = [];
  function Quiz() {
    const entries = useRestorableQuizEnters();
    useEffect(() => void renders.push(entries));
    return <QuizEnterNotification />;
  }
  const box = page.document.createElement('div');
  const root = createRoot(box as unknown as Element);
  onTestFinished(() => root.unmount());
  root.render(
    <ApolloProvider client={client}>
      <Quiz />
    </ApolloProvider>,
  );
  await expect.poll(() => renders.length).toBeGreaterThan(0);

  return {
    text: () => box.textContent,
    tap: () => box.querySelector('button')!.click(),
    tracked: () => getArray<string>(`quizEnters_${user.id}`, []),
    entersLeft: () => cache.extract()[user.id]?.quizEntersLeft,
    async spend() {
      const time = (await client.mutate({ mutation: ENTER_QUIZ })).data!.user!.serverDatetime!;
      // The action of the first render, which a game that started long ago would still hold.
      renders[0]![3](time);
      return time;
    },
  };
}

test('entries are tracked up to the limit, each with its notification, and the bar counts the minutes', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const schedule = vi.spyOn(localNotifications, 'schedule').mockResolvedValue();
  const { text, spend, tracked } = await openBar(10);
  expect(text()).toBe('');
  const times = [await spend(), await spend(), await spend()].slice(0, 2);
  expect(tracked()).toEqual(times);
  expect(schedule.mock.calls.map(([, at]) => at)).toEqual(
    times.map((time) => Date.parse(time) + 30 * MINUTE),
  );
  await expect.poll(text).toContain('hang tight for 20m and');
  vi.advanceTimersByTime(2 * MINUTE);
  await expect.poll(text).toContain('hang tight for 18m and');
});

test("with the device's clock ahead, an entry comes back no sooner", async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 40 * MINUTE });
  onTestFinished(() => void vi.useRealTimers());
  const schedule = vi.spyOn(localNotifications, 'schedule').mockResolvedValue();
  const { text, spend } = await openBar(40);
  await spend();
  await expect.poll(text).toContain('hang tight for 30m and');
  expect(schedule.mock.lastCall![1]).toBeGreaterThan(Date.now() + 29 * MINUTE);
});

test('a tap restores one entry, and only when the server agrees', async () => {
  const flash = vi.spyOn(flashBar, 'show');
  const flashes = () => flash.mock.calls.map(([{ message }]) => message);
  const { text, tap, spend, tracked, entersLeft } = await openBar(31);
  const times = [await spend(), await spend()];
  await expect.poll(text).toContain("You've got a free quiz attempt!");

  tap();
  await expect.poll(flashes).toEqual(['Something went wrong..']);
  server.services.clock.advance(31 * MINUTE);
  server.faults.add({ path: '/graphql', status: 500 });
  tap();
  await expect.poll(flashes).toEqual(['Something went wrong..', 'Ooops..']);
  expect([tracked(), entersLeft()]).toEqual([times, 1]);

  tap();
  tap();
  await expect.poll(tracked).toEqual(times.slice(1));
  expect([flashes().slice(2), entersLeft()]).toEqual([['Done'], 2]);
});

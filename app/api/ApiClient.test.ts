/*
 * Runs the API client against a test server and checks how often and with which token a request is
 * sent, and when the stored copy of the cache is read or deleted. The tests inject faults by path
 * and move the server's clock to expire tokens. For the cache, one app is filled and sent to the
 * background, and a second launch takes over from it through `after`.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';

import { TEST_PASSWORD } from '../../server/testing/testServer';
import { launchApp, launchAs, launchAsGuest, server, runTestServer } from '../accounts/testDevice';
import { CHANGE_NATION, CURRENT_USER_QUERY } from './documents/users';

runTestServer();

type App = Awaited<ReturnType<typeof launchApp>>;

describe('a request', () => {
  function changeNation({ api }: App) {
    // The spy passes its calls on to the real fetch. It must be in place before the mutation is
    // sent.
    const sent = vi.spyOn(globalThis, 'fetch');
    onTestFinished(() => sent.mockRestore());
    return {
      response: api.mutate({ mutation: CHANGE_NATION, variables: { nation: '14' } }),
      // A function, because the requests can be counted only after the response. It keeps just the
      // calls with CHANGE_NATION in the body, so token refreshes and other queries do not count.
      headers: () =>
        sent.mock.calls.flatMap(([, init]) =>
          String(init?.body).includes('CHANGE_NATION') ? [init?.headers] : [],
        ),
    };
  }

  test('with an expired token is sent once more with a new one', async () => {
    const app = await launchAs();
    const { token: expired, version } = app.auth;
    server.services.clock.advance(2 * 3_600_000);
    const { response, headers } = changeNation(app);
    expect((await response).data).toEqual({ changeNation: '14' });
    // toMatchObject also compares the length of an array, so a third attempt would fail the test.
    expect(headers()).toMatchObject([
      { authorization: `Bearer ${expired}`, koviraVersion: version },
      { authorization: expect.not.stringContaining(expired!), koviraVersion: version },
    ]);
  });

  test.each([
    [403, 2],
    [401, 1],
    [500, 1],
  ])('that always gets status %d fails after %d attempts', async (status, attempts) => {
    const app = await launchAs();
    // Five faults are more than any row uses up, so it is the client that gives up: after one
    // retry for 403, at once for 401 and 500.
    server.faults.add({ path: '/graphql', body: 'CHANGE_NATION', status, times: 5 });
    const { response, headers } = changeNation(app);
    await expect(response).rejects.toMatchObject({ statusCode: status });
    expect(headers()).toHaveLength(attempts);
  });

  test('is retried with the old token when the refresh fails', async () => {
    const app = await launchAs();
    server.faults.add({ path: '/graphql', body: 'CHANGE_NATION', status: 403 });
    server.faults.add({ path: '/auth/refresh', status: 500 });
    expect((await changeNation(app).response).data).toEqual({ changeNation: '14' });
    expect(app.logged).toContain('Unable to refresh token');
  });

  test('that gets no response fails after a time limit', async () => {
    const app = await launchAs();
    // This response tells the app that the server supports idempotency keys.
    await app.api.query({ query: CURRENT_USER_QUERY });
    const held = server.faults.hold({ path: '/graphql', body: 'CHANGE_NATION' });
    onTestFinished(held.release);
    // Only intervals and the date are faked. setTimeout stays real for whatever else needs it
    // while the request travels to the server.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
    onTestFinished(() => void vi.useRealTimers());
    const { response, headers } = changeNation(app);
    // The expectation is attached before the clock moves, so the rejection does not go unhandled.
    const failure = expect(response).rejects.toThrow('No answer in time');
    // The 20 seconds must pass while the server is holding the request.
    await held.arrived;
    vi.advanceTimersByTime(20_000);
    await failure;
    expect(headers()).toHaveLength(1);
  });

  test('without a user is not retried', async () => {
    const { response, headers } = changeNation(await launchApp());
    await expect(response).rejects.toThrow();
    expect(headers()).toHaveLength(1);
  });
});

describe('the stored cache', () => {
  const cachedUserId = ({ api }: App) => api.readQuery({ query: CURRENT_USER_QUERY })?.user?.id;

  async function fillAndLeave(app: App) {
    await app.api.query({ query: CURRENT_USER_QUERY });
    expect(app.disk.has('apiCache')).toBe(false);
    app.setAppState('background');
    await vi.waitUntil(() => app.disk.has('apiCache'));
    return app;
  }

  test('is loaded when the splash ends, and deleted at sign-out', async () => {
    const app = await launchApp({ after: await fillAndLeave(await launchAs()) });
    expect(cachedUserId(app)).toBe(app.auth.safeUid);

    await app.service.signOut();
    await expect.poll(() => cachedUserId(app)).toBeUndefined();
    app.setAppState('background');
    expect(app.disk.has('apiCache')).toBe(false);
  });

  test('is deleted when the server has ended the session', async () => {
    const before = await fillAndLeave(await launchAs());
    server.services.sessions.endAll(before.auth.safeUid);
    const { disk } = await launchApp({ after: before });
    // The purge starts when the client learns that there is no user, and nothing waits for it,
    // hence the poll.
    await expect.poll(() => disk.has('apiCache')).toBe(false);
  });

  test('is not shown to the member who signs in after a guest', async () => {
    const app = await fillAndLeave(await launchAsGuest());
    app.auth.gotoLogin();
    await app.service.signIn((await server.addUser()).username, TEST_PASSWORD);
    expect(cachedUserId(app)).toBeUndefined();
  });

  test('is not shown to another user after a start that failed', async () => {
    const before = await fillAndLeave(await launchAs());
    // The start fails while the first user's copy is on the device, so the sign-in below meets a
    // copy with another owner.
    server.faults.add({ path: '/records/read', status: 500 });
    const app = await launchApp({ after: before });
    await app.service.signIn((await server.addUser()).username, TEST_PASSWORD);
    expect(cachedUserId(app)).toBeUndefined();
  });

  // The first text is cut off and fails in JSON.parse. The second is valid JSON, but parseCopy
  // rejects it because ROOT_QUERY holds 7 and not an object.
  test.each(['{"ROOT_QUERY', '{"ROOT_QUERY":7}'])('counts as empty when it reads %s', async (damaged) => {
    const before = await launchAs();
    before.disk.set('apiCache', damaged);
    const app = await launchApp({ after: before });
    expect(app.auth.registrationCompleted).toBe(true);
    expect(app.logged).toContain('Damaged stored cache');
    expect(app.api.extract()).toEqual({});
  });
});

test('a short link resolves to the long one, also when the token has expired', async () => {
  await launchAs();
  const { buildLink, playerShareItem } = await import('./shareLinks');
  server.services.clock.advance(2 * 3_600_000);
  const short = await buildLink(playerShareItem(`${server.url}/preview.png`, '1234', '25'));
  // The part after '/l/' is the code, which is all that the server needs to return the long link.
  const resolved = await server.stranger.call('/links/resolve', { code: short.split('/l/')[1]! });
  expect(new URL(resolved.link).search).toBe('?playerId=1234&season=25');
});

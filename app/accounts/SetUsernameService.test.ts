import { describe, expect, onTestFinished, test, vi } from 'vitest';

import { TEST_PASSWORD } from '../../server/testing/testServer';
import { findUser } from '../../server/users/users';
import { CURRENT_USER_QUERY } from '../api/documents/users';
import { launchApp, launchAs, server, runTestServer } from './testDevice';

runTestServer();

let signUps = 0;

async function signUp() {
  const app = await launchApp();
  const email = `new${++signUps}@mail.example`;
  await app.service.signUp(email, TEST_PASSWORD);
  return { ...app, email, name: `Chosen${signUps}` };
}

const ownerOf = (name: string) => server.services.records.ownerOfName(name);

describe('the first user name', () => {
  test('is requested at each start until it is set, and then the verification email is sent', async () => {
    const { email, name, ...before } = await signUp();
    const app = await launchApp({ after: before });
    for (const { auth } of [before, app]) {
      expect(auth).toMatchObject({ email, registrationCompleted: false, nextRoute: 'setUsername' });
    }
    expect(server.mailedLink(email)).toBeUndefined();

    await app.names.addUsername(name);
    expect(app.auth).toMatchObject({ username: name, userType: 'unverified', nextRoute: 'domain' });
    await expect.poll(() => server.mailedLink(email), { timeout: 10_000 }).toBeDefined();
  });

  test('goes to only one of two users who want it at once', async () => {
    const apps = [await signUp(), await signUp()];
    const outcomes = await Promise.allSettled(apps.map((app) => app.names.addUsername('Wanted')));
    expect(outcomes.filter(({ status }) => status === 'rejected')).toMatchObject([
      { reason: { code: 'usernameInUse' } },
    ]);
    expect(apps.filter(({ auth }) => auth.username === 'Wanted')).toHaveLength(1);
  });

  test('can be set after a failure, and may not be a path', async () => {
    const { names, name, auth } = await signUp();
    await expect(names.addUsername('/path')).rejects.toMatchObject({ domain: 'auth' });
    server.faults.add({ path: '/records/merge', status: 500 });
    await expect(names.addUsername(name)).rejects.toThrow();
    await names.addUsername(name);
    expect(auth.username).toBe(name);
  });

  test('is the same everywhere if the response to an earlier attempt was lost', async () => {
    const { names, name, auth, authClient } = await signUp();
    await authClient.call('/records/merge', { path: `users/${auth.uid}`, value: { username: 'FirstTry' } });
    await names.addUsername(name);
    expect(auth).toMatchObject({ username: name, nextRoute: 'domain' });
    expect(findUser(server.services.db, auth.safeUid)?.username).toBe(name);
    expect(ownerOf('FirstTry')).toBeNull();
  });

  test('does not sign in a user who has returned to the sign-in form meanwhile', async () => {
    const { names, name, auth } = await signUp();
    const writing = server.faults.hold({ path: '/records/merge' });
    const adding = names.addUsername(name);
    await writing.arrived;
    auth.reset();
    writing.release();
    await adding;
    expect(auth).toMatchObject({ username: undefined, nextRoute: 'signIn' });
  });

  test('fails if the server has not activated the account after 30 seconds', async () => {
    const { names, name, auth } = await signUp();
    const silentSocket = vi.fn(
      class {
        close = () => {};
      },
    );
    vi.stubGlobal('WebSocket', silentSocket);
    const timers = vi.spyOn(globalThis, 'setTimeout');
    onTestFinished(() => {
      vi.unstubAllGlobals();
      timers.mockRestore();
    });
    const adding = names.addUsername(name);
    await vi.waitUntil(() => silentSocket.mock.calls.length > 0, 10_000);
    timers.mock.calls.find(([, delay]) => delay === 30_000)![0]();
    await expect(adding).rejects.toMatchObject({ code: 'auth/network-request-failed' });
    expect(auth.registrationCompleted).toBe(false);
  });
});

describe('a change of name', () => {
  async function storedNames(
    { auth, api, record, user }: Awaited<ReturnType<typeof launchAs>>,
    newName: string,
  ) {
    return {
      names: [
        auth.username,
        record()?.username,
        (await user.ask(CURRENT_USER_QUERY)).user?.username,
        api.readQuery({ query: CURRENT_USER_QUERY })?.user?.username,
      ],
      claims: [user.username, newName].filter((name) => ownerOf(name) === user.id),
    };
  }

  test.each([
    ['nothing', undefined, 'new', ['new']],
    ['the claim', { path: '/records/swap' }, 'old', ['old']],
    ['the record', { path: '/records/merge' }, 'old', ['old']],
    ['the mutation', { path: '/graphql', body: 'CHANGE_USERNAME' }, 'old', ['old']],
    ['releasing the old name', { path: '/records/remove' }, 'new', ['old', 'new']],
  ] as const)('leaves one name everywhere when %s fails', async (_, step, outcome, claims) => {
    const app = await launchAs();
    const name = { old: app.user.username, new: `${app.user.username}_new` };
    await app.api.query({ query: CURRENT_USER_QUERY });
    if (step) server.faults.add({ ...step, status: 500 });

    const [{ status }] = await Promise.allSettled([app.names.changeUsername(name.old, name.new)]);
    expect(status).toBe(outcome === 'new' ? 'fulfilled' : 'rejected');
    expect(await storedNames(app, name.new)).toEqual({
      names: Array(4).fill(name[outcome]),
      claims: claims.map((which) => name[which]),
    });
  });

  test('to a name that is taken fails', async () => {
    const owner = await server.addUser();
    const { names, user } = await launchAs();
    await expect(names.changeUsername(user.username, owner.username)).rejects.toMatchObject({
      code: 'usernameInUse',
    });
    expect(ownerOf(owner.username)).toBe(owner.id);
  });
});

test('a change of name succeeds although its responses are lost', async () => {
  const { names, user, auth, api } = await launchAs();
  await api.query({ query: CURRENT_USER_QUERY });
  server.faults.add({ path: '/graphql', body: 'CHANGE_USERNAME', lost: true, times: Infinity });
  // Skips the growing delays between retries.
  const { announceOnline } = await import('../platform/backend/retry');
  const skipDelays = setInterval(announceOnline, 50);
  await names.changeUsername(user.username, 'Renamed').finally(() => clearInterval(skipDelays));
  expect(auth.username).toBe('Renamed');
  expect(api.readQuery({ query: CURRENT_USER_QUERY })?.user?.username).toBe('Renamed');
  expect(ownerOf(user.username)).toBeNull();
});

test('an interrupted change of name is finished at the next start', async () => {
  const { user, ...before } = await launchAs();
  await user.call('/records/merge', { path: `users/${user.id}`, value: { username: 'Halfway' } });
  await launchApp({ after: before });
  await expect.poll(() => ownerOf(user.username), { timeout: 10_000 }).toBeNull();
  expect(findUser(server.services.db, user.id)?.username).toBe('Halfway');
});

test('a changed email address must be verified again, and needs a recent sign-in', async () => {
  const { names, auth, record } = await launchAs();
  const email = 'moved@mail.example';
  await expect.poll(() => auth.emailVerifiedInDB, { timeout: 10_000 }).toBe(true);
  await names.changeEmail(` ${email} `);
  expect(auth).toMatchObject({ email, userType: 'unverified' });
  expect(record()).toMatchObject({ email });
  await expect.poll(() => server.mailedLink(email), { timeout: 10_000 }).toBeDefined();

  server.services.clock.advance(10 * 60_000);
  await expect(names.changeEmail('late@mail.example')).rejects.toMatchObject({
    code: 'auth/requires-recent-login',
  });
  expect(auth.email).toBe(email);
});

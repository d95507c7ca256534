import { describe, expect, test } from 'vitest';

import { providerPagePath } from '../../app/platform/backend/protocol.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import { TEST_PASSWORD } from '../testing/testServer.ts';
import type { TestUser } from '../testing/TestUser.ts';
import { Visitor } from '../testing/Visitor.ts';
import { issueTicket } from './providerAccounts.ts';

const server = await serverForEachTest();
const { stranger, services } = server;
const HOUR = 60 * 60_000;

const submit = (url: string, fields: Record<string, string>) =>
  fetch(url, { method: 'POST', body: new URLSearchParams(fields), redirect: 'manual' });

describe('verification', () => {
  async function mailedLink(user: TestUser, language = 'en') {
    await user.call('/auth/send-verification', { language });
    return server.mailedLink(user.email!)!;
  }
  const isVerified = (user: TestUser) => services.accounts.find(user.id)!.emailVerified;

  test('the link verifies, and the console names the desk but not the link', async () => {
    const mia = await server.addUser('unverified', 'mia');
    const link = await mailedLink(mia);
    expect(isVerified(mia)).toBe(false);
    expect(server.logged).toEqual([expect.stringMatching(/mia@mail\.example.*\/desk/)]);
    expect(server.logged[0]).not.toContain(new URL(link).searchParams.get('code'));
    expect(await (await fetch(link)).text()).toContain('Your email address is verified');
    expect(await mia.call('/auth/reload', {})).toMatchObject({ emailVerified: true });
  });

  test.each([
    ['de', 'E-Mail-Adresse bestätigen'],
    ['constructor', 'Verify your email address'],
  ])('in the language "%s" the subject is "%s"', async (language, subject) => {
    await mailedLink(await server.addUser('unverified'), language);
    expect(services.emails.latest()[0]?.subject).toBe(subject);
  });

  test.each<[string, (user: TestUser) => unknown]>([
    ['has expired', () => services.clock.advance(73 * HOUR)],
    [
      'went to a former address',
      (user) => user.call('/auth/change-email', { email: 'not-mine@mail.example' }),
    ],
  ])('a link that %s verifies nothing', async (_, spoil) => {
    const mia = await server.addUser('unverified');
    const link = await mailedLink(mia);
    await spoil(mia);
    expect((await fetch(link)).status).toBe(410);
    expect(isVerified(mia)).toBe(false);
  });

  test('its code resets no password', async () => {
    const link = await mailedLink(await server.addUser('unverified'));
    expect((await submit(link.replace('/verify', '/reset'), { password: 'new-password' })).status).toBe(410);
  });
});

describe('a new password', () => {
  async function resetLink(email: string) {
    await stranger.call('/auth/send-reset', { email, language: 'en' });
    return server.mailedLink(email)!;
  }
  const signIn = (email: string, password: string) =>
    stranger.call('/auth/sign-in', { credential: { kind: 'email', email, password } });

  test('replaces the old one and ends every session and every other link', async () => {
    const mia = await server.addUser();
    const [older, link] = [await resetLink(mia.email!), await resetLink(mia.email!)];
    expect((await submit(link, { password: 'too few' })).status).toBe(400);
    expect((await submit(link, { password: 'new-password' })).status).toBe(200);

    expect((await signIn(mia.email!, 'new-password')).user.uid).toBe(mia.id);
    await expect(signIn(mia.email!, TEST_PASSWORD)).rejects.toMatchObject({ code: 'auth/wrong-password' });
    await expect(mia.renewToken()).rejects.toMatchObject({ code: 'auth/user-token-expired' });
    expect((await fetch(older)).status).toBe(410);
  });

  test.each([
    ["locks out a provider's account whose user had entered this address", 'ben@club.example', false],
    ["still lets in the provider's account that has this address", 'eve@google.example', true],
  ])('%s', async (_, email, opens) => {
    const enter = () => {
      const ticket = issueTicket(services, 'google', 'eve');
      return stranger.call('/auth/sign-in', { credential: { kind: 'provider', provider: 'google', ticket } });
    };
    const eve = await enter();
    await new Visitor(server.url, eve.token).call('/auth/change-email', { email });
    await submit(await resetLink(email), { password: 'new-password' });
    const { user } = await signIn(email, 'new-password');
    expect((await enter()).user.uid === user.uid).toBe(opens);
  });

  test('one link sets one password, also when it is used twice at once', async () => {
    const link = await resetLink((await server.addUser()).email!);
    const answers = await Promise.all(
      ['first-try', 'second-try'].map((password) => submit(link, { password })),
    );
    expect(answers.map(({ status }) => status).sort()).toEqual([200, 410]);
  });

  test('the link lasts an hour', async () => {
    const link = await resetLink((await server.addUser()).email!);
    services.clock.advance(HOUR);
    expect((await submit(link, { password: 'new-password' })).status).toBe(410);
  });

  test('the email address is escaped in the page', async () => {
    const email = '"><script>alert(1)</script>@mail.example';
    await stranger.call('/auth/sign-up', { email, password: TEST_PASSWORD });
    const page = await (await fetch(await resetLink(email))).text();
    expect(page).toContain('&lt;script&gt;');
    expect(page).not.toContain('<script>');
  });

  test('an unknown address is refused', async () => {
    await expect(resetLink('nobody@mail.example')).rejects.toMatchObject({ code: 'auth/user-not-found' });
  });
});

describe('choosing a test account', () => {
  const page = server.url + providerPagePath('google', 'kovira://provider');
  const offered = async () =>
    [...(await (await fetch(page)).text()).matchAll(/name="account" value="(.+?)"/g)].map(
      ([, name]) => name!,
    );

  async function ticketFor(account: string) {
    const back = new URL((await submit(page, { account })).headers.get('location')!);
    return back.searchParams.get('ticket')!;
  }

  async function signInWith(ticket: string) {
    const credential = { kind: 'provider', provider: 'google', ticket } as const;
    return (await stranger.call('/auth/sign-in', { credential })).user;
  }

  const signInAs = async (account: string) => signInWith(await ticketFor(account));

  test('gives each user a new account, however old their page is, and lists it from then on', async () => {
    const [newAccount] = await offered();
    // All of them choose before the first one is back in the app.
    const tickets = await Promise.all(Array.from({ length: 25 }, () => ticketFor(newAccount!)));
    const users = [];
    for (const ticket of tickets) users.push(await signInWith(ticket));
    expect(users[0]!.email).toMatch(/^tester\d+@google\.example$/);
    const accounts = (await offered()).slice(1);
    expect(accounts).toHaveLength(25);
    expect(await signInAs(accounts.at(-1)!)).toEqual(users[0]);
  });

  test('cancelling leads back without a ticket', async () => {
    expect((await submit(page, {})).headers.get('location')).toBe('kovira://provider');
  });

  test.each([
    [providerPagePath('google', 'https://elsewhere.example'), 'tester1'],
    [providerPagePath('google', 'javascript:alert(1)'), 'tester1'],
    [providerPagePath('google'), 'mia@mail.example'],
    ['/auth/choose/unknown', 'tester1'],
  ])('%s refuses the account %s', async (path, account) => {
    expect((await submit(server.url + path, { account })).status).toBe(400);
  });
});

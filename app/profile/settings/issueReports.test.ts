import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { startTestServer, TEST_PASSWORD, type TestServer } from '../../../server/testing/testServer.ts';
import type { TestUser } from '../../../server/testing/TestUser.ts';
import { authClient } from '../../platform/backend/signIn/auth';
import { announceOnline } from '../../platform/backend/retry';
import { saveReport } from './issueReports';

let server: TestServer;
let user: TestUser;

beforeEach(async () => {
  server = await startTestServer();
  vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
  user = await server.addUser();
  await authClient.signIn({ kind: 'username', username: user.username, password: TEST_PASSWORD });
});
afterEach(() => server.close());

test('a receipt is sent only after the report, and only if there is an email address', async () => {
  const report = (text: string, address: string | null) =>
    saveReport({ text, key: text }, 'ana', user.id, '1.0.0', 'ios', address);
  const mails = () => server.services.emails.latest().toReversed();

  await report('Without address', '');
  server.faults.add({ path: '/mail', status: 500, times: 1 });
  await expect(report('Lost', user.email)).rejects.toThrow('A test asked for this failure');
  await report('With address', user.email);

  expect(mails()).toMatchObject([
    { to: 'support@kovira.example', text: expect.stringContaining('Without address') },
    { to: 'support@kovira.example', text: expect.stringContaining('With address') },
    { to: user.email, subject: expect.stringMatching(/\([\dA-F]{8}\)/) },
  ]);
});

test('a report whose responses are lost is sent once, also if the user sends it again', async () => {
  const writing = { text: 'Once', key: 'once' };
  const report = () => saveReport(writing, 'ana', user.id, '1.0.0', 'ios');
  server.faults.add({ path: '/mail', lost: true, times: Infinity });
  const hurry = setInterval(announceOnline, 20);
  await expect(report()).rejects.toThrow('No response');
  clearInterval(hurry);
  server.faults.clear();
  await report();
  expect(server.services.emails.latest()).toHaveLength(1);
});

test('a report counts as sent when only its receipt fails', async () => {
  const held = server.faults.hold({ path: '/mail' });
  const sent = saveReport({ text: 'Stored', key: 'stored' }, 'ana', user.id, '1.0.0', 'ios', user.email);
  await held.arrived;
  server.faults.add({ path: '/mail', status: 500, times: 1 });
  held.release();
  await sent;
  expect(server.services.emails.latest()).toMatchObject([{ text: expect.stringContaining('Stored') }]);
});

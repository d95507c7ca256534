import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testing/testServer.ts';
import type { TestUser } from '../../../server/testing/TestUser.ts';
import { setSession } from '../../platform/backend/session';
import { files } from '../../platform/files/files';
import { saveReport } from '../issueReports';
import * as uploads from './uploads';

let server: TestServer;
let user: TestUser;
let path: string;
const bytes = new Uint8Array([1, 2, 3, 250]);

beforeAll(async () => {
  server = await startTestServer();
  vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
  user = await server.addUser();
  // Every request first meets an expired token.
  setSession({ userId: () => user.id, idToken: async (renew) => (renew ? user.token : 'expired') });
  path = await files.write(bytes, 'png');
});
afterAll(() => server.close());

const placeOf = (url: string) =>
  url
    .replace(`${server.url}/files`, '')
    .replace(user.id, 'ME')
    .replace(/[\da-f]{8}-[\da-f-]{27}/, 'UUID');

test.each([
  ['/main/users/ME/users/UUID', () => uploads.saveAvatar({ path })],
  ['/main/users/ME/clean/UUID.png', () => uploads.saveCleanImageWithPath(path)],
  ['/posts/users/ME/posts/UUID', () => uploads.savePost({ path })],
  ['/main/assets/g1/regular/a.png', () => uploads.saveAsset({ path }, 'a.png', 'g1')],
  ['/main/assets/g1/thumbnail/a.png', () => uploads.saveAsset({ path }, 'a.png', 'g1', true)],
  [
    '/main/cards/25/tiny/Gold%20100%25%3F.png',
    () => uploads.savePlayerVersion({ path }, '25', 'Gold 100%?', 'tiny'),
  ],
  [
    '/main/cards/25/tiny/..%2F..%2Fa%5Cb.png',
    () => uploads.savePlayerVersion({ path }, '25', '../../a\\b', 'tiny'),
  ],
])('an upload to %s can be downloaded', async (place, upload) => {
  const url = await upload();
  expect(placeOf(url)).toBe(place);
  expect(await files.read(url)).toEqual(bytes);
});

test('a name that would climb out of its folder is not sent', async () => {
  await expect(uploads.saveAsset({ path }, 'a.png', '..')).rejects.toThrow('Not a file name');
});

test('the same picture gets a new address each time', async () => {
  expect(await uploads.saveImage(path)).not.toBe(await uploads.saveImage(path));
});

test.each([
  ['an empty', ''],
  ['an emoji', '{"text":"Gól ⚽🏆"}'],
  ['a long', '🏆x'.repeat(100_000)],
])('%s template comes back as it was', async (_, text) => {
  const url = await uploads.savePostContent(text);
  expect(Buffer.from(await files.read(url)).equals(Buffer.from(text, 'utf16le'))).toBe(true);
  expect(await uploads.downloadPostContent(url)).toBe(text);
});

test('a template of odd length is closed, and an error page is no template', async () => {
  const url = await uploads.saveImage(await files.write(new Uint8Array([97, 0, 98, 0, 99, 0, 100]), 'bin'));
  expect(await uploads.downloadPostContent(url)).toBe('abc"}');
  await expect(uploads.downloadPostContent(`${url}-gone`)).rejects.toThrow('404');
});

test('a report is answered only after it was written, and only to an address', async () => {
  const report = (text: string, address: string | null) =>
    saveReport(text, 'ana', user.id, '1.0.0', 'ios', address);
  const mails = () => server.services.outbox.latest().toReversed();

  await report('Without address', '');
  server.faults.add({ path: '/mail', status: 500, times: 1 });
  await expect(report('Lost', user.email)).rejects.toThrow('500');
  await report('With address', user.email);

  expect(mails()).toMatchObject([
    { to: 'support@kovira.example', text: expect.stringContaining('Without address') },
    { to: 'support@kovira.example', text: expect.stringContaining('With address') },
    { to: user.email, subject: expect.stringMatching(/\([\dA-F]{8}\)/) },
  ]);
});

test('a report counts as sent when only its receipt fails', async () => {
  const held = server.faults.hold({ path: '/mail' });
  const sent = saveReport('Stored', 'ana', user.id, '1.0.0', 'ios', user.email);
  await held.arrived;
  server.faults.add({ path: '/mail', status: 500, times: 1 });
  held.release();
  await sent;
  expect(server.services.outbox.latest()).toMatchObject([{ text: expect.stringContaining('Stored') }]);
});

import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startTestServer, type TestServer } from '../../../server/testing/testServer.ts';
import type { TestUser } from '../../../server/testing/TestUser.ts';
import { setSession } from '../../platform/backend/signIn/session';
import { files } from '../../platform/files/files';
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

test('a picture goes up once for each user, and again after a failure', async () => {
  const picture = await files.write(bytes, 'png');
  server.faults.add({ path: '/files/posts', status: 500, times: 1 });
  await expect(uploads.saveImage(picture)).rejects.toThrow('500');
  const [first, ...others] = await Promise.all([uploads.saveImage(picture), uploads.saveImage(picture)]);
  expect([...others, await uploads.saveImage(picture)]).toEqual([first, first]);

  const other = await server.addUser();
  setSession({ userId: () => other.id, idToken: async () => other.token });
  expect(await uploads.saveImage(picture)).toContain(other.id);
});

test('an upload whose response is lost is retried', async () => {
  server.faults.add({ path: '/files/posts', lost: true });
  expect(await files.read(await uploads.saveImage(await files.write(bytes, 'png')))).toEqual(bytes);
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

test('a user who signs out during an upload leaves nothing that could be posted as the next user', async () => {
  let current = user;
  setSession({ userId: () => current.id, idToken: async () => current.token });
  const held = server.faults.hold({ path: '/files/posts', worked: true });
  const upload = uploads.saveImage(await files.write(bytes, 'png'));
  await held.arrived;
  current = await server.addUser();
  held.release();
  await expect(upload).rejects.toThrow('signed out');
});

import { once } from 'node:events';
import { readdirSync, rmSync, type StatsFs, utimesSync, writeFileSync } from 'node:fs';
import fs from 'node:fs/promises';
import { type IncomingMessage, request } from 'node:http';
import { syncBuiltinESMExports } from 'node:module';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';

import { Database } from '../base/Database.ts';
import { plainPicture } from '../testing/plainPicture.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import type { TestUser } from '../testing/TestUser.ts';
import { Files, MEGABYTE } from './Files.ts';

const server = await serverForEachTest();
const folder = join(server.services.dataFolder, 'files');
const filesOnDisk = () => readdirSync(folder);
const bytesAt = async (url: string) => Buffer.from(await (await fetch(url)).arrayBuffer());

test.each([
  ['image/png', await plainPicture(4, 4, 'png')],
  ['image/jpeg', await plainPicture(4, 4, 'jpeg')],
  ['image/webp', await plainPicture(4, 4, 'webp')],
  ['image/png', Buffer.from('\x89PNG\r\n cut off', 'latin1')],
  ['video/mp4', Buffer.from('\0\0\0\x18ftypmp42')],
  ['application/octet-stream', Buffer.from('{"text":"🙂"}\ud800', 'utf16le')],
  ['application/octet-stream', Buffer.from('<svg onload="alert(1)"/>')],
  ['application/octet-stream', Buffer.from('<!--ftypavif--><svg/>')],
  ['application/octet-stream', Buffer.alloc(0)],
])('anybody can download an upload, byte for byte, as %s', async (type, bytes) => {
  const mia = await server.addUser('anonymous');
  const url = await mia.upload('posts', `/users/${mia.id}/clean/picture.html`, bytes);
  expect(await bytesAt(url)).toEqual(bytes);
  expect(Object.fromEntries((await fetch(url, { method: 'HEAD' })).headers)).toMatchObject({
    'content-type': type,
    'x-content-type-options': 'nosniff',
    'access-control-allow-origin': '*',
    'cache-control': expect.stringContaining('max-age=31536000'),
  });
  expect((await fetch(url.replace('/posts/', '/main/'))).status).toBe(404);
});

test.each([
  '/files/main/users/OTHER/users/a',
  '/files/main/users/MEx/users/a',
  '/files/main/users/ME/../OTHER/a',
  '/files/main/users/ME/%2e%2e/OTHER/a',
  '/files/main/users/ME%2F..%2FOTHER/a',
  '/files/main/users/ME//a',
  '/files/main/users/ME/',
  '/files/main/assets/a%00b',
  '/files/main/assets/%zz',
  '/files/main/token.key',
  '/files/other/assets/a',
])('writing to %s is refused', async (pattern) => {
  const [me, other] = [await server.addUser(), await server.addUser()];
  const path = pattern.replace('ME', me.id).replace('OTHER', other.id);
  const response = await me.fetch(path, { method: 'PUT', body: 'x' });
  expect(await response.json()).toMatchObject({ code: 'permission-denied' });
});

test('a stranger can upload nothing, and read nothing outside the store', async () => {
  await expect(server.stranger.upload('main', '/assets/a', Buffer.from('x'))).rejects.toMatchObject({
    status: 403,
  });
  expect((await server.stranger.fetch('/files/main/..%2Ftoken.key')).status).toBe(404);
});

const avif = await plainPicture(4, 4, 'avif');
/** An AVIF consists of boxes, which begin with their size. Programs skip those that they don't know. */
const filler = Buffer.concat([Buffer.from([0, 1, 0, 0]), Buffer.from('free'), Buffer.alloc(0xfff8)]);

test.each([
  ['a WebP with an SVG inside', Buffer.from('RIFF....WEBP<svg width="5" height="5">')],
  ['an AVIF with a long header', Buffer.concat([avif.subarray(0, avif[3]), filler, avif.subarray(avif[3])])],
])('the size of %s is not read, since that could block the server', async (_, bytes) => {
  const mia = await server.addUser();
  const { pathname } = new URL(await mia.upload('posts', `/users/${mia.id}/clean/a`, bytes));
  expect(server.services.files.find(pathname)).toMatchObject({ width: null, height: null });
});

test('a name with slashes and dots stays one name, and is served as card art at once', async () => {
  const mia = await server.addUser();
  const name = encodeURIComponent('../../50% Gold/Silber ü?#_1.png');
  const response = await mia.fetch(`/files/main/cards/25/tiny/${name}`, { method: 'PUT', body: 'art' });
  expect(String(await bytesAt((await response.json()).url))).toBe('art');
  expect(String(await bytesAt(`${server.url}/pictures/cards/25/tiny/${name}`))).toBe('art');
  expect(filesOnDisk().join()).toMatch(/^[0-9a-f,]+$/);
});

test("an upload does not replace the game's own card art", async () => {
  await (await server.addUser()).upload('main', '/cards/25/tiny/gold_rare.png', Buffer.from('defaced'));
  const response = await fetch(`${server.url}/pictures/cards/25/tiny/gold_rare.png`);
  expect(response.headers.get('content-type')).toMatch(/^image\//);
});

test('an address belongs to the first user who uploads there, also in a race', async () => {
  const users = [await server.addUser(), await server.addUser(), await server.addUser()];
  const path = '/assets/group/regular/a.png';
  const results = await Promise.allSettled(
    users.map((user) => user.upload('main', path, Buffer.from(user.id))),
  );
  const winners = users.filter((_, index) => results[index]!.status === 'fulfilled');
  expect(winners.map((user) => user.id)).toEqual([String(await bytesAt(`${server.url}/files/main${path}`))]);
  expect(String(await bytesAt(await winners[0]!.upload('main', path, Buffer.from('anew'))))).toBe('anew');
});

test('the server reads no more than the size limit, and nothing without a length', async () => {
  const mia = await server.addUser();
  const bytes = Buffer.alloc(25 * MEGABYTE + 1);
  await expect(mia.upload('main', '/assets/big', bytes)).rejects.toMatchObject({ status: 413 });
  const template = mia.upload('main', `/users/${mia.id}/template/a`, bytes.subarray(0, 5 * MEGABYTE));
  await expect(template).rejects.toMatchObject({ status: 413 });
  const streamed = { method: 'PUT', body: new Blob([bytes]).stream(), duplex: 'half' };
  expect((await mia.fetch('/files/main/assets/big', streamed)).status).toBe(400);
});

/** Sends the first byte of a file and leaves the rest to the test. */
async function beginUpload(user: TestUser, size: number) {
  const before = filesOnDisk();
  const sending = request(`${server.url}/files/posts/users/${user.id}/posts/slow`, {
    method: 'PUT',
    headers: { authorization: `Bearer ${user.token}`, 'content-length': size },
  });
  const answered = once(sending, 'response').then(([answer]: IncomingMessage[]) => answer!.statusCode);
  sending.write('a');
  await vi.waitUntil(() => filesOnDisk().length > before.length);
  return { before, sending, answered };
}

test('an upload counts towards the quota at once, and no longer when it breaks off', async () => {
  const guest = await server.addUser('anonymous');
  const { before, sending, answered } = await beginUpload(guest, 40 * MEGABYTE);
  const second = () => guest.upload('posts', '/assets/second', Buffer.alloc(20 * MEGABYTE));
  await expect(second()).rejects.toMatchObject({ status: 507 });

  sending.destroy();
  await expect(answered).rejects.toThrow();
  await expect.poll(filesOnDisk).toEqual(before);
  await second();
});

test('a file that arrives after its account was deleted is not stored', async () => {
  const mia = await server.addUser();
  const { before, sending, answered } = await beginUpload(mia, 2);
  await mia.call('/records/remove', { path: `users/${mia.id}` });
  sending.end('b');
  expect([await answered, filesOnDisk()]).toEqual([403, before]);
});

test('uploads and the cache of drawn pictures end before the disk is full', async () => {
  const mia = await server.addUser();
  const cachedPictures = () => readdirSync(join(server.services.dataFolder, 'pictures'));
  const before = cachedPictures();
  const disk = vi.spyOn(fs, 'statfs').mockResolvedValue({ bavail: 1000, bsize: 4096 } as StatsFs);
  syncBuiltinESMExports();
  await expect(mia.upload('main', '/assets/a', Buffer.from('a'))).rejects.toThrow('almost full');
  expect((await mia.fetch('/pictures/nations/24/hd/1.png')).status).toBe(200);
  expect(cachedPictures()).toEqual(before);
  disk.mockRestore();
  syncBuiltinESMExports();
  await mia.upload('main', '/assets/a', Buffer.from('a'));
});

test('a start removes unfinished files, but no complete uploads, also with a new database', async () => {
  const { clock } = server.services;
  const url = await (await server.addUser()).upload('main', '/assets/kept', Buffer.from('kept'));
  for (const name of ['old.tmp', 'young.tmp']) writeFileSync(join(folder, name), 'half');
  const before = filesOnDisk();
  for (const name of before) if (name !== 'young.tmp') utimesSync(join(folder, name), 0, 0);
  new Files(new Database(':memory:'), clock, folder);
  expect(filesOnDisk()).toEqual(before.filter((name) => name !== 'old.tmp'));
  expect(String(await bytesAt(url))).toBe('kept');
});

test('a file whose bytes were lost is not found', async () => {
  const mia = await server.addUser();
  const paths = ['/assets/a', `/users/${mia.id}/template/a`];
  const urls = await Promise.all(paths.map((path) => mia.upload('main', path, Buffer.from('a'))));
  for (const name of filesOnDisk()) rmSync(join(folder, name));
  for (const url of urls) expect((await fetch(url)).status).toBe(404);
});

test.each([
  ['bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['bytes=8-', 206, '89', 'bytes 8-9/10'],
  ['bytes=-3', 206, '789', 'bytes 7-9/10'],
  ['bytes=5-99', 206, '56789', 'bytes 5-9/10'],
  ['bytes=10-', 416, '', 'bytes */10'],
  ['lines=1-2', 200, '0123456789', null],
])('the range %s gives the status %d', async (range, status, text, contentRange) => {
  const url = await (await server.addUser()).upload('posts', '/assets/video', Buffer.from('0123456789'));
  const response = await fetch(url, { headers: { range } });
  expect([response.status, await response.text(), response.headers.get('content-range')]).toEqual([
    status,
    text,
    contentRange,
  ]);
});

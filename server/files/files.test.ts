import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

import { plainPicture } from '../testing/plainPicture.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';

const server = await serverForEachTest();
const bytesAt = async (url: string) => Buffer.from(await (await fetch(url)).arrayBuffer());

test.each([
  ['image/png', await plainPicture(4, 4, 'png')],
  ['image/jpeg', await plainPicture(4, 4, 'jpeg')],
  ['image/webp', await plainPicture(4, 4, 'webp')],
  ['image/png', Buffer.from('\x89PNG\r\n cut off', 'latin1')],
  ['video/mp4', Buffer.from('\0\0\0\x18ftypmp42')],
  ['application/octet-stream', Buffer.from('{"text":"🙂"}\ud800', 'utf16le')],
  ['application/octet-stream', Buffer.from('<svg onload="alert(1)"/>')],
  ['application/octet-stream', Buffer.alloc(0)],
])('an upload comes back to anybody, byte for byte, as %s', async (type, bytes) => {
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

test('a stranger uploads nothing, and reads nothing outside the store', async () => {
  await expect(server.stranger.upload('main', '/assets/a', Buffer.from('x'))).rejects.toMatchObject({
    status: 403,
  });
  expect((await server.stranger.fetch('/files/main/..%2Ftoken.key')).status).toBe(404);
});

test('a typed name stays one name, and is in the picture store at once', async () => {
  const mia = await server.addUser();
  const name = encodeURIComponent('../../50% Gold/Silber ü?#_1.png');
  const response = await mia.fetch(`/files/main/cards/25/tiny/${name}`, { method: 'PUT', body: 'art' });
  expect(String(await bytesAt((await response.json()).url))).toBe('art');
  expect(String(await bytesAt(`${server.url}/pictures/cards/25/tiny/${name}`))).toBe('art');
  expect(readdirSync(join(server.services.dataFolder, 'files')).join()).toMatch(/^[0-9a-f,]+$/);
});

test("an upload does not replace the game's own card art", async () => {
  await (await server.addUser()).upload('main', '/cards/25/tiny/gold_rare.png', Buffer.from('defaced'));
  const response = await fetch(`${server.url}/pictures/cards/25/tiny/gold_rare.png`);
  expect(response.headers.get('content-type')).toMatch(/^image\//);
});

test('a place belongs to whoever came first, also in a race', async () => {
  const users = [await server.addUser(), await server.addUser(), await server.addUser()];
  const path = '/assets/group/regular/a.png';
  const results = await Promise.allSettled(
    users.map((user) => user.upload('main', path, Buffer.from(user.id))),
  );
  const winners = users.filter((_, index) => results[index]!.status === 'fulfilled');
  expect(winners.map((user) => user.id)).toEqual([String(await bytesAt(`${server.url}/files/main${path}`))]);
  expect(String(await bytesAt(await winners[0]!.upload('main', path, Buffer.from('anew'))))).toBe('anew');
});

test('a file over the limit is refused, also when its length is not told', async () => {
  const mia = await server.addUser();
  const bytes = Buffer.alloc(25 * 1024 * 1024 + 1);
  await expect(mia.upload('main', '/assets/big', bytes)).rejects.toMatchObject({ status: 413 });
  const streamed = { method: 'PUT', body: new Blob([bytes]).stream(), duplex: 'half' };
  expect((await mia.fetch('/files/main/assets/big', streamed)).status).toBe(413);
});

test.each([
  ['bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['bytes=8-', 206, '89', 'bytes 8-9/10'],
  ['bytes=-3', 206, '789', 'bytes 7-9/10'],
  ['bytes=5-99', 206, '56789', 'bytes 5-9/10'],
  ['bytes=10-', 416, '', 'bytes */10'],
  ['lines=1-2', 200, '0123456789', null],
])('the range %s answers %d', async (range, status, text, contentRange) => {
  const url = await (await server.addUser()).upload('posts', '/assets/video', Buffer.from('0123456789'));
  const response = await fetch(url, { headers: { range } });
  expect([response.status, await response.text(), response.headers.get('content-range')]).toEqual([
    status,
    text,
    contentRange,
  ]);
});

import { describe, expect, test } from 'vitest';

import type { RecordValue } from '../../app/platform/backend/protocol.ts';
import { startSession } from '../accounts/signIn.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import { TestUser } from '../testing/TestUser.ts';
import type { Visitor } from '../testing/Visitor.ts';
import { findUser } from '../users/users.ts';

const server = await serverForEachTest();
const { stranger, services } = server;
const denied = { code: 'permission-denied' };

const read = async (visitor: Visitor, path: string) => (await visitor.call('/records/read', { path })).value;
const write = (visitor: Visitor, path: string, value: RecordValue) =>
  visitor.call('/records/write', { path, value });
const claim = (user: TestUser, name: string) =>
  user.call('/records/swap', { path: `usernames/${name}`, expected: null, value: user.id });
const nameless = () => new TestUser(server.url, startSession(services, services.accounts.create()), '');

describe("a user's record", () => {
  test('can be written as a whole, by field or by merging, and null removes it', async () => {
    const user = nameless();
    const path = `users/${user.id}`;
    expect(await read(user, path)).toBeNull();
    await write(user, path, { gone: 1 });
    await write(user, path, { anon: true, locale: 'de', email: 'a@b.example' });
    await write(user, `${path}/anon`, false);
    await user.call('/records/merge', { path, value: { fcmTokens: ['a'], email: null } });
    await user.call('/records/remove', { path: `${path}/locale` });
    expect(await read(user, path)).toEqual({ anon: false, fcmTokens: ['a'] });
    expect(await read(user, `${path}/anon`)).toBe(false);
    expect(await read(user, `${path}/constructor`)).toBeNull();
  });

  test('becomes active when it gets a name, and then the user exists', async () => {
    const user = nameless();
    const app = await user.openApp();
    await app.send({ type: 'listen', id: 1, path: `users/${user.id}/active` });
    expect(await app.next()).toEqual({ type: 'value', id: 1, value: null });
    await write(user, `users/${user.id}`, { locale: 'en' });
    expect(findUser(services.db, user.id)).toBeUndefined();

    const writing = write(user, `users/${user.id}/username`, 'mia');
    expect(await app.next()).toEqual({ type: 'value', id: 1, value: true });
    expect(findUser(services.db, user.id)?.username).toBe('mia');
    await writing;
  });

  test('a later name changes only the record, and overwriting the record keeps it active', async () => {
    const mia = await server.addUser('verified', 'mia');
    await write(mia, `users/${mia.id}/username`, 'mia_new');
    await write(mia, `users/${mia.id}`, { uid: mia.id });
    expect(findUser(services.db, mia.id)?.username).toBe('mia');
    expect(await read(mia, `users/${mia.id}`)).toEqual({ uid: mia.id, active: true });
  });

  test.each<[string, RecordValue]>([
    ['/active', true],
    ['', { active: true }],
    ['', { username: 'taken' }],
    ['/username', 'taken'],
    ['/username', 'a/b'],
    ['/username', '.mia'],
    ['/username', 7],
  ])('writing "%s" = %j is refused and stores nothing', async (field, value) => {
    await server.addUser('verified', 'taken');
    const user = nameless();
    await expect(write(user, `users/${user.id}${field}`, value)).rejects.toMatchObject(denied);
    expect(await read(user, `users/${user.id}`)).toBeNull();
    expect(findUser(services.db, user.id)).toBeUndefined();
  });

  test('is inaccessible to other users, by any path', async () => {
    const [mia, spy] = [await server.addUser(), await server.addUser()];
    const app = await spy.openApp();
    const own = `users/${spy.id}`;
    const paths = [`users/${mia.id}`, `users/${mia.id}/email`, `${own}/../${mia.id}`, `${own}x`];
    for (const path of [...paths, '', 'users', 'users/', 'usernames', 'usernames/', 'accounts/x']) {
      await expect(read(spy, path), path).rejects.toMatchObject(denied);
      await expect(write(spy, path, 'x'), path).rejects.toMatchObject(denied);
      await expect(spy.call('/records/merge', { path, value: {} }), path).rejects.toMatchObject(denied);
      await expect(spy.call('/records/remove', { path }), path).rejects.toMatchObject(denied);
      await expect(spy.call('/records/swap', { path, expected: 0, value: 1 }), path).rejects.toMatchObject(
        denied,
      );
      await app.send({ type: 'listen', id: 1, path });
      expect(await app.next(), path).toMatchObject({ type: 'refused', ...denied });
    }
    await expect(read(stranger, `users/${mia.id}`)).rejects.toMatchObject({ status: 403 });
  });

  test("removing it deletes the account with all of the user's content", async () => {
    const mia = await server.addUser('verified', 'mia');
    await claim(mia, 'spare');
    await mia.call('/auth/send-verification', { language: 'en' });
    const avatar = await mia.upload('main', `/users/${mia.id}/users/face`, Buffer.from('face'));
    const cardArt = await mia.upload('main', '/cards/25/tiny/mine.png', Buffer.from('art'));

    await mia.call('/records/remove', { path: `users/${mia.id}` });

    expect(findUser(services.db, mia.id)).toBeUndefined();
    expect(services.accounts.findByEmail(mia.email!)).toBeUndefined();
    expect(services.emails.latest()).toEqual([]);
    expect([await read(stranger, 'usernames/mia'), await read(stranger, 'usernames/spare')]).toEqual([
      null,
      null,
    ]);
    expect([(await fetch(avatar)).status, (await fetch(cardArt)).status]).toEqual([404, 200]);
    await expect(write(mia, `users/${mia.id}`, { username: 'mia' })).rejects.toMatchObject({ status: 403 });
  });
});

describe('claims on names', () => {
  test('only one of many simultaneous claims commits, and anybody can read it', async () => {
    const users = Array.from({ length: 6 }, nameless);
    const results = await Promise.all(users.map((user) => claim(user, 'striker')));
    const winners = users.filter((_, index) => results[index]!.committed).map((user) => user.id);
    expect(winners).toEqual([await read(stranger, 'usernames/striker')]);
    expect(new Set(results.map(({ value }) => value))).toEqual(new Set(winners));
  });

  test("can only contain the user's own id, and nobody else can overwrite or remove them", async () => {
    const [mia, thief] = [nameless(), nameless()];
    const path = 'usernames/mia';
    await expect(write(thief, path, mia.id)).rejects.toMatchObject(denied);
    await write(mia, path, mia.id);
    await write(mia, path, mia.id);
    await expect(write(thief, path, thief.id)).rejects.toMatchObject(denied);
    await expect(
      thief.call('/records/swap', { path, expected: mia.id, value: thief.id }),
    ).rejects.toMatchObject(denied);
    await expect(thief.call('/records/remove', { path })).rejects.toMatchObject(denied);
    await mia.call('/records/remove', { path });
    expect(await claim(thief, 'mia')).toMatchObject({ committed: true });
  });

  test("a user's current name is not free, even without its claim", async () => {
    const mia = await server.addUser('verified', 'mia');
    await mia.call('/records/remove', { path: 'usernames/mia' });
    expect(await claim(nameless(), 'mia')).toEqual({ committed: false, value: mia.id });
  });
});

test.each([' Anna', '\u200bAnna', '\0Anna'])('the look-alike name %j is refused', async (username) => {
  const user = await server.addUser();
  await expect(
    user.call('/records/write', { path: `usernames/${username}`, value: user.id }),
  ).rejects.toMatchObject({ code: 'permission-denied' });
});

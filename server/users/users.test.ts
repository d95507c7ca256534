/*
 * Tests the user's own data through the API: the starting state, profile and name changes, coins,
 * follows and the search. Requests are made with the app's own documents, so the tests also cover
 * what the app really asks for. Where the API has no matching field, they call the functions or
 * read the tables directly.
 */
import { expect, test } from 'vitest';

import { FOLLOWERS_QUERY, FOLLOWING_QUERY } from '../../app/api/documents/relations.ts';
import { FUSE_SEARCH_USERS_QUERY } from '../../app/api/documents/search.ts';
import * as documents from '../../app/api/documents/users.ts';
import { MINUTE } from '../base/durations.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import { addUsers, follow, idsOf, like, post, profileAsSeenBy } from '../testing/socialActs.ts';
import { addCoins, spendCoins } from './coins.ts';
import { createUser, findUser } from './users.ts';

const server = await serverForEachTest();
const { db, clock, records } = server.services;

test('a new user has 500 coins, 3 quiz entries, one pack and no rank', async () => {
  const user = await server.addUser('anonymous', 'guest');
  const start = { id: user.id, coins: 500, quizEntersLeft: 3 };
  expect((await user.ask(documents.CURRENT_USER_QUERY)).user).toMatchObject({
    username: 'guest',
    name: null,
    currentUser: true,
    inAppRank: 113,
    emailVerified: false,
  });
  expect((await user.ask(documents.CURRENT_USER_QUIZ_STATE)).user).toMatchObject(start);
  expect((await user.ask(documents.CURRENT_USER_PACKS_AND_REWARDS_QUERY)).user).toMatchObject({
    ...start,
    packs: [expect.anything()],
  });

  // Creating a user whose id exists must change nothing: the name stays 'guest', and there is no
  // second pack.
  createUser(server.services, { id: user.id, username: 'again' });
  expect((await user.ask(documents.CURRENT_USER_QUERY)).user).toMatchObject({
    username: 'guest',
    packs: [expect.anything()],
  });
});

// The name is found in any case: 'ada' finds 'Ada'.
test('a profile can be read by id or name, and its private fields are hidden from others', async () => {
  const [ada, ben] = await addUsers(server, 'Ada', 'ben');
  // Gives Ada a blocked user. Without one, the empty list that Ben gets below would not show that
  // it is hidden.
  await ada.ask('mutation ($id: ID!) { blockUser(userId: $id) }', { id: ben.id });
  const byName = async (username: string) =>
    (await ben.ask(documents.USER_DETAILS_BY_NAME_QUERY, { username })).user;
  expect(await byName('ada')).toMatchObject({ id: ada.id, currentUser: false });
  expect(await byName('nobody')).toBeNull();
  expect(await ben.ask(documents.USER_DETAILS_BY_ID_QUERY, { id: '' })).toEqual({ user: null });
  // Asks for private fields that the app's documents may not request for others. Single values are
  // hidden as null and lists as empty.
  expect(
    await ben.ask(
      '{ user: userByUsername(username: "Ada") { coins emailVerified blockedUsers { id } packs { id } } }',
    ),
  ).toEqual({ user: { coins: null, emailVerified: null, blockedUsers: [], packs: [] } });
});

test('a profile edit accepts empty texts and does not change missing fields', async () => {
  const user = await server.addUser('unverified');
  // The platform is filled in because each edit must have one, and the spread after it lets a case
  // choose another.
  const edit = async (variables: { name?: string; bio?: string; avatarPath?: string; platform?: string }) =>
    (await user.ask(documents.UPDATE_USER_DETAILS, { platform: 'ps', ...variables })).editCurrentUserV3;
  const avatarPath = `${server.url}/files/face`;
  await edit({ name: 'Ada', bio: 'Left back', avatarPath });
  // Sends just a bio and a platform, so the name and the picture must come from the edit before.
  expect(await edit({ bio: '', platform: '' })).toMatchObject({
    name: 'Ada',
    bio: '',
    platform: '',
    avatarPath,
  });
  expect((await edit({ name: '' })).name).toBeNull();
  // The server's own address is removed before the picture is stored and added again when it is
  // read. The stored path therefore stays valid if the server's address changes.
  expect(findUser(db, user.id)?.avatarPath).toBe('/files/face');

  // One case for each check, and the pattern covers both messages: the first two are too long, the
  // third names an unknown platform.
  for (const wrong of [{ name: 'x'.repeat(31) }, { bio: 'x'.repeat(601) }, { platform: 'abacus' }]) {
    await expect(edit(wrong)).rejects.toThrow(/at most \d+ characters|no such platform/);
  }

  expect(await user.ask(documents.CHANGE_NATION, { nation: '18' })).toEqual({ changeNation: '18' });
  expect(await user.ask(documents.CHANGE_CLUB, { club: '1' })).toEqual({ changeClub: '1' });
  // The stored club is just the id '1', and the details are looked up in the game's table.
  expect(await profileAsSeenBy(user, user)).toMatchObject({
    nation: '18',
    clubDetails: { name: 'Carngate Albion' },
  });
});

test('a username can only be changed to a free one that the caller has claimed', async () => {
  const [ada, ben] = await addUsers(server, 'ada', 'ben');
  const rename = (username: string) => ada.ask(documents.CHANGE_USERNAME, { username });
  // This name is free, but being free is not enough without a claim.
  await expect(rename('countess')).rejects.toThrow('Claim');
  // Even after the name is freed in the records and Ada tries to reserve it, the rename is
  // refused, as Ben's user row still has that name.
  records.freeName(ben.username);
  records.reserveName(ben.username, ada.id);
  await expect(rename(ben.username)).rejects.toThrow('Claim');

  records.reserveName('countess', ada.id);
  expect((await rename('countess')).changeUsername.username).toBe('countess');
  // The search has to follow the rename: the new name finds Ada, and the old one finds nobody.
  expect(idsOf((await ben.ask(FUSE_SEARCH_USERS_QUERY, { text: 'countess' })).users)).toEqual([ada.id]);
  expect((await ben.ask(FUSE_SEARCH_USERS_QUERY, { text: 'ada' })).users).toEqual([]);
});

// The result is true only where the account is verified and the client says so.
test.each([
  ['verified', true, true],
  ['verified', false, false],
  ['unverified', true, false],
] as const)('an account that is %s and sets verified to %s reads %s', async (kind, verified, expected) => {
  const user = await server.addUser(kind);
  await user.ask(documents.SET_USER_EMAIL_VERIFIED, { verified });
  // The database holds 0 or 1 and the API returns a boolean, so both forms are compared.
  expect(findUser(db, user.id)?.emailVerified).toBe(Number(expected));
  expect((await user.ask(documents.CURRENT_USER_QUERY)).user?.emailVerified).toBe(expected);
});

test('devices, the registration and feedback are stored', async () => {
  const user = await server.addUser();
  await user.ask(documents.ADD_USER_INSTANCE, { id: 'phone', appVersion: '1' });
  // The same device with a newer version must replace the first row, not add a second.
  await user.ask(documents.ADD_USER_INSTANCE, { id: 'phone', appVersion: '2' });
  await user.ask(documents.SET_USER_REGISTERED);
  const { addFeedback } = await user.ask(documents.LEAVE_FEEDBACK, { overall: 5, suggestion: 'More kits' });
  expect(db.all('SELECT * FROM user_devices')).toMatchObject([{ deviceId: 'phone', appVersion: '2' }]);
  expect(db.get('SELECT registered FROM users')).toMatchObject({ registered: expect.any(Number) });
  // `stability` was not sent and is stored as null, so a partly filled form is accepted.
  expect(db.all('SELECT * FROM feedback')).toMatchObject([
    { id: addFeedback.id, overall: 5, stability: null, suggestion: 'More kits' },
  ]);
});

test('coins are spent only if the user has enough', async () => {
  const { id } = await server.addUser();
  addCoins(db, id, 100);
  // The user has 500 + 100 = 600 coins, and the calls run in this order. 601 is too much, -1 is
  // refused as it would add a coin, 600 takes everything, and then even 1 is too much.
  expect([601, -1, 600, 1].map((amount) => spendCoins(db, id, amount))).toEqual([false, false, true, false]);
  expect(findUser(db, id)?.coins).toBe(0);
});

test('following toggles, also for an anonymous user, and changes both counts', async () => {
  const [ada, guest] = [await server.addUser(), await server.addUser('anonymous', 'guest')];
  expect(await follow(guest, ada)).toMatchObject({
    me: guest.id,
    follower: ada.id,
    following: true,
    myUsername: 'guest',
  });
  // The same row is read from both ends: the guest sees that they follow Ada, and below, Ada sees
  // that the guest follows her.
  expect(await profileAsSeenBy(guest, ada)).toMatchObject({
    followersCount: 1,
    meFollowingUser: true,
    userFollowingMe: false,
  });
  expect(await profileAsSeenBy(ada, guest)).toMatchObject({ followingCount: 1, userFollowingMe: true });

  // The same request again undoes the follow, and the count goes back to zero.
  expect((await follow(guest, ada)).following).toBe(false);
  expect(await profileAsSeenBy(guest, ada)).toMatchObject({ followersCount: 0, meFollowingUser: false });
  await expect(follow(ada, ada)).rejects.toThrow('yourself');
  await expect(follow(ada, { id: 'nobody' })).rejects.toThrow('no such user');
});

test('followers and followed users are sorted by rank, also when the ranks change later', async () => {
  const [hub, ...others] = await addUsers(server, 'hub', 'plain', 'good', 'best');
  const [plain, good, best] = others;
  // Each user follows the hub and is followed by it, so both lists hold the same three users and
  // must have the same order.
  for (const other of others) await Promise.all([follow(hub, other), follow(other, hub)]);
  // Gives 'best' two likes, 'good' one and 'plain' none. The follows are older than these likes,
  // so the order can't come from the time of following.
  for (const author of [good, best, best]) await like(hub, await post(author, 'Look'));
  // Ranks are updated once a minute, so the clock has to move on before the likes affect the
  // order.
  clock.advance(MINUTE);

  // The index serves as the offset: with pages of one user, offset 0 must give the best, 1 the
  // good and 2 the plain one. This tests the order and the paging together.
  for (const [offset, expected] of [best, good, plain].entries()) {
    const variables = { id: hub.id, first: 1, offset };
    expect(idsOf((await hub.ask(FOLLOWERS_QUERY, variables)).user?.followers)).toEqual([expected.id]);
    expect(idsOf((await hub.ask(FOLLOWING_QUERY, variables)).user?.following)).toEqual([expected.id]);
  }
});

test('the user search lists the closest name first and allows a typing error', async () => {
  // The two gaps skip the users in the middle, who are needed as results but never act.
  const [searcher, , , zoe] = await addUsers(server, 'the_striker', 'striker_sam', 'Striker', 'zz_top');
  await zoe.ask(documents.UPDATE_USER_DETAILS, { name: 'Zoé Bellerive', platform: '' });
  const cases = {
    striker: ['Striker', 'striker_sam', 'the_striker'],
    '@ST': ['striker_sam', 'Striker'],
    'zoe bell': ['zz_top'],
    belerive: ['zz_top'],
    '" OR *': [],
    '%': [],
  };
  for (const [text, expected] of Object.entries(cases)) {
    const { users } = await searcher.ask(FUSE_SEARCH_USERS_QUERY, { text });
    // The search text is part of the compared value, so that a failure shows which case it was.
    expect([text, users.map((user) => user.username)]).toEqual([text, expected]);
  }
  // Skips the first two of the three results for 'striker'. The third is the caller, so the search
  // doesn't leave out whoever is searching.
  const { users } = await searcher.ask(FUSE_SEARCH_USERS_QUERY, { text: 'striker', first: 1, offset: 2 });
  expect(idsOf(users)).toEqual([searcher.id]);
});

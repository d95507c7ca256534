/*
 * Checks the seeded community from two sides: through the API documents the app itself sends, and
 * with SQL on the tables behind them. One server is started and seeded for all tests, and they
 * share its database, clock and signed-in regular. The tests cover what a newcomer and a regular
 * get to see, which special posts and ranks must exist, and that texts and dates hold together.
 * The last group counts database queries to keep long pages from running one per row.
 */
import { afterAll, expect, test, vi } from 'vitest';

import { UNREAD_ACTIVITY_COUNT, USER_ACTIVITY_QUERY } from '../../../app/api/documents/activity.ts';
import { UNREAD_COUNT, USER_CONVERSATIONS_QUERY } from '../../../app/api/documents/chat.ts';
import { RECOMMENDED_POSTS_V2, USER_FEED_QUERY } from '../../../app/api/documents/feed.ts';
import { ACTIVE_EVENTS_QUERY, SEARCH_USERS_QUERY } from '../../../app/api/documents/search.ts';
import { providers } from '../../../app/platform/backend/protocol.ts';
import { testAccounts } from '../../accounts/providerAccounts.ts';
import { HOUR } from '../../base/durations.ts';
import { startTestServer } from '../../testing/testServer.ts';
import { regulars } from './people.ts';

/**
 * Started once while the module loads, so the data is seeded a single time. Whatever a test
 * writes, such as the new user below, stays there for the tests after it.
 */
const server = await startTestServer({ seed: true });
afterAll(server.close);
const { db, clock } = server.services;
/**
 * The regulars are sorted by activity, so this is the busiest of them and the one most sure to
 * have chats, alerts and events.
 */
const regular = server.signInAs(regulars[0]!.id);

test('a new user sees a feed with many different posts', async () => {
  const newUser = await server.addUser('anonymous');
  const { posts } = await newUser.ask(RECOMMENDED_POSTS_V2, { first: 20, offset: 0 });
  // The set drops repeats, so a size of 20 proves both that the page is full and that no two posts
  // on it share a text.
  expect(new Set(posts.map((post) => post.text)).size).toBe(20);
  expect(new Set(posts.map((post) => post.author.id)).size).toBeGreaterThan(8);
  for (const post of posts) {
    // Age is measured on the server's own clock, the one that seeding and queries go by, and not
    // on the time of the machine.
    expect(clock.now() - Date.parse(post.created.formatted)).toBeLessThan(12 * HOUR);
    expect(post.likesCount).toBeGreaterThan(0);
  }
  // The stored address is absolute, and only its path is requested, so the picture has to come
  // from this test server.
  expect((await newUser.fetch(new URL(posts[0]!.content!.thumbUrl).pathname)).status).toBe(200);
});

test('every user that a visitor can sign in as has a conversation', async () => {
  const offered = providers.flatMap((provider) => testAccounts(server.services, provider));
  for (const { username } of offered) {
    // An offered account that is not among the regulars makes this destructuring throw, which
    // fails the test as it should.
    const { id } = regulars.find((person) => person.username === username)!;
    const { conversations } = await server.signInAs(id).ask(USER_CONVERSATIONS_QUERY);
    // The username is the failure message, since the loop would not otherwise tell which account
    // has no conversation.
    expect(conversations.length, username!).toBeGreaterThan(0);
  }
});

test('a seeded user has chats and activity waiting', async () => {
  expect((await regular.ask(USER_CONVERSATIONS_QUERY)).conversations.length).toBeGreaterThan(2);
  expect((await regular.ask(UNREAD_COUNT)).unreadCount).toBeGreaterThan(0);
  expect((await regular.ask(UNREAD_ACTIVITY_COUNT)).unreadCount).toBeGreaterThan(0);
  const { activity } = await regular.ask(USER_ACTIVITY_QUERY);
  expect(new Set(activity.map((entry) => entry.actionType)).size).toBeGreaterThan(3);
  // The array must have exactly these two entries in this order, the running event first. Fields
  // other than `active` are ignored.
  expect((await regular.ask(ACTIVE_EVENTS_QUERY)).events).toMatchObject([
    { active: true },
    { active: false },
  ]);
});

// Each row is a label and the rest of a SELECT after FROM. One matching record is enough.
test.each([
  [
    'a post with 40 comments and 31 likers',
    "posts WHERE kind = 'post' AND commentsCount = 40 AND likesCount = 31",
  ],
  ['a root with 8 replies', "posts WHERE kind = 'comment' AND commentsCount = 8"],
  ['a carousel', "posts WHERE json_array_length(content, '$.carousel') > 0"],
  ...['video', 'squad', 'player', 'repost'].map((type) => [
    type,
    `posts WHERE content ->> 'contentType' = '${type}'`,
  ]),
  ...['dayPost', 'weekPost', 'monthPost'].map((award) => [award, `posts WHERE achievement = '${award}'`]),
  ...[1, 100, 101, 112, 113].map((rank) => [
    `rank ${rank}`,
    `users WHERE inAppRank = ${rank} AND name != ''`,
  ]),
])('the world holds %s', (_what, rows) => {
  expect(db.get(`SELECT 1 FROM ${rows}`)).toBeDefined();
});

test('no text has an unfilled placeholder, and nothing is dated in the future', () => {
  // A value that was not supplied shows up as the word “undefined”, and a placeholder that was
  // never replaced keeps its brace. Comparing with an empty list makes a failure print the
  // offending texts.
  expect(db.all("SELECT text FROM posts WHERE text LIKE '%undefined%' OR text LIKE '%{%'")).toEqual([]);
  const future =
    'SELECT 1 FROM posts WHERE created > :now UNION ALL SELECT 1 FROM likes WHERE created > :now';
  // Comments are rows of `posts` as well, so their dates are covered too.
  expect(db.all(future, { now: clock.now() })).toEqual([]);
});

test.each([
  ['feed', USER_FEED_QUERY],
  ['standings', SEARCH_USERS_QUERY],
  ['chats', USER_CONVERSATIONS_QUERY],
])('a page of the %s needs no query for each row', async (_name, document) => {
  const queries = vi.spyOn(db, 'all');
  await regular.send(document as typeof USER_FEED_QUERY, { first: 200 });
  // Grouped by SQL text, a query repeated for each row stands out: 200 rows would give one
  // statement about 200 calls.
  const runs = Map.groupBy(queries.mock.calls, ([sql]) => sql);
  // Restored before the assertion, so that a failure does not leave the spy on the database the
  // next case uses.
  queries.mockRestore();
  // Several fields use the same statement: users are the authors of posts, squads and their comments.
  expect(Math.max(...[...runs.values()].map((calls) => calls.length))).toBeLessThanOrEqual(4);
});

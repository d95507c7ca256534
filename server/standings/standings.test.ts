/*
 * Tests the periods, standings, events, ranks and awards, for the larger part through the queries
 * of the app. The tests share one server and its clock, which is set to the same Tuesday noon
 * before each test. They like posts, move the clock with `skip` across the end of a day or week,
 * and compare what users then see.
 */
import { beforeEach, expect, test } from 'vitest';

import { FEED_BY_TAG_QUERY } from '../../app/api/documents/feed.ts';
import {
  ACTIVE_EVENTS_QUERY,
  SEARCH_TAGS_QUERY,
  SEARCH_USERS_QUERY,
  USERS_FOR_EVENT_QUERY,
} from '../../app/api/documents/search.ts';
import { CHANGE_CLUB, CHANGE_NATION, USER_ACHIEVEMENT_QUERY } from '../../app/api/documents/users.ts';
import type { SEARCH_USERS_QUERY_Variables } from '../../app/api/generated/search.ts';
import { DAY } from '../base/durations.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';
import { addUsers, idsOf, like, post, postAsSeenBy, profileAsSeenBy } from '../testing/socialActs.ts';
import type { TestUser } from '../testing/TestUser.ts';
import { createUser } from '../users/users.ts';
import { LIKES_FOR_AN_AWARD } from './awards.ts';
import { openContest } from './contests.ts';
import { periods } from './periods.ts';
import { rankUsers } from './updateStandings.ts';

const server = await serverForEachTest();
const { db, clock } = server.services;

// A Tuesday.
beforeEach(() => clock.set(Date.parse('2030-07-09T12:00Z')));

/**
 * Moves the clock by whole days, back if the number is negative. The tokens are renewed after
 * that, so that they date from the new time.
 */
async function skip(days: number, users: TestUser[]) {
  clock.advance(days * DAY);
  await Promise.all(users.map((user) => user.renewToken()));
}

// The cases lie close to the boundaries. 14 July 2030 is a Sunday, so six days are subtracted and
// its week starts on the 8th; a minute later the next week begins. A time in May belongs to the
// summer of the year before.
test.each([
  ['daily', '2030-12-31T23:59Z', '2030-12-31', '2031-01-01'],
  ['weekly', '2030-07-14T23:59Z', '2030-07-08', '2030-07-15'],
  ['weekly', '2030-07-15T00:00Z', '2030-07-15', '2030-07-22'],
  ['monthly', '2030-12-15T12:00Z', '2030-12-01', '2031-01-01'],
  ['summer', '2030-05-31T23:59Z', '2029-06-01', '2029-09-01'],
  ['summer', '2030-06-01T00:00Z', '2030-06-01', '2030-09-01'],
] as const)('the %s period at %s runs from %s to %s', (period, time, starts, ends) => {
  expect(periods[period](Date.parse(time))).toEqual({ starts: Date.parse(starts), ends: Date.parse(ends) });
});

test('the standings list the most liked users of their period, also by nation and club', async () => {
  const users = await addUsers(server, 'fan', 'early', 'late');
  const [fan, early, late] = users;
  const earlyPosts = [await post(early, ''), await post(early, ''), await post(early, '')];
  for (const postId of earlyPosts) await like(fan, postId);
  await skip(1, users);
  for (const author of [late, early]) await like(fan, await post(author, ''));
  // A second like from the same user takes the first one back.
  await like(fan, earlyPosts[0]!);
  await like(fan, await post(late, ''));
  await late.ask(CHANGE_NATION, { nation: '18' });
  await early.ask(CHANGE_CLUB, { club: '1' });

  // Early had 3 likes on the first day, lost one of them and got one today, which makes 3 for the
  // week and 1 for today. Late got 2, both today. So late leads the daily list and early the
  // longer ones.
  const allTime = { filter: { nodeRank_gt: 0 }, orderBy: 'nodeRank_desc' } as const;
  const daily = { filter: { dailyNodeRank_gt: 0 }, orderBy: 'dailyNodeRank_desc' } as const;
  const cases: [SEARCH_USERS_QUERY_Variables, string[]][] = [
    [allTime, ['early', 'late']],
    [daily, ['late', 'early']],
    [{ ...daily, first: 1, offset: 1 }, ['early']],
    [{ filter: { weeklyNodeRank_gt: 2 }, orderBy: 'weeklyNodeRank_desc' }, ['early']],
    [{ filter: { summerNodeRank_gt: 0 }, orderBy: 'summerNodeRank_desc' }, ['early', 'late']],
    [{ ...allTime, nation: '18' }, ['late']],
    [{ ...daily, club: '1' }, ['early']],
    [{ ...daily, nation: '18', club: '1' }, []],
  ];
  for (const [variables, expected] of cases) {
    const standings = (await fan.ask(SEARCH_USERS_QUERY, variables)).users;
    expect(standings.map((user) => user.username)).toEqual(expected);
  }
  // The removed like was from yesterday, so today's score stays the same.
  expect(await profileAsSeenBy(fan, early)).toMatchObject({ dailyNodeRank: 1, weeklyNodeRank: 3 });
});

test('after a moment with a wrong clock no standings are lost, and no award is given twice', async () => {
  const users = await addUsers(server, 'fan', 'ada');
  const [fan, ada] = users;
  const postId = await post(ada, '');
  // As many likes as an award needs, from different users, so the post wins on the first day. The
  // like on the next day brings the week to one more.
  for (let count = 0; count < LIKES_FOR_AN_AWARD; count++) await like(await server.addUser(), postId);
  await skip(1, users);
  await like(fan, await post(ada, ''));
  const seen = async () => [
    await profileAsSeenBy(fan, ada),
    (await fan.ask(USER_ACHIEVEMENT_QUERY, { id: ada.id })).achievements,
  ];
  const before = await seen();
  expect(before).toMatchObject([
    { dailyNodeRank: 1, weeklyNodeRank: LIKES_FOR_AN_AWARD + 1 },
    [{ type: 'dayPost' }],
  ]);
  // Ten days back from 10 July is 30 June, in another day, week and month; ten days forward is the
  // right time again. The queries in between make the server work under the wrong clock as well.
  for (const days of [-10, 10]) {
    await skip(days, users);
    await seen();
  }
  // Lost likes would change the profile, and an award given twice would make the list longer.
  expect(await seen()).toEqual(before);
});

test('an event counts the likes during its time, and its field stays when it is over', async () => {
  const users = await addUsers(server, 'fan', 'ada');
  const [fan, ada] = users;
  await like(fan, await post(ada, 'Before'));
  // `openContest` also counts likes that exist already, from the start on. Starting a millisecond
  // later leaves out the like above.
  openContest(db, { id: 'cup_30', text: 'The Cup', starts: clock.now() + 1, ends: clock.now() + 2 * DAY });
  await skip(1, users);
  await like(fan, await post(ada, 'During'));
  expect((await fan.ask(ACTIVE_EVENTS_QUERY)).events).toEqual([
    { id: 'cup_30', text: 'The Cup', active: true },
  ]);

  // Now it is three days after the opening and one day after the end. The score has to stay at 1
  // despite the new like.
  await skip(2, users);
  await like(fan, await post(ada, 'After'));
  expect((await fan.ask(ACTIVE_EVENTS_QUERY)).events).toMatchObject([{ active: false }]);
  expect((await fan.ask(USERS_FOR_EVENT_QUERY('cup_30'), { eventId: 'cup_30' })).users).toMatchObject([
    { username: 'ada', eventRank: 1 },
  ]);
});

// The 24 users at the places 101 to 124 share the 12 tiers from 101 to 112, two to a tier: 101 and
// 102 get tier 101, 103 gets 102, and 124 gets 112.
test('the best 100 users have their place, the others a tier, and users without likes have 113', () => {
  for (let place = 1; place <= 125; place++)
    createUser(server.services, { id: `${place}`, username: `u${place}` });
  // The first user gets 124 likes and the last one 0. The same old rank for everybody shows up in
  // the result if a rank isn't updated.
  db.run('UPDATE users SET likesCount = 125 - number, inAppRank = 50');
  rankUsers(db);
  const ranks = db.all<{ inAppRank: number }>('SELECT inAppRank FROM users ORDER BY number');
  const places = [1, 100, 101, 102, 103, 124, 125];
  expect(places.map((place) => ranks[place - 1]!.inAppRank)).toEqual([1, 100, 101, 101, 102, 112, 113]);
});

// The star's post reaches the minimum for an award, while the second user gets a single like. That
// is enough for a place among the week's users, as the minimum applies to posts.
test('when a period ends, its best users and post get an award for the next period', async () => {
  const users = await addUsers(server, 'star', 'second');
  const [star, second] = users;
  const postId = await post(star, 'Best');
  await like(star, await post(second, 'Good'));
  for (let count = 0; count < LIKES_FOR_AN_AWARD; count++) await like(await server.addUser(), postId);
  const badges = async (user: TestUser) =>
    (await profileAsSeenBy(star, user))?.activeBadges.map(({ type, rank }) => `${type} ${rank ?? ''}`.trim());

  await skip(1, users);
  expect(await badges(star)).toEqual(['dayPost']);
  expect(await postAsSeenBy(second, postId)).toMatchObject({ achievement: 'dayPost' });
  // The post of the day also gets a tag. The test takes the first tag found and expects that its
  // feed holds just this post.
  const [topTag] = (await second.ask(SEARCH_TAGS_QUERY, { text: '' })).tags;
  expect(idsOf((await second.ask(FEED_BY_TAG_QUERY, { tag: topTag!.text })).posts)).toEqual([postId]);

  // From Wednesday to the next Tuesday: the week is over, and so is the day on which the first
  // badge was worn.
  await skip(6, users);
  // Both badges end at the same moment, so their order isn't fixed and the test sorts them.
  expect((await badges(star))?.sort()).toEqual(['weekPost', 'weekUser 1']);
  expect(await badges(second)).toEqual(['weekUser 2']);
  expect(await postAsSeenBy(second, postId)).toMatchObject({ achievement: 'weekPost' });

  // Another week later the badges have expired, but the achievements remain. The offset of 1 skips
  // `weekUser`, which was added after `weekPost` and therefore comes first.
  await skip(7, users);
  expect(await badges(star)).toEqual([]);
  const { achievements } = await second.ask(USER_ACHIEVEMENT_QUERY, { id: star.id, first: 5, offset: 1 });
  expect(achievements.map(({ type }) => type)).toEqual(['weekPost', 'dayPost']);
});

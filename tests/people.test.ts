import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { LIKE } from '../app/api/documents/posts.ts';
import { USER_FEED_QUERY } from '../app/api/documents/feed.ts';
import { FOLLOW, FOLLOWERS_QUERY, FOLLOWING_QUERY } from '../app/api/documents/relations.ts';
import { ACTIVE_EVENTS_QUERY, USERS_FOR_EVENT_QUERY } from '../app/api/documents/search.ts';
import type { TestUser } from '../server/testing/TestUser.ts';
import { regulars } from '../server/seed/community/people.ts';
import { appForTests } from './stage/appForTests.ts';
import { enter, goBack, screen } from './stage/appSteps.ts';
import type { VisitOptions } from './stage/browser.ts';
import { wheelTo } from './stage/scrollSteps.ts';

const stage = await appForTests({ seed: true });

const enterAs = ({ id }: { id: string }, options?: VisitOptions) => enter(stage, { as: id, ...options });

const now = () => new Date().toISOString();
const follow = (user: TestUser, { id }: { id: string }) => user.ask(FOLLOW, { userId: id, created: now() });
const followedBy = async (user: TestUser) =>
  (await user.ask(FOLLOWING_QUERY, { id: user.id })).user!.following.map(({ username }) => username);

const row = (page: Page, { username }: { username: string }) =>
  page.getByRole('group', { name: username, exact: true }).filter({ visible: true });
const button = (place: Page | Locator, name: string) => place.getByRole('button', { name, exact: true });
const followRequest = { path: '/graphql', body: 'mutation FOLLOW' };

test('a new follower appears without a reload; a double tap follows them back once, and the follow can be undone at once', async () => {
  const [me, fan] = [await stage.server.addUser(), await stage.server.addUser()];
  const { page, open } = await enterAs(me);
  await open('followersList', { id: me.id });
  await page.getByText('Nobody follows you yet').waitFor();

  await follow(fan, me);
  const held = stage.server.faults.hold({ ...followRequest, worked: true, lost: true });
  await button(row(page, fan), 'Follow').dblclick();
  await button(row(page, fan), 'Following').waitFor();
  await expect.poll(() => followedBy(me)).toEqual([fan.username]);

  await open('followingList', { id: me.id });
  await button(screen(page, 'followingList'), 'Following').click();
  held.release();
  await expect.poll(() => followedBy(me)).toEqual([]);
  await goBack(page);
  await button(screen(page, 'followersList'), 'Follow').waitFor();

  await row(page, fan).getByText(fan.username).click();
  await screen(page, 'userByIdProfile').waitFor();
});

test('a follow that fails shows a message, is undone, and can be retried', async () => {
  const [me, fan] = [await stage.server.addUser(), await stage.server.addUser()];
  await follow(fan, me);
  const { page, open } = await enterAs(me);
  await open('followersList', { id: me.id });

  const held = stage.server.faults.hold({ ...followRequest, status: 500 });
  await button(row(page, fan), 'Follow').click();
  await button(row(page, fan), 'Following').waitFor();
  held.release();
  await page.getByText('Please try again later').waitFor();

  await button(row(page, fan), 'Follow').click();
  await expect.poll(() => followedBy(me)).toEqual([fan.username]);
});

test('followers recover from a failed load, load further pages, and come from the cache the next time', async () => {
  const me = await stage.server.addUser();
  const { id } = regulars[0]!;
  const { followers } = (await me.ask(FOLLOWERS_QUERY, { id, first: 26 })).user!;
  const request = { path: '/graphql', body: 'query Followers' };
  const { page, open } = await enterAs(me);

  stage.server.faults.add({ ...request, status: 500 });
  await open('followersList', { id });
  await row(page, followers[0]!).waitFor();
  await wheelTo(page, row(page, followers[25]!));

  await goBack(page);
  await screen(page, 'followersList').waitFor({ state: 'detached' });
  const held = stage.server.faults.hold(request);
  await open('followersList', { id });
  await row(page, followers[0]!).waitFor();
  held.release();
});

test('the users who like a post can be followed, except oneself', async () => {
  const me = await stage.server.addUser();
  await follow(me, regulars[0]!);
  const { posts } = await me.ask(USER_FEED_QUERY, { first: 20, offset: 0 });
  const post = posts.toSorted((a, b) => a.likesCount - b.likesCount)[0]!;
  const other = await stage.server.addUser();
  for (const liker of [me, other]) await liker.ask(LIKE, { postId: post.id, created: now() });

  const { page, open } = await enterAs(me, { viewport: { width: 360, height: 1800 } });
  await open('likedList', { id: post.id });
  await button(row(page, other), 'Follow').click();
  await expect.poll(() => followedBy(me)).toContain(other.username);
  expect(await row(page, me).getByRole('button').allInnerTexts()).toEqual([me.username]);
});

test('a report keeps its text through a failure, and is mailed once', async () => {
  const me = await stage.server.addUser();
  const { page, open } = await enterAs(me);
  const reports = () =>
    stage.server.services.emails.latest().filter(({ text }) => text.includes('Cards flicker'));
  await open('report');
  expect(await button(page, 'Done').isDisabled()).toBe(true);
  await page.getByPlaceholder('Description').fill('Cards flicker');

  stage.server.faults.add({ path: '/mail', status: 500 });
  await button(page, 'Done').click();
  await page.getByText('Operation Error').click();
  await button(page, 'Done').dblclick();
  await page.getByText('Submitted').waitFor();
  await screen(page, 'report').waitFor({ state: 'detached' });
  expect(reports()).toMatchObject([{ text: expect.stringContaining(me.username) }]);
});

test('a user who follows nobody is sent to the standings, also before the search was ever opened', async () => {
  const me = await stage.server.addUser();
  const { events } = await me.ask(ACTIVE_EVENTS_QUERY);
  const event = events.find(({ active }) => active)!;
  const [best] = (await me.ask(USERS_FOR_EVENT_QUERY(event.id), { eventId: event.id, first: 1 })).users;
  const { page, open } = await enterAs(me);
  await open('followingList', { id: me.id });
  await button(page, 'Find').click();

  async function choose(shown: string, wanted: string) {
    await button(page, shown).click();
    await page.getByRole('radio', { name: wanted }).click();
    await button(page, 'Confirm').click();
    await button(page, wanted).waitFor();
  }
  await choose('Weekly Rank', 'Daily Rank');
  await choose('Daily Rank', 'Event Rank');
  await button(page, event.text).waitFor();
  await row(page, best!).getByText(String(best!.eventRank), { exact: true }).waitFor();

  await choose('Event Rank', 'Daily Rank');
  await button(page, event.text).waitFor({ state: 'detached' });
  expect(await page.evaluate(() => JSON.parse(localStorage['sync:usersStandingEvent'] ?? 'null'))).toBeNull();
});

import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { UNREAD_ACTIVITY_COUNT } from '../app/api/documents/activity.ts';
import { CREATE_CONVERSATION } from '../app/api/documents/chat.ts';
import { SQUAD_COMMENT } from '../app/api/documents/comments.ts';
import { FOLLOW, FOLLOWING_QUERY } from '../app/api/documents/relations.ts';
import type { ScreenName } from '../app/core/navigation/navigate.ts';
import type { PushContent } from '../server/push/Push.ts';
import type { TestUser } from '../server/testing/TestUser.ts';
import { button, leaveAndReturn, sees, signIn, signOut } from './stage/accountSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { enter, goBack, screen } from './stage/appSteps.ts';

const stage = await appForTests({ seed: true });

const rows = <Row>(sql: string) => stage.server.services.db.all<Row>(`${sql} LIMIT 2`) as [Row, Row];
const follow = (user: TestUser, { id }: { id: string }) =>
  user.ask(FOLLOW, { userId: id, created: new Date().toISOString() });
const followedBy = async (user: TestUser) =>
  (await user.ask(FOLLOWING_QUERY, { id: user.id })).user!.following.map(({ username }) => username);

const entry = (page: Page, text: string) =>
  screen(page, 'activity').getByRole('group').filter({ hasText: text });
const followButton = (page: Page, { username }: TestUser) =>
  entry(page, `@${username} `).getByRole('button', { name: 'Follow', exact: true });

test('new followers are counted on the bell, and following back never unfollows', async () => {
  const { addUser, faults } = stage.server;
  const [me, fan, met, metElsewhere] = [await addUser(), await addUser(), await addUser(), await addUser()];
  const { page, open } = await enter(stage, { as: me.id });
  await button(page, 'News').waitFor();
  for (const user of [fan, met, metElsewhere]) await follow(user, me);
  await leaveAndReturn(page);
  await button(page, 'News, 3').click();
  await followButton(page, metElsewhere).waitFor();
  await follow(me, metElsewhere);
  await followButton(page, metElsewhere).click();
  await followButton(page, metElsewhere).waitFor({ state: 'detached' });

  const held = faults.hold({ path: '/graphql', body: 'mutation FOLLOW', status: 500 });
  await followButton(page, fan).click();
  await followButton(page, fan).waitFor({ state: 'detached' });
  held.release();
  await sees(page, 'Please try again later');
  await followButton(page, fan).dblclick({ delay: 40 });
  await expect.poll(() => followedBy(me)).toContain(fan.username);

  await open('followersList', { id: me.id });
  await page.getByRole('group', { name: met.username }).getByRole('button', { name: 'Follow' }).click();
  await expect.poll(() => followedBy(me)).toHaveLength(3);
  await goBack(page);
  await entry(page, `@${met.username} started following you`).waitFor();
  await expect.poll(() => button(page, 'Follow').count()).toBe(0);

  await goBack(page);
  await button(page, 'News').waitFor();
  expect(await followedBy(me)).toHaveLength(3);
});

test('news that failed to load stays unread until it is shown', async () => {
  const [me, fan] = [await stage.server.addUser(), await stage.server.addUser()];
  await follow(fan, me);
  const { page } = await enter(stage, { as: me.id });
  stage.server.faults.add({ path: '/graphql', body: 'USER_ACTIVITY_QUERY', status: 500, times: 99 });
  await button(page, 'News, 1').click();
  await button(page, 'Try again').waitFor();
  // After this time, loaded news would count as read.
  await page.waitForTimeout(3000);
  expect(await me.ask(UNREAD_ACTIVITY_COUNT)).toEqual({ unreadCount: 1 });
  stage.server.faults.clear();
  await entry(page, `@${fan.username} started following you`).waitFor();
  await expect.poll(() => me.ask(UNREAD_ACTIVITY_COUNT)).toEqual({ unreadCount: 0 });
});

test("news of a squad's comment opens its tag and its thread, and the next user doesn't see it", async () => {
  const [squad] = rows<{ id: string; authorId: string }>('SELECT id, authorId FROM squads WHERE NOT fantasy');
  const owner = stage.server.signInAs(squad.authorId);
  const [critic, next] = [await stage.server.addUser(), await stage.server.addUser()];
  await critic.ask(SQUAD_COMMENT, { squadId: squad.id, text: 'What a #wall' });
  const { page } = await enter(stage, { as: owner.id });

  await button(page, /^News, \d+/).click();
  const comment = entry(page, `@${critic.username} commented your squad: "What a #wall"`);
  await comment.getByText('#wall', { exact: true }).click();
  await page.getByRole('heading', { name: '#wall', exact: true }).waitFor();
  await goBack(page);
  await comment.getByText(/^\d+[sm]$/).click();
  await screen(page, 'squadComments').getByText('What a').waitFor();
  await goBack(page);
  await screen(page, 'squad').waitFor();
  await goBack(page);
  await comment.waitFor();
  await expect.poll(() => owner.ask(UNREAD_ACTIVITY_COUNT)).toEqual({ unreadCount: 0 });

  await signOut(page);
  await signIn(page, next.username);
  const held = stage.server.faults.hold({ path: '/graphql', body: 'USER_ACTIVITY_QUERY' });
  await button(page, 'News').click();
  await held.arrived;
  expect(await page.getByText(critic.username).count()).toBe(0);
  held.release();
  await sees(page, 'No news yet');
});

function subjects() {
  type Subject = { id: string; text: string };
  return {
    posts: rows<Subject>("SELECT id, text FROM posts WHERE kind = 'post' AND text <> '' GROUP BY text"),
    // The squad's header shows ten characters.
    squads: rows<Subject>('SELECT id, substr(name, 1, 10) AS text FROM squads WHERE NOT fantasy GROUP BY 2'),
    players: rows<Subject>("SELECT id, fullname AS text FROM players WHERE season = '25' GROUP BY fullname"),
  };
}

/**
 * Clicks every notification. The app sets the title of chat messages itself, so these aren't called "Open".
 */
function clickAllNotifications() {
  window.Notification = class extends Notification {
    constructor() {
      super('Open');
    }
  };
}

test('every kind of push opens its subject, also while the same screen shows another one', async () => {
  const { addUser } = stage.server;
  const [me, anna, ben] = [await addUser(), await addUser(), await addUser()];
  const { posts, squads, players } = subjects();
  async function messageFrom(user: TestUser, text: string) {
    const { id } = (await user.ask(CREATE_CONVERSATION, { users: [me.id], text })).createConversation;
    return { type: 'message' as const, conversationId: id, author: user.username };
  }
  const pushes: [data: PushContent['data'], route: ScreenName, shown?: string][] = [
    [{ type: 'follow', executorUsername: anna.username }, 'userByNameProfile', anna.username],
    [{ type: 'copySquad', executorUsername: ben.username }, 'userByNameProfile', ben.username],
    [{ type: 'like', postId: posts[0].id }, 'comments', posts[0].text],
    [{ type: 'shareSquad', postId: posts[1].id }, 'comments', posts[1].text],
    [{ type: 'playerComment', playerId: players[0].id, season: '25' }, 'playerDetails', players[0].text],
    [{ type: 'player', playerId: players[1].id, season: '25' }, 'playerDetails', players[1].text],
    [{ type: 'squad', squadId: squads[0].id }, 'squad', squads[0].text],
    [{ type: 'squad', squadId: squads[1].id }, 'squad', squads[1].text],
    [{ type: 'search' }, 'searchRoot'],
    [{ type: 'squadsList' }, 'squadsRoot'],
    [{ type: 'profile' }, 'currentUserProfile'],
    [{ type: 'editor' }, 'newPost'],
  ];
  const chats = [
    [await messageFrom(anna, 'Rematch tonight?'), 'Rematch tonight?'],
    [await messageFrom(ben, 'Nice keeper'), 'Nice keeper'],
  ] as const;

  const { page, notify } = await enter(stage, {
    as: me.id,
    prepare: (page) => page.addInitScript(clickAllNotifications),
  });
  const unknownScreen = page.waitForEvent('console', (log) => log.text().startsWith('Unknown screen'));
  notify({ type: 'custom', screen: 'nowhere' });
  await unknownScreen;

  for (const [data, text] of chats) {
    notify(data);
    await screen(page, 'messages').getByText(text).waitFor();
  }
  for (const [data, route, shown] of pushes) {
    notify(data);
    await screen(page, route).waitFor();
    if (shown) await sees(page, shown);
  }
});

test('short links open a post, a squad and a player for a new user', async () => {
  const sharer = await stage.server.addUser();
  const { posts, squads, players } = subjects();
  const links = [
    [`postId=${posts[0].id}`, 'comments', posts[0].text],
    [`squadId=${squads[0].id}`, 'squad', squads[0].text],
    [`playerId=${players[0].id}&season=25`, 'playerDetails', players[0].text],
  ] as const;
  const { page } = await enter(stage);

  for (const [query, route, shown] of links) {
    const preview = { title: 'Look', description: '', imageUrl: '', campaign: 'SharePost' };
    const { url } = await sharer.call('/links/create', { ...preview, link: `${stage.server.url}?${query}` });
    await page.goto(url);
    await screen(page, route).waitFor();
    await sees(page, shown);
  }
});

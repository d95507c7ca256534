/*
 * Checks profiles in a browser, both the user's own and those of others, together with the screens
 * that open from them. The API and the database prepare the data and confirm what was stored,
 * while polling gives the page time to catch up. Where a change should show before the server
 * answers, `failing` holds the request: the test looks at the page first, then releases the error
 * and looks for the undo or the message. Profiles that lie beneath another screen stay in the
 * page, so `scroller` and the locators built on it pick the visible one.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { BLOCKED_USERS } from '../app/api/documents/relations.ts';
import { CURRENT_USER_QUERY } from '../app/api/documents/users.ts';
import { follow, post, profileAsSeenBy } from '../server/testing/socialActs.ts';
import { button, chooseSetting, field, leaveAndReturn, sees } from './stage/accountSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { enter, goBack, screen, tab } from './stage/appSteps.ts';
import { drag } from './stage/dragSteps.ts';
import { routeSamples } from './stage/routeSamples.ts';
import { wheel, wheelTo } from './stage/scrollSteps.ts';

const stage = await appForTests({ seed: true });

const byId = ({ id }: { id: string }) => ({ id, username: '', queryType: 1 }) as const;
/**
 * Matching requests wait until `release` and are then answered with status 500.
 */
const failing = (body: string) => stage.server.faults.hold({ path: '/graphql', body, status: 500 });
const scroller = (page: Page) => page.getByTestId('profile-scroll').filter({ visible: true });
/**
 * Browsers can report fractions of a pixel; rounding lets two positions be compared with `toBe`.
 */
const scrolled = (page: Page) => scroller(page).evaluate((view) => Math.round(view.scrollTop));
const profileTab = (page: Page, name: string) => scroller(page).getByRole('tab', { name, exact: true });
const topOf = async (target: Locator) => Math.round((await target.boundingBox())!.y);

test('a profile keeps its scroll position, also after the user has opened the same profile again', async () => {
  // The author with the most posts is taken, because the profile has to be long enough to scroll
  // beyond 2500 pixels.
  const [author] = stage.server.services.db.all<{ id: string }>(
    "SELECT authorId id FROM posts WHERE kind = 'post' GROUP BY authorId ORDER BY count(*) DESC",
  );
  const { page, open } = await enter(stage);
  await open('userByIdProfile', byId(author!));
  const { username } = await stage.server
    .signInAs(author!.id)
    .ask(CURRENT_USER_QUERY)
    .then(({ user }) => user!);
  const elements = () => scroller(page).evaluate((view) => view.querySelectorAll('*').length);
  // Each poll scrolls by another 900 and then reads the position, so about three rounds are
  // needed: 900, 1800, 2700.
  await expect.poll(async () => (await wheel(page, 900), scrolled(page))).toBeGreaterThan(2500);
  const left = { place: await scrolled(page), elements: await elements() };

  // Presses whichever post is at this point after the scrolling, and so opens the feed.
  await page.mouse.click(180, 300);
  await screen(page, 'userPosts').getByText(username!, { exact: true }).first().click();
  // The same profile opened again is a separate screen, which starts at the top and must not
  // disturb the position of the first.
  await expect.poll(() => scrolled(page)).toBe(0);
  await profileTab(page, 'Posts').waitFor();
  await page.getByText('Followers').filter({ visible: true }).waitFor();
  await goBack(page);
  await screen(page, 'userPosts').waitFor();
  // The first step back left the second profile; this one leaves the feed and uncovers the first
  // profile.
  await goBack(page);
  await expect.poll(() => scrolled(page)).toBe(left.place);
  // Allows a fifth more than before: with 1000 elements on leaving, fewer than 1200 may be there
  // on return.
  expect(await elements()).toBeLessThan(1.2 * left.elements);
});

test('a post that the user has just liked appears among their likes', async () => {
  const { page } = await enter(stage, { as: (await stage.server.addUser('verified', 'liker')).id });
  await tab(page, 'Profile').click();
  await profileTab(page, 'Likes').click();
  // Opening the tab while it is empty makes the app load the list before the like, so the new post
  // has to be added to a list that was already shown.
  await scroller(page).getByText('No posts yet', { exact: true }).filter({ visible: true }).waitFor();
  await tab(page, 'Posts').click();
  await page.getByTestId('post').filter({ visible: true }).first().getByRole('checkbox').click();
  await tab(page, 'Profile').click();
  await button(page, 'Post').waitFor();
});

test('a tapped picture opens its own post, also if a newer post was added meanwhile', async () => {
  const author = await stage.server.addUser();
  // The posts are sent one after another, which fixes their order; the newest comes first on the
  // profile.
  for (const text of ['First', 'Second', 'Third']) await post(author, text);
  const { page, open } = await enter(stage);
  await open('userByIdProfile', byId(author));
  const pictures = scroller(page).getByRole('button', { name: 'Post', exact: true });
  await expect.poll(() => pictures.count()).toBe(3);
  await post(author, 'Fourth');
  // The page still lists Third, Second, First, so position 1 is Second. On the server, position 1
  // is now Third, which is what a feed opened by position would show.
  await pictures.nth(1).click();
  const feed = screen(page, 'userPosts');
  await feed.getByText('Second').waitFor();
  expect(await feed.getByText('Third').count()).toBe(0);
});

test('a profile whose automatic refresh fails shows no error, and is up to date soon after', async () => {
  const me = await stage.server.addUser();
  const { page } = await enter(stage, { as: me.id });
  await tab(page, 'Profile').click();
  await button(page, '0 Followers').waitFor();
  // The brace belongs to the text, so queries whose names merely begin with CURRENT_USER aren't
  // held.
  const failure = failing('query CURRENT_USER {');
  await leaveAndReturn(page);
  // The follower is added after the refresh has reached the server. As that request ends in an
  // error, the new count can only come from a later one.
  await failure.arrived;
  await follow(await stage.server.addUser(), me);
  failure.release();
  await button(page, '1 Follower').waitFor();
  expect(await page.getByRole('alert').count()).toBe(0);
});

test('header and tabs scroll together, and the lists load pages, recycle rows and keep their scroll positions', async () => {
  const star = await stage.server.addUser();
  for (let place = 1; place <= 45; place++) {
    // The numbers fall from one award to the next, which puts Award 1 at the top of the list and
    // Award 45 at its end.
    stage.server.services.db.run(
      `INSERT INTO achievements VALUES ('won${place}', '${star.id}', 'dayPost', 'Award ${place}', NULL, NULL, '', ${1e12 - place}, 0)`,
    );
  }
  const requests: string[] = [];
  const { page, open } = await enter(stage);
  page.on('request', (request) => requests.push(request.postData() ?? ''));
  const countQueries = () => requests.filter((body) => body.includes('USER_ACHIEVEMENT_QUERY')).length;
  const award = (place: number) => page.getByText(`Award ${place}`, { exact: true });

  await open('userByIdProfile', byId(star));
  await sees(page, 'No posts yet');
  // The achievements aren't asked for until their tab is opened.
  expect(countQueries()).toBe(0);
  await profileTab(page, 'Hall Of Fame').click();
  await award(1).waitFor();

  // One drag that begins on a row first scrolls the header away, then the list.
  const topOfBar = async () =>
    (await topOf(profileTab(page, 'Hall Of Fame'))) - (await topOf(scroller(page)));
  // The distance from the top of the scroller to the tabs is the height of the header, and so the
  // position at which the header has just scrolled away.
  const barTop = await topOfBar();
  await drag(page, { x: 180, y: 560 }, { x: 180, y: 70 }, { by: 'touch' });
  // More than 50 pixels beyond that point means that the drag also moved the list. The tabs
  // meanwhile stick to the top, at 0.
  await expect.poll(() => scrolled(page)).toBeGreaterThan(barTop + 50);
  await expect.poll(topOfBar).toBe(0);

  await wheelTo(page, award(45));
  let atEnd = await scrolled(page);
  // Scrolls once more and returns the distance gained, so 0 means that the end is reached and no
  // further page was added. It also leaves the final position in `atEnd`, which is needed after
  // the change of tabs.
  async function scrollOn() {
    const before = atEnd;
    await wheel(page, 1500);
    return (atEnd = await scrolled(page)) - before;
  }
  await expect.poll(scrollOn).toBe(0);
  expect(await topOf(award(45))).toBeLessThan(560);
  // Of the 45 rows, fewer than 25 may exist at once, although the list has been scrolled through
  // to its end.
  expect(await page.getByText(/^Award \d+$/).count()).toBeLessThan(25);

  await drag(page, { x: 80, y: 400 }, { x: 300, y: 400 }, { by: 'touch' });
  await sees(page, 'No squads yet');
  // The header stays scrolled away when the tab changes, so the new list begins at `barTop` and
  // not at 0.
  await expect.poll(() => scrolled(page)).toBe(barTop);
  const before = countQueries();
  await profileTab(page, 'Hall Of Fame').click();
  await expect.poll(() => scrolled(page)).toBe(atEnd);
  // Going back shows the rows that were already loaded, without a new query.
  expect(countQueries()).toBe(before);

  await expect.poll(() => wheel(page, -9000).then(() => scrolled(page))).toBe(0);
  await follow(await stage.server.addUser(), star);
  // Pulling down at the very top refreshes the profile. Both the follower count in the header and
  // the open list have to be loaded again.
  await drag(page, { x: 120, y: 150 }, { x: 120, y: 350 }, { by: 'touch' });
  await button(page, '1 Follower').waitFor();
  await expect.poll(countQueries).toBeGreaterThan(before);
});

test('another user can be followed, messaged and blocked on their profile, and the links in the bio work', async () => {
  const [me, ben] = [await stage.server.addUser(), await stage.server.addUser()];
  stage.server.services.db.run(
    `UPDATE users SET bio = 'Ask @nobody_at_all or @${me.username}' WHERE id = '${ben.id}'`,
  );
  const { page, open } = await enter(stage, { as: me.id });

  // The first load fails, and nothing below repeats it by hand, so the FOLLOW button appears only
  // if the app tries again.
  const firstLoad = failing('UserByID');
  await open('userByIdProfile', byId(ben));
  firstLoad.release();

  // The follower is counted while the request still waits; the message comes once the refusal is
  // released.
  const refusal = failing('mutation FOLLOW');
  await button(page, 'FOLLOW').click();
  await button(page, '1 Follower').waitFor();
  refusal.release();
  await sees(page, 'Please try again later');
  // Two clicks have to end in following, and not in following and unfollowing again.
  await button(page, 'FOLLOW').dblclick({ delay: 40 });
  await expect.poll(() => profileAsSeenBy(me, ben)).toMatchObject({ meFollowingUser: true });
  await button(page, 'FOLLOWING').waitFor();

  for (const [name, route] of [
    ['1 Follower', 'followersList'],
    ['MESSAGE', 'messages'],
  ] as const) {
    await button(page, name).click();
    await screen(page, route).waitFor();
    await goBack(page);
  }

  await page.getByRole('link', { name: '@nobody_at_all' }).click();
  await sees(page, 'User not found');
  // A profile that wasn't found offers no menu, since there is nobody to block.
  expect(await button(page, 'User options').count()).toBe(0);
  await goBack(page);
  await page.getByRole('link', { name: `@${me.username}` }).click();
  // The second click must not press the control that is now under the pointer, here the user name.
  await button(page, 'Edit Profile').dblclick();
  await button(page, `Username ${me.username}`).click();
  await screen(page, 'editUsername').getByRole('textbox').fill('under_a_new_name');
  await button(page, 'Done').click();
  await page.getByText('Completed!').click();
  await goBack(page);
  // The profile was opened through a link with the old name, and still has to show the new
  // follower after the renaming.
  await follow(ben, me);
  await button(page, '1 Follower').waitFor();
  await goBack(page);

  await button(page, 'User options').dblclick();
  await button(page, 'Block').click();
  await sees(page, 'Completed!');
  // Exactly one blocked user is expected, even though the menu was opened with a double click.
  expect((await me.ask(BLOCKED_USERS, { first: 5 })).user!.blockedUsers).toMatchObject([{ id: ben.id }]);
});

test('a user chooses a club and a nation, sees a new follower appear, and opens the settings', async () => {
  const me = await stage.server.addUser();
  const stored = async () => (await me.ask(CURRENT_USER_QUERY)).user!;
  const { page, open } = await enter(stage, { as: me.id });
  async function choose(tile: RegExp, name: string) {
    await button(page, tile).click();
    await field(page, 'Enter search term...').fill(name);
    await screen(page, 'selectorList').getByText(name, { exact: true }).click();
  }
  await tab(page, 'Profile').click();

  // Held without a status, so the request succeeds on release. The tile has to show the club
  // before that.
  const held = stage.server.faults.hold({ path: '/graphql', body: 'CHANGE_CLUB' });
  await choose(/Select a club/, 'Torrerosso Calcio');
  await button(page, /^CLUB\s*Torrerosso Calcio/).waitFor();
  held.release();
  await expect.poll(stored).toMatchObject({ clubDetails: { name: 'Torrerosso Calcio' } });

  const refusal = failing('CHANGE_NATION');
  await choose(/Select a nation/, 'Sweden');
  await button(page, /^NATION\s*Sweden/).waitFor();
  refusal.release();
  await sees(page, 'Please try again later');
  // The tile is found by its empty text again, so this step also needs the refused choice of
  // Sweden to have been undone.
  await choose(/Select a nation/, 'Spain');
  await expect.poll(stored).toMatchObject({ nation: '45' });

  await follow(await stage.server.addUser(), me);
  await button(page, '1 Follower').waitFor();

  for (const [entry, route] of [
    ['Dark Mode', 'darkMode'],
    ['Blocked Users', 'blockedUsers'],
  ] as const) {
    await chooseSetting(page, entry);
    await screen(page, route).waitFor();
    await goBack(page);
  }

  // The selector is opened directly, and choosing an achievement has to lead to the user's
  // profile.
  await open('achievementSelector', { type: 'wl' });
  await button(page, 'GOLD 2').click();
  await screen(page, 'currentUserProfile').waitFor();
});

test("rewards and packs are on the user's own profile, and a double tap opens one pack", async () => {
  const { userId } = await routeSamples(stage.server);
  const packs = async () => (await stage.server.signInAs(userId).ask(CURRENT_USER_QUERY)).user!.packs;
  // The first pack is the one to open; the others are kept for comparison with what is left
  // afterwards.
  const [pack, ...others] = await packs();
  const { page } = await enter(stage, { as: userId });
  await tab(page, 'Profile').click();
  await button(page, /rewards waiting/).click();
  await screen(page, 'userReward').waitFor();
  await goBack(page);

  const cards = failing('query USER_PLAYERS');
  await profileTab(page, 'User Cards').click();
  cards.release();
  await button(page, pack!.name).waitFor();

  await button(page, pack!.name).dblclick();
  await page.getByTestId('revealed-card').waitFor();
  // Exactly one pack is gone, so the second click neither opened another nor caused an error
  // message.
  expect(await packs()).toEqual(others);
  expect(await page.getByText('Please try again later').count()).toBe(0);
  // No step closes this screen: it has to go away by itself, and the pack must then be missing
  // from the profile too.
  await screen(page, 'bestPackPlayer').waitFor({ state: 'detached' });
  expect(await button(page, pack!.name).count()).toBe(0);

  await profileTab(page, 'Posts').click();
  await button(page, 'Post').nth(1).click();
  await screen(page, 'userPosts').waitFor();
});

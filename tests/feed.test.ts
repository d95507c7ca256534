import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { beforeAll, beforeEach, expect, test } from 'vitest';

import { USER_POSTS } from '../app/api/documents/feed.ts';
import { FOLLOW } from '../app/api/documents/relations.ts';
import * as acts from '../server/testing/socialActs.ts';
import type { TestUser } from '../server/testing/TestUser.ts';
import { button, leaveAndReturn, sees } from './stage/accountSteps.ts';
import { enter, goBack, screen, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { centreOf, drag } from './stage/dragSteps.ts';
import { wheel, wheelTo } from './stage/scrollSteps.ts';

const stage = await appForTests({ reset: true });
let ana: TestUser;
let ben: TestUser;
let picture: Buffer;

beforeAll(async () => {
  picture = await sharp({ create: { width: 8, height: 8, channels: 3, background: 'teal' } })
    .png()
    .toBuffer();
});
beforeEach(async () => void ([ana, ben] = await acts.addUsers(stage.server, 'ana', 'ben')));

const prepare = (page: Page) =>
  page.route('**/pictures/large.jpg', (route) => route.fulfill({ body: picture }));
const enterAs = (user?: TestUser) => enter(stage, { as: user?.id, prepare });
/** Finds the posts of the current page only: the page beside it may have the same ones. */
const posts = (page: Page) =>
  page.locator('[data-testid="post"]:not([aria-hidden="true"] *)').filter({ visible: true });
const post = (page: Page, text: string) => posts(page).filter({ hasText: text });
const media = (page: Page, text: string) => post(page, text).getByTestId('post-media');
const heart = (page: Page, text: string) => post(page, text).getByRole('checkbox');
const topOf = async (page: Page, text: string) => (await post(page, text).boundingBox())!.y;
const wide = { width: 2, height: 1 };

async function choose(page: Page, text: string, ...choices: string[]) {
  await post(page, text).getByLabel('Post options').click();
  for (const choice of choices) await button(page, choice).click();
}

test("a user likes another's post by double click and by double tap, comments, and follows its links", async () => {
  const id = await acts.post(ana, 'What a #goal', { tags: ['goal'], ...wide });
  const { page } = await enterAs(ben);
  await media(page, 'goal').dblclick();
  await sees(page, 'Liked by ben');
  await expect.poll(() => acts.postAsSeenBy(ana, id)).toMatchObject({ likesCount: 1 });
  const { x, y } = await centreOf(media(page, 'goal'));
  await page.waitForTimeout(400);
  // Both taps are sent at once: on a busy machine, the second could be too late for a double tap.
  await Promise.all([page.touchscreen.tap(x, y), page.touchscreen.tap(x, y)]);
  await expect.poll(() => acts.postAsSeenBy(ana, id)).toMatchObject({ likesCount: 0 });

  await post(page, 'goal').getByText('Add a comment').click();
  await page.getByRole('textbox').fill('Superb');
  await button(page, 'Send').dblclick();
  await sees(page, 'ben Superb');
  await expect.poll(() => acts.postAsSeenBy(ana, id)).toMatchObject({ commentsCount: 1 });

  await media(page, 'goal').click();
  await screen(page, 'comments').getByText('Superb').waitFor();
  await goBack(page);
  await page.getByRole('link', { name: '#goal' }).click();
  await screen(page, 'tagFeed').getByText('ben Superb').waitFor();

  const batch = page.waitForRequest((request) => !!request.postData()?.includes('ADD_IMPRESSIONS'));
  await leaveAndReturn(page);
  const [seen] = (await batch).postDataJSON().variables.data;
  expect([seen.id, seen.spentTime > 0]).toEqual([id, true]);
});

test('a like shows in the next frame, and no other post re-renders', async () => {
  for (const text of ['First', 'Second', 'Third']) await acts.post(ana, text, wide);
  const { page } = await enterAs(ben);
  await posts(page).nth(2).waitFor();
  // An element gets new props at each render, even if nothing visible changes.
  const rerendered = await page.evaluateHandle(async () => {
    const propsOf = (node: Element) =>
      Object.entries(node).find(([key]) => key.startsWith('__reactProps'))![1];
    const rows = [...document.querySelectorAll('[data-testid="post"]')];
    let before = rows.map(propsOf);
    const list = () =>
      rows.filter((row, index) => propsOf(row) !== before[index]).map((row) => row.textContent);
    // Waits until the app's start causes no more renders.
    for (let stillFrames = 0; stillFrames < 40; stillFrames++) {
      await new Promise(requestAnimationFrame);
      if (list().length === 0) continue;
      before = rows.map(propsOf);
      stillFrames = 0;
    }
    return list;
  });

  const liked = page.waitForResponse((response) => !!response.request().postData()?.includes('LIKE'));
  const checked = await heart(page, 'Second').evaluate(async (box: HTMLElement) => {
    box.click();
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    return box.ariaChecked;
  });
  expect(checked).toBe('true');
  await liked;
  await page.waitForTimeout(300);
  expect(await rerendered.evaluate((list) => list())).toEqual([expect.stringContaining('Second')]);
});

test('posts that are reported, blocked or deleted disappear from the current feed and from covered ones', async () => {
  const [cleo] = await acts.addUsers(stage.server, 'cleo');
  const tagged = { tags: ['goal'], ...wide };
  await acts.post(ana, 'Reported', tagged);
  await acts.post(cleo, 'Blocked', tagged);
  await acts.post(ben, 'Deleted', tagged);
  await acts.post(ana, 'Stays', tagged);
  const { page, open } = await enter(stage, {
    as: ben.id,
    prepare,
    viewport: { width: 360, height: 1500 },
  });
  await open('tagFeed', { tag: 'goal' });
  for (const [text, ...choices] of [
    ['Reported', 'Report', 'Spam'],
    ['Blocked', 'Block User'],
    ['Deleted', 'Delete'],
  ] as const) {
    await choose(page, text, ...choices);
    await post(page, text).waitFor({ state: 'detached' });
  }
  await tab(page, 'Posts').click();
  await screen(page, 'feed').waitFor();
  await expect.poll(() => posts(page).allInnerTexts()).toEqual([expect.stringContaining('Stays')]);
});

test('the feed keeps its scroll position when the user comes back, also after a follow', async () => {
  const [cleo] = await acts.addUsers(stage.server, 'cleo');
  await ben.ask(FOLLOW, { userId: ana.id, created: '' });
  for (let number = 1; number <= 9; number++) await acts.post(ana, `Number ${number}`);
  await acts.post(cleo, 'Other');
  const { page, open } = await enterAs(ben);
  await tab(page, 'Following').click();
  await post(page, 'Number 9').waitFor();
  await wheelTo(page, post(page, 'Number 2'));
  await media(page, 'Number 2').click();
  await screen(page, 'comments').waitFor();
  await open('userByIdProfile', { ...cleo!, queryType: 1 });
  const reload = page.waitForRequest((request) => !!request.postData()?.includes('USER_FEED_QUERY'));
  await button(page, 'FOLLOW').click();
  await (await (await reload).response())?.finished();
  await goBack(page);
  await goBack(page);
  await post(page, 'Number 2').waitFor();
});

test('a post can be liked, commented and deleted on its comments screen', async () => {
  const postId = await acts.post(ana, 'Mine', wide);
  const { page, open } = await enterAs(ana);
  await open('comments', { postId, header: 2 });
  await heart(page, 'Mine').click();
  await expect.poll(() => acts.postAsSeenBy(ben, postId)).toMatchObject({ likesCount: 1 });
  await post(page, 'Mine')
    .getByLabel(/^Comments/)
    .click();
  await expect.poll(() => page.getByRole('textbox').inputValue()).toBe('@ana ');
  await choose(page, 'Mine', 'Delete');
  await screen(page, 'feed').waitFor();
  await expect.poll(() => posts(page).count()).toBe(0);
  expect(await acts.postAsSeenBy(ben, postId)).toBeUndefined();
});

test('a guest is asked to sign up, cancels, and returns to the same place', async () => {
  for (const text of ['One', 'Two', 'Three']) await acts.post(ana, `Post ${text}`);
  const { page } = await enterAs();
  const second = (
    await posts(page)
      .nth(1)
      .getByText(/^Post /)
      .innerText()
  ).trim();
  // `hover` scrolls there and waits until the element stands still.
  await heart(page, second).hover();
  const top = await topOf(page, second);
  await heart(page, second).click();
  await sees(page, 'to let ana know');
  await button(page, 'Cancel').click();
  expect([await topOf(page, second), await heart(page, second).isChecked()]).toEqual([top, false]);

  await tab(page, 'Posts').click();
  await expect.poll(() => topOf(page, second)).toBeGreaterThan(500);
});

test.each(['mouse', 'touch'] as const)('a carousel is dragged by %s, but not the feed', async (by) => {
  const url = '/pictures/large.jpg';
  await acts.post(ana, 'Slides', { carousel: [url, url] });
  await acts.post(ana, 'More slides', { carousel: [url, url] });
  const { page } = await enterAs(ben);
  const first = posts(page).first();
  const slide = () => first.getByRole('slider').getAttribute('aria-valuetext');
  // Waits for the slides: at first, the app shows only one picture.
  await expect.poll(slide).toBe('1/3');
  for (const [from, to, reached] of [
    [320, 40, '2/3'],
    [320, 40, '3/3'],
    [320, 40, '3/3'],
    [40, 320, '2/3'],
  ] as const) {
    await drag(page, { x: from, y: 300 }, { x: to, y: 300 }, { by });
    await expect.poll(slide).toBe(reached);
  }
  expect(await first.boundingBox()).toMatchObject({ x: 0 });
  expect(await first.getByRole('checkbox').isChecked()).toBe(false);
  await first.getByRole('slider').press('ArrowLeft');
  await expect.poll(slide).toBe('1/3');

  await drag(page, { x: 180, y: 400 }, { x: 186, y: 200 }, { by: 'touch' });
  await expect.poll(async () => (await first.boundingBox())!.y).toBeLessThan(0);
  await first.getByRole('slider').press('Enter');
  await screen(page, 'comments').waitFor();
});

test('a failed first load can be retried; neither a missing picture nor a long word breaks a row, and the picture loads after a reconnect', async () => {
  await acts.post(ana, 'ゴール'.repeat(1000), { contentUrl: '/pictures/dead.jpg', width: 4, height: 5 });
  // The list would also retry by itself.
  stage.server.faults.add({ path: '/graphql', body: 'userRecommends', status: 500, times: 99 });
  const { page } = await enterAs(ben);
  let attempts = 0;
  let lineIsBack = false;
  await page.route('**/pictures/dead.jpg', (route) => {
    attempts += Number(route.request().method() === 'GET');
    return lineIsBack ? route.fulfill({ body: picture }) : route.abort();
  });
  await button(page, 'Try again').click();
  stage.server.faults.clear();
  await sees(page, "The picture couldn't be loaded");
  expect(attempts).toBe(4);
  expect(await media(page, 'ゴール').boundingBox()).toMatchObject({ width: 360, height: 450 });
  expect(await posts(page).evaluate((row) => row.scrollWidth)).toBe(360);

  lineIsBack = true;
  stage.server.dropSockets();
  await page.getByText("The picture couldn't be loaded").waitFor({ state: 'detached' });
});

test('an empty feed can be pulled to refresh, and reloads when it is opened again', async () => {
  const { page, open } = await enterAs(ben);
  await open('tagFeed', { tag: 'late' });
  await sees(page, 'No posts');
  await acts.post(ana, 'First #late', { tags: ['late'] });
  await drag(page, { x: 180, y: 300 }, { x: 180, y: 520 }, { by: 'touch' });
  await post(page, 'First').waitFor();
  await goBack(page);
  await acts.post(ana, 'Second #late', { tags: ['late'] });
  await open('tagFeed', { tag: 'late' });
  await post(page, 'Second').waitFor();
});

test('"Following" loads when it is first shown, and links to accounts while it is empty', async () => {
  await acts.post(ana, 'Hello');
  const requests: string[] = [];
  const { page, open } = await enter(stage, {
    as: ben.id,
    prepare: async (page) => page.on('request', (request) => requests.push(request.postData() ?? '')),
  });
  await post(page, 'Hello').waitFor();
  expect(requests.join()).not.toContain('userFeed');
  await tab(page, 'Search').click();
  await open('tagFeed', { tag: 'totw' });
  await tab(page, 'Posts').click();
  await tab(page, 'Following').click();
  await button(page, 'Follow').click();
  await screen(page, 'searchRoot').waitFor();
  await expect.poll(() => tab(page, 'Accounts').getAttribute('aria-selected')).toBe('true');
});

test("a user's posts continue in order from the tapped one, with an ad before every second", async () => {
  for (let number = 0; number < 45; number++) await acts.post(ana, `Number ${number}.`, wide);
  const all = acts.textsOf((await ben.ask(USER_POSTS, { userId: ana.id, first: 45 })).posts);
  stage.server.serveAds();
  stage.server.services.settings.write({ postsPerInterstitialAd: 0 });
  const { page, open } = await enterAs(ben);
  await open('userPosts', { userId: ana.id, index: 20 });
  const feed = screen(page, 'userPosts');
  const ad = feed.getByRole('article', { name: 'Advertisement' }).first();
  // The first ad loads after the first posts and appears below them, so the test opens the feed again.
  await ad.waitFor();
  await goBack(page);
  await open('userPosts', { userId: ana.id, index: 20 });
  await ad.waitFor();

  const rowsInSight = () =>
    feed.locator('[data-testid=post], article, [role=article]').evaluateAll((rows) =>
      rows
        .map((row) => ({ row, ...row.getBoundingClientRect().toJSON() }))
        .filter(({ top, bottom }) => bottom > 0 && top < innerHeight)
        .sort((a, b) => a.top - b.top)
        .map(({ row }) => /Number \d+\./.exec(row.textContent)?.[0] ?? 'ad'),
    );
  const expected = all
    .slice(20)
    .flatMap((text, index) => (index % 2 === 1 ? ['ad', text] : [text]))
    .join();
  const met = new Set<string>();
  // Rows are recycled, and move while the ads above them load. So the visible rows must always be part of the
  // list.
  async function lookOn() {
    const rows = await rowsInSight();
    expect(expected).toContain(rows.join());
    for (const row of rows) met.add(row);
    await wheel(page, 300);
    return [...met].filter((row) => row !== 'ad');
  }
  await expect.poll(lookOn).toEqual(all.slice(20));
});

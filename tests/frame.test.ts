import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';

import * as routes from '../app/core/navigation/routes.ts';
import { leaveAndReturn, sees } from './accountSteps.ts';
import { openApp, type Stage, type VisitOptions } from './browser.ts';

let stage: Stage;
beforeAll(async () => void (stage = await openApp()));
afterEach(async () => {
  await stage.endVisits();
  await stage.server.reset();
});
afterAll(() => stage.close());

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const selectedTab = (page: Page) => page.getByRole('tab', { selected: true }).getAttribute('aria-label');
const shows = (page: Page, route: string) =>
  page.getByTestId(`placeholder-${route}`).filter({ visible: true }).waitFor();
const goBack = (page: Page) => page.getByLabel(/back$/i).filter({ visible: true }).last().click();

/** Stands for the system's notifications, and for a user who clicks each as it appears. */
function clickEveryNotification() {
  class ClickedNotification extends EventTarget {
    static permission = 'granted';
    static requestPermission = async () => 'granted';
    constructor() {
      super();
      setTimeout(() => this.dispatchEvent(new Event('click')));
    }
    close() {}
  }
  Object.assign(window, { Notification: ClickedNotification });
}

async function enter(options: VisitOptions = {}) {
  let socketGreeted: Promise<unknown> | undefined;
  const visit = await stage.visit({
    prepare(page) {
      socketGreeted = new Promise((resolve) =>
        page.on('websocket', (socket) => socket.on('framereceived', resolve)),
      );
      return page.addInitScript(clickEveryNotification);
    },
    ...options,
  });
  await tab(visit.page, 'Search').waitFor();
  await socketGreeted;
  const { db, push } = stage.server.services;
  const { id } = db.get<{ id: string }>('SELECT id FROM users')!;
  const notify = (data: Record<string, string>) =>
    push.send(id, { notification: { title: 'News', body: 'Look' }, data });
  const open = async (screen: string, params = {}) => {
    notify({ type: 'custom', screen, params: JSON.stringify(params) });
    await shows(visit.page, screen);
  };
  return { ...visit, notify, open };
}

test('a newcomer has five tabs with badges, and the editor opens over them, loaded only then', async () => {
  const { page, errors } = await enter();
  await expect.poll(() => page.getByRole('tab').allInnerTexts()).toEqual(['', '', '', '3', '1']);

  await tab(page, 'Search').click();
  await shows(page, 'searchRoot');
  const editorCode = page.waitForRequest(/EditorNavigator/);
  await tab(page, 'Create').click();
  await Promise.all([editorCode, shows(page, 'newPost')]);
  await goBack(page);
  expect(await selectedTab(page)).toBe('Search');
  expect(errors).toEqual([]);
});

test('a clicked notification opens its screen in the tab where the user is', async () => {
  const { page, notify, open } = await enter();
  await tab(page, 'Play').click();
  notify({ type: 'like', postId: 'post-1' });
  await shows(page, 'comments');
  await open('tagFeed', { tag: 'totw' });
  await page.getByRole('heading', { name: '#totw' }).waitFor();
  expect(await selectedTab(page)).toBe('Play');

  await open('comments');
  await goBack(page);
  await shows(page, 'squadsRoot');

  await open('activity');
  expect(await selectedTab(page)).toBe('Posts');
  await goBack(page);
  await shows(page, 'feed');
});

test('the nearest stack wins; a route that the editor lacks opens in the current tab', async () => {
  const { page, notify, open, errors } = await enter();
  await tab(page, 'Search').click();
  await open('feedback');
  notify({ type: 'custom', screen: 'playersList' });
  await shows(page, 'playersListInternal');
  await goBack(page);
  await shows(page, 'feedback');
  await goBack(page);

  notify({ type: 'editor' });
  await shows(page, 'newPost');
  await open('playerDetails');
  await goBack(page);
  await shows(page, 'newPost');

  await open('userPosts');
  expect(await page.getByTestId('placeholder-newPost').count()).toBe(0);
  expect(await selectedTab(page)).toBe('Search');
  await goBack(page);
  await shows(page, 'searchRoot');
  expect(errors).toEqual([]);
});

const namesIn = (...tables: Record<string, routes.RouteName>[]) => tables.flatMap(Object.values);

const routesWithoutScreen = ['chat', 'squadsList'];

/** A text of each screen that is built. The others show the placeholder. */
const signs: Partial<Record<routes.RouteName, string>> = {
  currentUserProfile: 'Logout',
  editUsername: 'Username',
  editEmail: 'Email',
};

test('every route of the tabs, the modals and the editor opens', async () => {
  const { page, notify, errors } = await enter();
  const names = namesIn(
    routes.FeedNavigatorNodes,
    routes.SquadNavigatorNodes,
    routes.ProfileNavigatorNodes,
    routes.SearchNavigatorNodes,
    routes.ChatNavigatorNodes,
    { feedback: 'feedback' },
  ).filter((name) => !routesWithoutScreen.includes(name));

  async function visit(screen: routes.RouteName) {
    notify({ type: 'custom', screen });
    const sign = signs[screen];
    await (sign ? sees(page, new RegExp(`^${sign}$`)) : shows(page, screen));
  }

  for (const screen of names) {
    await visit(screen);
    // Back to the tabs: over a modal some names lead to other screens.
    notify({ type: 'feed' });
    await tab(page, 'Posts')
      .and(page.getByRole('tab', { selected: true }))
      .waitFor();
  }
  await tab(page, 'Create').click();
  await shows(page, 'newPost');
  for (const screen of namesIn(routes.EditorNavigatorNodes)) await visit(screen);
  expect(errors).toEqual([]);
});

test('the preferences are read at start, and written when the page is hidden', async () => {
  const { page } = await enter({
    storageState: {
      cookies: [],
      origins: [
        {
          origin: stage.server.url,
          localStorage: [{ name: 'lasting:settings', value: '{"platform":"pc"}' }],
        },
      ],
    },
  });
  const stored = () => page.evaluate(() => JSON.parse(localStorage.getItem('lasting:settings')!));
  expect(await stored()).toEqual({ platform: 'pc' });
  await leaveAndReturn(page);
  await expect.poll(stored).toMatchObject({ platform: 'pc', feedMode: 'recommendation' });
});

test('a link opens its screen, also in the phone frame of a wide window', async () => {
  const { page } = await stage.visit({ path: '/?squadId=squad-1', viewport: { width: 1280, height: 900 } });
  await page.frameLocator('iframe').getByTestId('placeholder-squad').waitFor();
  expect(await page.frames()[1]!.evaluate(() => innerWidth)).toBe(390);
});

test('the theme follows the device', async () => {
  const { page } = await enter({ colorScheme: 'light' });
  const ground = () =>
    page.getByTestId('placeholder-feed').evaluate((view) => getComputedStyle(view).backgroundColor);
  expect(await ground()).toBe('rgb(255, 255, 255)');
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect.poll(ground).toBe('rgb(9, 9, 13)');
});

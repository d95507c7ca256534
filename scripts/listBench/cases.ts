import type { Page } from 'playwright-core';

import { USER_CONVERSATIONS_QUERY } from '../../app/api/documents/chat.ts';
import { PlayerViewType } from '../../app/players/list/PlayerViewType.ts';
import { regulars } from '../../server/seed/community/people.ts';
import { enter, goBack, pushClicked, screen, tab } from '../../tests/stage/appSteps.ts';
import { largePhone, type Stage } from '../../tests/stage/browser.ts';
import type { Entry } from '../build.ts';
import { dragBudget, listBudget, type Budget } from './budgets.ts';
import { circleCard } from './circleCard.ts';
import { fling, longList, type Reading } from './fling.ts';
import { fortyLayers, middleLayer } from './fortyLayers.ts';
import { loadRowsAtOnce, repeatRows } from './wholeAnswers.ts';

export interface Case {
  name: string;
  entry: Entry;
  /** Opens a page and resolves when it is ready to be measured. */
  open(stage: Stage): Promise<Page>;
  measure(page: Page): Promise<Reading>;
  budget: Budget;
}

/** As many players as a season of the seed data has. */
const rows = { players: 400, posts: 500 };
const visitor = { as: regulars[0]!.id, viewport: largePhone };
const list = { measure: fling, budget: listBudget };

const galleryList = (name: string) => async (stage: Stage) => {
  const { page } = await stage.visit({ path: `/?page=${name}`, viewport: largePhone });
  await longList(page);
  return page;
};

const playersAs = (view: PlayerViewType) => async (stage: Stage) => {
  const { page, open } = await enter(stage, {
    ...visitor,
    prepare: (page) => page.addInitScript(`localStorage.setItem('sync:playerView', '${view}')`),
  });
  await loadRowsAtOnce(page, /^PLAYER_SEARCH/, rows.players);
  await open('playersList');
  await longList(page);
  return page;
};

async function feed(stage: Stage) {
  const { page } = await enter(stage, {
    ...visitor,
    prepare: (page) => loadRowsAtOnce(page, /^RECOMMENDED_POSTS/, rows.posts),
  });
  await longList(page);
  return page;
}

const profileTab = (name: string, operation: RegExp, count: number) => async (stage: Stage) => {
  const { page, open } = await enter(stage, visitor);
  await repeatRows(page, operation, count);
  await open('currentUserProfile');
  await screen(page, 'currentUserProfile')
    .getByRole('tab', { name: new RegExp(`^${name}`) })
    .click();
  await longList(page);
  return page;
};

async function activity(stage: Stage) {
  const { page, open } = await enter(stage, visitor);
  await repeatRows(page, /^USER_ACTIVITY/, 400);
  await open('activity');
  await longList(page);
  return page;
}

async function chat(stage: Stage) {
  const { conversations } = await stage.server.signInAs(visitor.as).ask(USER_CONVERSATIONS_QUERY, {});
  const { page, open } = await enter(stage, visitor);
  await repeatRows(page, /^CONVERSATION_MESSAGES/, 600);
  await open('messages', { conversation: { id: conversations[0]!.id } });
  // A chat opens at its end, but a fling starts at the top.
  const list = await longList(page);
  await screen(page, 'messages')
    .getByText(/\d:\d\d/)
    .first()
    .waitFor();
  // While the heights of its messages still change, the chat scrolls back to its end.
  await page.waitForFunction((view) => view!.scrollTop === 0 || void (view!.scrollTop = 0), list, {
    polling: 300,
  });
  return page;
}

async function templates(stage: Stage) {
  const { page, open } = await enter(stage, visitor);
  await repeatRows(page, /^STORE_TEMPLATES/, 200);
  await tab(page, 'Create').click();
  await screen(page, 'newPost').waitFor();
  await open('templateStore');
  await longList(page);
  return page;
}

/** Measures the same list after another screen has covered it. */
const seenAgain = ({ name, open, ...rest }: Case): Case => ({
  ...rest,
  name: `${name}-again`,
  async open(stage) {
    const page = await open(stage);
    pushClicked(stage.server, visitor.as, { type: 'custom', screen: 'blockedUsers', params: '{}' });
    await screen(page, 'blockedUsers').waitFor();
    await goBack(page);
    await screen(page, 'blockedUsers').waitFor({ state: 'detached' });
    return page;
  },
});

async function fullPitch(stage: Stage) {
  const { page } = await stage.visit({ path: '/?page=pitch', viewport: largePhone });
  await striker(page).hover();
  return page;
}

const striker = (page: Page) => page.getByRole('button', { name: /^Roux/ });

/** The baseline: the other lists are compared with this one. */
export const plainList: Case = {
  name: 'paging',
  entry: 'gallery',
  open: galleryList('bench-paging'),
  ...list,
};

const appLists: Case[] = [
  { name: 'players-large', entry: 'app', open: playersAs(PlayerViewType.GridLarge), ...list },
  { name: 'players-small', entry: 'app', open: playersAs(PlayerViewType.GridSmall), ...list },
  { name: 'players-rows', entry: 'app', open: playersAs(PlayerViewType.List), ...list },
  { name: 'feed', entry: 'app', open: feed, ...list },
  { name: 'profile-posts', entry: 'app', open: profileTab('Posts', /^USER_POSTS_GRID/, 480), ...list },
  { name: 'profile-cards', entry: 'app', open: profileTab('User Cards', /^USER_PLAYERS/, 360), ...list },
  { name: 'profile-fantasy', entry: 'app', open: profileTab('Fantasy', /^FantasyUserSquads/, 150), ...list },
  { name: 'profile-squads', entry: 'app', open: profileTab('Squads', /^UserSquads/, 200), ...list },
  { name: 'profile-awards', entry: 'app', open: profileTab('Hall Of Fame', /^USER_ACHIEVE/, 240), ...list },
  { name: 'activity', entry: 'app', open: activity, ...list },
  { name: 'chat', entry: 'app', open: chat, ...list },
  { name: 'templates', entry: 'app', open: templates, ...list },
];

export const cases: Case[] = [
  { name: 'cards', entry: 'gallery', open: galleryList('bench-cards'), ...list },
  ...appLists.flatMap((listCase) => [listCase, seenAgain(listCase)]),
  {
    name: 'drag',
    entry: 'gallery',
    open: fullPitch,
    measure: (page) => circleCard(striker(page)),
    budget: dragBudget,
  },
  {
    name: 'editor',
    entry: 'app',
    open: fortyLayers,
    measure: (page) => circleCard(middleLayer(page)),
    budget: dragBudget,
  },
];

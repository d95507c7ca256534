import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { currentSeason, seasonName } from '../app/game/seasons.ts';
import { button, field, sees } from './stage/accountSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { enter, goBack, screen, tab } from './stage/appSteps.ts';
import type { VisitOptions } from './stage/browser.ts';
import { centreOf } from './stage/dragSteps.ts';
import { wheelTo } from './stage/scrollSteps.ts';

const stage = await appForTests({ seed: true });

async function openSearch(options?: VisitOptions) {
  const visit = await enter(stage, options);
  await tab(visit.page, 'Search').click();
  return visit;
}

interface Card {
  fullname: string;
  label: string;
  nation: string;
}

/** Returns the game's cards that match a condition, in the order "Popular first". */
const stored = (condition: string) =>
  stage.server.services.db.all<Card>(
    `SELECT fullname, nation, fullname || ' ' || rating || ' ' || position AS label FROM players
     WHERE ownerId IS NULL AND ${condition} ORDER BY nodeRank DESC, latestPsPrice DESC`,
  );

const ofThisSeason = `season = '${currentSeason}'`;

const cards = (place: Page | Locator) =>
  place.getByRole('button', { name: /^.+ \d\d [A-Z]+$/ }).filter({ visible: true });
/** Returns the cards' labels in reading order. Recycling changes the order of the elements in the page. */
const labels = (page: Page) =>
  cards(page).evaluateAll((all) =>
    all
      .map((card) => ({ label: card.ariaLabel, place: card.getBoundingClientRect() }))
      .sort((a, b) => a.place.top - b.place.top || a.place.left - b.place.left)
      .map(({ label }) => label),
  );
const searchField = (page: Page) => field(page, 'Search..');
const suggestion = (page: Page, name: string) =>
  page.getByTestId('name-options').getByRole('button', { name });

async function expectListToStart(page: Page, expected: Card[]) {
  const first = expected.slice(0, 3).map(({ label }) => label);
  expect(first).not.toEqual([]);
  await expect.poll(async () => (await labels(page)).slice(0, 3)).toEqual(first);
}

test('a mistyped name finds the cards of its player, is suggested again later and is cleared by a filter', async () => {
  const all = stored(ofThisSeason);
  const { fullname } = all[40]!;
  const { page } = await openSearch();
  await searchField(page).click();
  await sees(page, "Let's Find Players!");
  const searches: string[] = [];
  page.on('request', (request) => {
    if (request.postData()?.includes('PLAYER_FUSE_SEARCH'))
      searches.push(request.postDataJSON().variables.text);
  });

  const mistyped = `${fullname.slice(0, -3)}x${fullname.slice(-2)}`.toLowerCase();
  await searchField(page).fill('ab');
  await searchField(page).fill(mistyped.slice(0, 5));
  await searchField(page).fill(mistyped);
  await suggestion(page, fullname).first().click();
  const own = all.filter((card) => card.fullname === fullname).map(({ label }) => label);
  await expect.poll(async () => (await labels(page)).sort()).toEqual(own.sort());
  // On a slow machine, the app may already search for the half-typed name.
  expect([searches.includes('ab'), searches.at(-1)]).toEqual([false, mistyped]);

  await searchField(page).click();
  await suggestion(page, fullname).waitFor();
  await expectListToStart(page, all);

  await page.mouse.move(180, 450);
  await page.mouse.wheel(0, 100);
  await suggestion(page, fullname).waitFor({ state: 'detached' });
  await searchField(page).click();
  await suggestion(page, fullname).click();
  await expect.poll(async () => (await labels(page)).length).toBe(own.length);
  await cards(page).first().getByTestId('card-Nation').click();
  const { nation } = all[40]!;
  await expectListToStart(
    page,
    all.filter((card) => card.nation === nation),
  );
  expect(await searchField(page).inputValue()).toBe('');
});

test('league, position and price narrow the list, also in another season and after a restart', async () => {
  const { page } = await openSearch();
  await button(page, 'Filters').click();
  await searchField(page).fill('premier');
  await button(page, /^Serie A/).waitFor({ state: 'hidden' });
  await button(page, /^Premier League/)
    .first()
    .click();
  await button(page, /^Serie A/).waitFor();
  expect(await searchField(page).inputValue()).toBe('');
  await button(page, 'Search player').click();

  await button(page, 'Position').click();
  await page.getByRole('checkbox', { name: 'CB' }).click();
  await button(page, 'Apply').click();
  await button(page, 'Price').click();
  await field(page, 'Enter min price').fill('50k000');
  await field(page, 'Enter max price').fill('700');
  await page.getByRole('heading', { name: '50K-700' }).waitFor();
  expect(await field(page, 'Enter min price').inputValue()).toBe('50,000');
  await button(page, 'OK').click();

  const narrowed = "league = '13' AND latestPsPrice BETWEEN 700 AND 50000";
  await expectListToStart(
    page,
    stored(`${ofThisSeason} AND ${narrowed} AND (position = 'CB' OR altPositions LIKE '%"CB"%')`),
  );

  await button(page, seasonName(currentSeason)).click();
  await button(page, 'FUT21').click();
  await expectListToStart(page, stored(`season = '21' AND ${narrowed} AND position = 'CB'`));

  await page.reload();
  await tab(page, 'Search').click();
  await button(page, 'Remove CB').click();
  await expectListToStart(page, stored(`season = '21' AND ${narrowed}`));
});

test('a list that failed to load says so and is retried soon; damaged settings fall back to the defaults', async () => {
  stage.server.faults.add({ path: '/graphql', body: 'PLAYER_SEARCH_V2', status: 500 });
  const { page } = await openSearch({
    prepare: (page) =>
      page.addInitScript(() => {
        for (const key of ['season', 'sortOrder', 'playerView', 'selectedPlayerFilters', 'searchTabIndex'])
          localStorage[`sync:${key}`] = '[{"id": 7}]';
      }),
  });
  await sees(page, 'Server error..');
  await expectListToStart(page, stored(ofThisSeason));
});

test('a flag on a card filters and a league opens the player, and a slow search can be left', async () => {
  const all = stored(ofThisSeason);
  const { page } = await openSearch();
  await cards(page).first().getByTestId('card-Nation').click();
  const compatriots = all.filter(({ nation }) => nation === all[0]!.nation);
  await expectListToStart(page, compatriots);

  const late = stage.server.faults.hold({ path: '/graphql', body: 'position_in' });
  await cards(page).first().getByTestId('card-Position').click();
  await late.arrived;
  await button(page, /^Remove [A-Z]{2,3}$/).click();
  await expectListToStart(page, compatriots);
  late.release();

  await cards(page)
    .first()
    .dblclick({ position: { x: 70, y: 60 } });
  await screen(page, 'playerDetails').waitFor();
  await goBack(page);
  await expectListToStart(page, compatriots);

  // Taps the league's icon, beside the flag.
  const flag = await centreOf(cards(page).first().getByTestId('card-Nation'));
  await page.touchscreen.tap(flag.x + 13, flag.y);
  await screen(page, 'playerDetails').waitFor();
});

test("taps in a player's details come back as filters, one each", async () => {
  const { page, open } = await openSearch();
  const position = stored(ofThisSeason)[0]!.label.split(' ').at(-1);
  const details = screen(page, 'playerDetails');
  const fact = (title: string) => details.getByRole('button', { name: new RegExp(`^${title}`, 'i') });
  await cards(page).first().click();
  await details.getByTestId('card-Position').first().click();
  await button(page, `Remove ${position}`).waitFor();

  for (const [earlier, title] of ['League', 'Club', 'Nation', 'Rarity'].entries()) {
    await cards(page).first().click();
    await fact(title).click();
    await expect.poll(() => button(page, /^Remove /).count()).toBe(earlier + 2);
  }

  const { id } = stage.server.services.db.get<{ id: string }>(
    `SELECT id FROM players WHERE ${ofThisSeason}`,
  )!;
  await open('playerDetails', { id, season: currentSeason, fullname: '', platform: 'ps' });
  await details.getByText(/^nation$/i).waitFor();
  expect(await fact('Nation').count()).toBe(0);
});

test('scrolling loads further pages', async () => {
  const { page } = await openSearch();
  await cards(page).first().waitFor();
  await wheelTo(page, button(page, stored(ofThisSeason)[60]!.label));
});

test('each tab keeps its search text, also one that was typed just before leaving the tab', async () => {
  const { page } = await openSearch();
  await tab(page, 'Tags').click();
  await searchField(page).fill('#throw');
  await tab(page, 'Accounts').click();
  await expect.poll(() => searchField(page).inputValue()).toBe('');

  await button(page, 'Nation').click();
  await button(page, /^Brazil/).click();
  await button(page, 'Club').click();
  await button(page, /club$/).first().click();
  await button(page, 'Remove Brazil').click();
  expect(await button(page, /^Remove /).count()).toBe(1);

  await tab(page, 'Tags').click();
  await expect.poll(() => searchField(page).inputValue()).toMatch(/^#?throw$/);
  await button(page, /^#throwback/).click();
  await screen(page, 'tagFeed').waitFor();
});

test("the picker combines a slot's suggested filters with its own, keeps them, and closes after a choice from a career", async () => {
  const { page, open } = await openSearch();
  await button(page, seasonName(currentSeason)).click();
  await button(page, 'FUT21').click();
  await button(page, 'FUT21').waitFor();
  await open('blockedUsers');
  await open('playersList', {
    fantasy: true,
    showCareerButton: true,
    filters: [{ name: 'GK', type: 'position', id: 'GK', image: 'auto' }],
  });
  await expectListToStart(page, stored(`${ofThisSeason} AND position = 'GK' AND latestPsPrice >= 200`));
  expect(await button(page, seasonName(currentSeason)).count()).toBe(0);

  await button(page, 'Career').first().click();
  await cards(screen(page, 'seasons')).first().click();
  await screen(page, 'blockedUsers').waitFor();

  await goBack(page);
  await button(page, 'FUT21').waitFor();
  await expectListToStart(page, stored("season = '21'"));
});

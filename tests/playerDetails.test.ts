/*
 * Drives the card details screen and the screens it leads to in a browser, and compares what they
 * show with the server's data. Before the tests, `versionsOf` fetches the versions of one
 * footballer, of which `special` and `base` are kept; `openDetails` then opens `base` unless told
 * otherwise, and tests switch to `special` or compare the two. Expected texts are calculated from
 * these cards rather than written down. Faults set on the server make chosen requests fail or
 * wait, and have to be in place before the action that sends the request.
 */
import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { beforeAll, expect, test } from 'vitest';

import { PLAYER_VERSIONS_BY_ID_QUERY } from '../app/api/documents/players.ts';
import { PLAYER_DAILY_PS_PRICE_QUERY } from '../app/api/documents/prices.ts';
import type { PlayerDetails } from '../app/api/generated/playerFragments.ts';
import { currentSeason } from '../app/game/seasons.ts';
import { button, field, sees } from './stage/accountSteps.ts';
import { enter, goBack, screen, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';
import { wheel } from './stage/scrollSteps.ts';

const season = currentSeason;

const stage = await appForTests({ seed: true, reset: true });
/** The weakest and the strongest card of a midfielder whose pace can still be boosted. */
let base: PlayerDetails;
let special: PlayerDetails;

/**
 * Relies on the query matching a row; without one, the test stops here.
 */
const first = (sql: string) => stage.server.services.db.get<{ id: string }>(sql)!.id;
const someone = () => stage.server.signInAs(first('SELECT id FROM users'));
const versionsOf = async (playerId: string) =>
  (await someone().ask(PLAYER_VERSIONS_BY_ID_QUERY, { playerId, season })).players;

beforeAll(async () => {
  // Grouping by `globalId` brings the versions of one footballer together. The `HAVING` limits
  // then apply to the group: at least two different ratings, a lowest `worth` above zero and a
  // highest pace below 85.
  const versions = await versionsOf(
    first(`SELECT id FROM players WHERE season = '${season}' AND position = 'CM' AND ownerId IS NULL
           GROUP BY globalId HAVING count(DISTINCT rating) > 1 AND min(worth) > 0 AND max(attributes ->> 'pace') < 85`),
  );
  // Relies on the order of the server's answer, with the strongest version first and the weakest
  // last.
  special = versions[0]!;
  base = versions.at(-1)!;
});

const paramsOf = (id: string) => ({ id, season, fullname: '', platform: 'ps' });

/**
 * The default id is read at each call, so this works only once the hook has filled `base`.
 */
async function openDetails(options: Parameters<typeof enter>[1] = {}, id = base.id) {
  const visit = await enter(stage, options);
  await visit.open('playerDetails', paramsOf(id));
  return visit;
}

const versionIcon = (page: Page, { playerVersion, rating }: PlayerDetails) =>
  button(page, `${playerVersion.name} ${rating}`);
/**
 * Lists of hidden screens and tabs are left out, as they would shift the positions that tests pass
 * to `nth`.
 */
const paceLines = (page: Page) =>
  page.getByRole('list', { name: 'Pace' }).filter({ visible: true }).getByRole('listitem');
/**
 * Puts text that is rendered on several lines into one: 'Acceleration', '+8' and '78' become
 * 'Acceleration +8 78'.
 */
const words = async (part: Locator) => (await part.innerText()).split(/\s*\n\s*/).join(' ');
const failNextLoad = () =>
  stage.server.faults.add({ path: '/graphql', body: 'PLAYER_VERSIONS_BY_ID', status: 500 });

/**
 * The details screen has one CHEMISTRY button to find by name; a comparison has one for each
 * column, so its test passes the opener.
 */
async function chooseStyle(page: Page, style: string, opener = button(page, 'CHEMISTRY')) {
  await opener.click();
  await button(page, style).click();
}

test('a chemistry style changes stats and ratings, stays for another version, and is reset', async () => {
  const { page } = await openDetails();
  await page.getByRole('heading', { name: base.fullname }).waitFor();
  await tab(page, 'Ratings').click();
  // The digit in the pattern keeps out labels that merely begin with RW, such as RWB. From 'RW
  // 78', `slice(3)` then leaves the 78.
  const winger = page.getByRole('listitem').filter({ hasText: /^RW\d/ });
  const wingerRating = async () => Number((await words(winger)).slice(3));
  const plainRating = await wingerRating();
  await chooseStyle(page, 'Hunter');
  await expect.poll(wingerRating).toBeGreaterThan(plainRating);

  await tab(page, 'Attributes').click();
  const acceleration = () => words(paceLines(page).nth(1));
  // With a stored acceleration of 70, the row has to read 'Acceleration +8 78': the bonus, then
  // the sum.
  await expect.poll(acceleration).toBe(`Acceleration +8 ${base.acceleration + 8}`);
  await versionIcon(page, special).click();
  // The bonus is now added to the other version's own value, without the style being chosen again.
  await expect.poll(acceleration).toBe(`Acceleration +8 ${special.acceleration + 8}`);

  await button(page, 'CHEMISTRY').click();
  // Hunter stays chosen and just its strength changes, which lowers the bonus from 8 to 2.
  await page.getByRole('radio', { name: 'Chemistry 1' }).click();
  await button(page, 'Apply').click();
  await expect.poll(acceleration).toBe(`Acceleration +2 ${special.acceleration + 2}`);
  await chooseStyle(page, 'Reset');
  await expect.poll(acceleration).toBe(`Acceleration ${special.acceleration}`);
});

test('a like and a quick comment go to the version on screen, and a failed like is undone', async () => {
  const user = await stage.server.addUser('verified', 'scout');
  const { page } = await openDetails({ as: user.id });
  await versionIcon(page, special).click();
  // `exact` keeps 'Like, 1' from also matching 'Like, 12'.
  const heart = (count: number) => page.getByRole('checkbox', { name: `Like, ${count}`, exact: true });
  const stored = async ({ id }: PlayerDetails) => (await versionsOf(id)).find((card) => card.id === id)!;

  // Holding the request makes the count before the answer visible. With 5 likes, the heart shows 6
  // while the request waits, and 5 again after `release` lets the error through.
  const like = stage.server.faults.hold({ path: '/graphql', body: 'LIKE_PLAYER', status: 500 });
  await screen(page, 'playerDetails').locator(heart(special.likesCount)).click();
  await screen(page, 'playerDetails')
    .locator(heart(special.likesCount + 1))
    .waitFor();
  like.release();
  // The click waits for a heart with the old count, so it checks the undo and at the same time
  // sends the second attempt, which succeeds.
  await screen(page, 'playerDetails').locator(heart(special.likesCount)).click();
  await expect.poll(() => stored(special)).toMatchObject({ likesCount: special.likesCount + 1 });

  await button(page, /^Add a comment/).click();
  await page.getByRole('textbox').filter({ visible: true }).fill('Runs the midfield');
  await button(page, 'Send').click();
  await sees(page, 'scout Runs the midfield');
  await expect.poll(async () => (await stored(special)).comments[0]?.text).toBe('Runs the midfield');
  // The screen was opened for `base`, so a like or comment sent to the id from the route would
  // show up here.
  expect(await stored(base)).toMatchObject({
    likesCount: base.likesCount,
    commentsCount: base.commentsCount,
  });
});

test('the mouse and a finger move the pointer of the price chart', async () => {
  const { prices } = await someone().ask(PLAYER_DAILY_PS_PRICE_QUERY, {
    playerId: base.id,
    season,
    startDate: '2022-9-23',
    endDate: '2999-1-1',
  });
  // A UTC string such as 'Fri, 03 Feb 2023 00:00:00 GMT' is split at its spaces. `Number` drops
  // the leading zero of the day, and a price of 12500 is written 12,500, giving '3 Feb 12,500'.
  const labelOf = ({ timestamp, value }: (typeof prices)[number]) => {
    const [, day, month] = new Date(timestamp.formatted).toUTCString().split(' ');
    return `${Number(day)} ${month} ${value.toLocaleString('en')}`;
  };
  // Midnight UTC is still the previous day in time zones west of Greenwich.
  const { page } = await openDetails({ hasTouch: true, timezoneId: 'America/Lima' });
  const chart = page.getByRole('figure');
  // `hover` scrolls there and waits until the element stands still.
  await chart.hover();
  // Measured after the scroll, because the box is relative to the viewport, as the mouse
  // coordinates are.
  const box = (await chart.boundingBox())!;
  const y = box.y + box.height / 2;
  const pointer = chart.getByRole('status');

  await page.mouse.move(box.x + box.width - 5, y, { steps: 4 });
  await expect.poll(() => words(pointer)).toBe(labelOf(prices.at(-1)!));
  // Leaves the chart over its top edge, after which the pointer has to be gone from the page.
  await page.mouse.move(box.x + box.width - 5, box.y - 20);
  await pointer.waitFor({ state: 'detached' });

  // Playwright's touchscreen can only tap, so the drag is sent through the browser's debugging
  // protocol as separate start, move and end events.
  const device = await page.context().newCDPSession(page);
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 250, y }] });
  for (const x of [220, 150, 80, 30])
    await device.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y }] });
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // Read after the finger was lifted, so the pointer has to stay at the oldest price, where the
  // drag to the left ended.
  await expect.poll(() => words(pointer)).toBe(labelOf(prices[0]!));
});

test('a comparison shows each lead, and a column keeps its style for a new player', async () => {
  const { page } = await openDetails();
  await button(page, 'COMPARE').click();
  const compare = screen(page, 'playerCompare');
  // The rows of both columns are counted through, three to a list, so the second row of each is at
  // 1 and 4.
  const accelerations = () => Promise.all([1, 4].map((line) => words(paceLines(page).nth(line))));
  const dimming = () =>
    Promise.all(
      [1, 4].map((line) =>
        paceLines(page)
          .nth(line)
          .evaluate((row) => getComputedStyle(row).opacity),
      ),
    );

  async function pick(player: PlayerDetails) {
    await button(page, '+').click();
    await field(page, 'Search..').fill(player.fullname);
    await page.getByText(player.fullname, { exact: true }).filter({ visible: true }).first().click();
    await button(page, `${player.fullname} ${player.rating} ${player.position}`).first().click();
  }

  // The first pick runs into this fault. The same steps are then repeated, which needs the column
  // to be empty again with its '+' button.
  failNextLoad();
  await pick(special);
  await sees(page, 'Something went wrong..');
  await pick(special);
  // With 60 against 75, the right column shows 'Acceleration +15 75', and the row that is behind,
  // on the left, is dimmed.
  const lead = special.acceleration - base.acceleration;
  await expect
    .poll(accelerations)
    .toEqual([`Acceleration ${base.acceleration}`, `Acceleration +${lead} ${special.acceleration}`]);
  expect(await dimming()).toEqual(['0.3', '1']);

  // The search is limited to the comparison, where `first` is the left column, the one that is
  // emptied and filled again below.
  await chooseStyle(page, 'Hunter', compare.getByRole('button', { name: 'CHEMISTRY', exact: true }).first());
  await button(page, /^Remove/)
    .first()
    .click();
  await pick(special);
  // Both columns now hold the same card, so the kept style alone puts the left one 8 ahead and
  // moves the dimming to the right.
  await expect
    .poll(accelerations)
    .toEqual([`Acceleration +8 ${special.acceleration + 8}`, `Acceleration ${special.acceleration}`]);
  expect(await dimming()).toEqual(['1', '0.3']);
});

test('a guest shares a link with a picture of the card, and is told when the upload fails', async () => {
  const { page } = await openDetails({ permissions: ['clipboard-read', 'clipboard-write'] });
  async function share(way: string) {
    await button(page, 'Share').click();
    await page.getByRole('dialog').getByRole('button', { name: way }).click();
  }

  await share('Post');
  await sees(page, 'Log into Kovira');
  await button(page, 'Cancel').click();
  // Makes the upload of the picture fail, so that the first attempt to share ends in a message;
  // the next attempt has to work.
  stage.server.faults.add({ path: '/files', method: 'PUT', status: 500 });
  await share('Share');
  await sees(page, 'Something went wrong..');

  await share('Share');
  await sees(page, 'Link copied');
  // There is no filter, so this relies on the table's first row being the link that was just
  // shared.
  const { link, imageUrl } = stage.server.services.db.get<{ link: string; imageUrl: string }>(
    'SELECT * FROM short_links',
  )!;
  expect(link).toContain(`playerId=${base.id}&season=${season}`);
  const picture = sharp(await (await fetch(new URL(imageUrl, stage.server.url))).arrayBuffer());
  // Without the card, the picture would be nearly black.
  expect((await picture.stats()).channels[0]!.stdev).toBeGreaterThan(40);
});

test("a card's posts load page by page and open as a feed, and the tab is remembered", async () => {
  // The card with the most posts is taken, so that there is a second page to load.
  const { id, postsCount } = stage.server.services.db.get<{ id: string; postsCount: number }>(
    `SELECT id, postsCount FROM players WHERE season = '${season}' ORDER BY postsCount DESC`,
  )!;
  const { page } = await openDetails({}, id);
  await button(page, `Player Posts, ${postsCount}`).click();
  await tab(page, 'Recent').click();
  await goBack(page);

  // Set up before the scroll that causes the request, which could otherwise be missed. Other
  // queries are tested as an empty text and never match.
  const secondPage = page.waitForRequest((request) =>
    /"offset":18/.test(request.postData()?.includes('PLAYER_RECENT_POSTS_GRID') ? request.postData()! : ''),
  );
  // 'Recent' isn't clicked again here, yet the awaited query and the feed opened below both belong
  // to that tab.
  await button(page, `Player Posts, ${postsCount}`).click();
  await button(page, 'Post').first().waitFor();
  await wheel(page, 600);
  await secondPage;
  await button(page, 'Post').first().click();
  await screen(page, 'recentPlayerPosts').waitFor();
});

test('a double click opens the career once and selects no text, and the career opens the chosen card', async () => {
  const { page } = await openDetails();
  await button(page, 'CAREER').dblclick();
  await page.getByRole('heading', { name: `Season ${season}` }).waitFor();
  expect(await page.getByTestId('screen-seasons').count()).toBe(1);
  // A caret or no selection is fine; 'Range' would mean that the double click had marked text.
  expect(await page.evaluate(() => getSelection()?.type)).not.toBe('Range');

  await button(page, `${special.fullname} ${special.rating} ${special.position}`).first().click();
  await tab(page, 'Attributes').click();
  await expect.poll(() => words(paceLines(page).nth(1))).toBe(`Acceleration ${special.acceleration}`);
});

test('a failed load is retried, and an unknown id shows a message', async () => {
  // The test itself never asks for another load, so finding the version's icon below means that
  // the app retried.
  failNextLoad();
  const { page, open } = await openDetails();
  await versionIcon(page, special).click();

  await open('playerDetails', paramsOf('nobody'));
  await sees(page, 'Player not found');
  expect(await page.getByRole('heading', { name: base.fullname }).count()).toBe(0);
});

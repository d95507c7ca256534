/*
 * Fetches the article pages as a stranger and checks their content, their links, the form of
 * errors and the prices.
 */
import { expect, test } from 'vitest';

import { serverForEachTest } from '../testing/serverForEachTest.ts';

const { stranger, services } = await serverForEachTest();
const pageAt = async (path: string) => (await stranger.fetch(path)).text();

// prettier-ignore
const paths = [
  '/terms', '/privacypolicy', '/user_cards', '/coins', '/fantasy_squad', '/summer_fest', '/verification',
  '/tutorial', '/own_card', '/credits',
];

test.each(paths)('%s is a complete page, and its links work', async (path) => {
  const page = await pageAt(path);
  expect(page).toContain('<h2>');
  // Traces of a missing value, a failed calculation or an object put into text.
  expect(page).not.toMatch(/undefined|NaN|\[object/);
  // Takes links and CSS urls that start with a slash, which includes the fonts but not other
  // sites.
  for (const [, link] of page.matchAll(/(?:href="|url\()(\/[^")]*)/g))
    expect((await stranger.fetch(link!)).status, link).toBe(200);
});

test('an error is a page for a browser, and JSON for a script', async () => {
  const typeFor = async (accept: string) =>
    (await stranger.fetch('/nowhere', { headers: { accept } })).headers.get('content-type');
  expect([await typeFor('text/html'), await typeFor('*/*')]).toEqual([
    'text/html; charset=utf-8',
    'application/json',
  ]);
});

test('prices follow the settings', async () => {
  services.settings.write({ nameChangePrice: 1234, tax: 0.07 });
  expect(await pageAt('/coins')).toContain('1,234 coins');
  // 0.07 * 100 is 7.000000000000001, which toLocaleString rounds to 7.
  expect(await pageAt('/fantasy_squad')).toContain('>7%<');
});

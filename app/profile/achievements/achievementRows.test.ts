import { expect, test } from 'vitest';

import { setUpDates } from '../../i18n/dates';
import { monthRankImage, trophyImage, weekRankImage } from '../../social/people/trophies';
import {
  achievementPicture,
  type AchievementRecord,
  achievementTexts,
  divisionsList,
  ranksList,
} from './achievementRows';

setUpDates('en');
const created = { formatted: new Date(Date.now() - 3 * 3_600_000).toISOString() };

test.each<[Partial<AchievementRecord> & { type: string }, string, object]>([
  [{ type: 'wl', rank: 105, description: 'kovira', created }, 'GOLD 2 (Kovira rank)', { rank: 105 }],
  [{ type: 'wl', rank: 7, description: 'squad', created }, 'TOP 7 (Squad rank)', { rank: 7 }],
  [{ type: 'wl', rank: null, description: 'squad' }, 'BRONZE 3', { rank: 112 }],
  [{ type: 'sb', rank: 101 }, 'ELITE 1', { rank: 112 }],
  [{ type: 'rivals', division: 3 }, '', { rank: 112 }],
  [
    { type: 'weekUser', rank: 2, description: 'Week' },
    'Week',
    { source: weekRankImage({ type: '', rank: 2 }) },
  ],
  [
    { type: 'monthUser', rank: 1, description: 'Month' },
    'Month',
    { source: monthRankImage({ type: '', rank: 1 }) },
  ],
  [
    { type: 'monthPost', image: '', description: 'Best' },
    'Best',
    { source: trophyImage({ type: 'monthPost' }) },
  ],
  [
    { type: 'monthPost', image: 'http://a/b.png', description: 'Best' },
    'Best',
    { source: { uri: 'http://a/b.png' } },
  ],
])('the row of %o reads "%s"', (fields, title, picture) => {
  const item = { id: '1', description: '', ...fields };
  expect(achievementTexts(item)).toEqual({ title, subtitle: item.created ? '3h ago' : '' });
  expect(achievementPicture(item)).toEqual(picture);
});

test('the choices run from the lowest to the highest', () => {
  const [ranks, divisions] = [ranksList('sb'), divisionsList()];
  expect([ranks.length, ranks[0], ranks.at(-1)?.rank]).toEqual([
    13,
    { id: '112', type: 'sb', description: '', rank: 112 },
    100,
  ]);
  expect(divisions.map(({ division }) => division)).toEqual([10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
});

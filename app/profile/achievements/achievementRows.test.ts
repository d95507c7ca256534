import { expect, test } from 'vitest';

import { monthRankImage, trophyImage, weekRankImage } from '../../social/people/trophies';
import {
  achievementPicture,
  type AchievementRecord,
  achievementTitle,
  divisionsList,
  ranksList,
} from './achievementRows';

const created = { formatted: '2026-01-01T00:00:00.000Z' };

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
  expect(achievementTitle(item)).toBe(title);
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

/*
 * Checks the grouping of cards into rows and the merging of old seasons with the server's.
 */
import { expect, test } from 'vitest';

import { convertToSeasonRows, withOldSeasons } from './seasonRows';

// Season 24 has four cards, so it fills a row of three and starts another. Seasons compare as
// strings, and letters sort after digits, so KOVIRA24 leads.
test('each season has one heading, the latest first, however its cards are spread', () => {
  const cards = ['24', '24', '25', '24', 'KOVIRA24', '24'].map((season, id) => ({ id, season }));
  const rows = convertToSeasonRows(cards);
  expect(rows.map((item) => ('row' in item ? item.row.map(({ id }) => id) : item.title))).toEqual([
    'Season KOVIRA24',
    [4],
    'Season 25',
    [2],
    'Season 24',
    [0, 1, 3],
    [5],
  ]);
  // The list uses the ids as keys, so two rows must not share one.
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length);
});

// The match is by id, so the server's own name for season 18 stays.
test("an old season that the server lists isn't added again", () => {
  const seasons = withOldSeasons([{ id: '18', name: 'Classic', current: false }]);
  expect(seasons.map(({ name }) => name).join()).toBe(
    'Classic,FUT17,FUT16,FUT15,FUT14,FUT13,FUT12,FUT11,FUT10',
  );
});

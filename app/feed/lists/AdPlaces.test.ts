import { expect, test } from 'vitest';

import { AdPlaces } from './AdPlaces';

const posts = [0, 1, 2, 3, 4, 5, 6].map((id) => ({ id: `P${id}` }));

test.each([
  [[], 'P0 A P1 P2 A P3 P4 A P5 P6'],
  [['P0'], 'P0 P1 P2 A P3 P4 A P5 P6'],
  [['P2', 'P1', 'gone'], 'P0 P1 P2 P3 P4 A P5 P6'],
])('an ad that loads after %j were seen is placed below them', (seen, expected) => {
  const places = new AdPlaces();
  for (const id of seen) places.noteSeen({ id });
  expect(places.rows(posts, [2, 1], [])).toEqual(posts);
  const rows = places.rows(posts, [2, 1], [{ id: 'A' }]);
  expect(rows.map(({ id }) => id).join(' ')).toBe(expected);
});

/*
 * Checks the chart's calculations as plain functions, without rendering anything.
 */
import { expect, test } from 'vitest';

import { axisValues, labelledPoints, nearestIndex, placePoints } from './chartGeometry';

const plot = { width: 300, height: 100 };
const pointsOf = (...values: number[]) => values.map((value) => ({ value, date: '' }));

// In the first case the spread is 3,450, so the unit is 1,000 and the bottom 12,000. Half of the
// remaining 3,750 rounds up to sections of 2,000.
test.each([
  { prices: [12_300, 15_750, 14_000], axis: [16_000, 14_000, 12_000] },
  { prices: [200, 1_250_000], axis: [1_400_000, 700_000, 0] },
  { prices: [1000, 1000], axis: [1050, 1000, 950] },
  { prices: [0], axis: [20, 10, 0] },
])('the axis of $prices reads $axis', ({ prices, axis }) => {
  expect(axisValues(prices)).toEqual(axis);
});

test('points are scaled to the plot, and a single one is in the middle', () => {
  expect(placePoints(pointsOf(100, 300, 200), plot)).toMatchObject([
    { x: 0, y: 100 },
    { x: 150, y: 0 },
    { x: 300, y: 50 },
  ]);
  expect(placePoints(pointsOf(1000), plot)).toMatchObject([{ x: 150, y: 50 }]);
});

// Five points give a step of 5 / 4 rounded up, 2, hence three labels.
test.each([
  [1, [0]],
  [4, [0, 1, 2, 3]],
  [5, [0, 2, 4]],
  [10, [0, 3, 6, 9]],
])('of %d points, %o have a date', (count, labelled) => {
  expect(labelledPoints([...Array(count).keys()])).toEqual(labelled);
});

// Four points over 300 are 100 apart, so the pointer changes from the first to the second at 50.
test('the pointer snaps to the nearest point and stops at the ends', () => {
  expect([-40, 49, 51, 900].map((x) => nearestIndex(x, 300, 4))).toEqual([0, 0, 1, 3]);
});

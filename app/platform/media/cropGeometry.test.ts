import { expect, test } from 'vitest';

import { dragCorner, firstFrame, fitInside, moveFrame, wholePixels } from './cropGeometry';

const picture = { width: 400, height: 200 };
const frame = { x: 100, y: 50, width: 100, height: 100 };
const rect = (x: number, y: number, width: number, height: number) => ({ x, y, width, height });

test('the first frame is the largest of its shape, in the middle', () => {
  expect(firstFrame(picture)).toEqual(rect(0, 0, 400, 200));
  expect(firstFrame(picture, 1)).toEqual(rect(100, 0, 200, 200));
  expect(firstFrame(picture, 4)).toEqual(rect(0, 50, 400, 100));
});

test('a moved frame stops at the edges', () => {
  expect(moveFrame(frame, 999, -999, picture)).toEqual(rect(300, 0, 100, 100));
});

test.each([
  ['freely', { x: 1, y: 1 }, 30, -20, undefined, rect(100, 50, 130, 80)],
  ['out of the picture', { x: -1, y: -1 }, -999, -999, undefined, rect(0, 0, 200, 150)],
  ['past the opposite corner', { x: -1, y: 1 }, 999, -999, undefined, rect(180, 50, 20, 20)],
  ['with a fixed shape', { x: 1, y: -1 }, 40, 0, 1, rect(100, 30, 120, 120)],
  ['with a fixed shape out of the picture', { x: 1, y: 1 }, 999, 999, 1, rect(100, 50, 150, 150)],
] as const)('a corner dragged %s', (_, corner, dx, dy, ratio, expected) => {
  expect(dragCorner(frame, corner, dx, dy, { picture, ratio, smallestSide: 20 })).toEqual(expected);
});

test('rounding never leads outside the picture', () => {
  expect(wholePixels(rect(299.5, 0.4, 100.5, 199.6), picture)).toEqual(rect(299, 0, 101, 200));
});

test('fitting keeps the shape and never enlarges', () => {
  expect(fitInside(picture, { width: 100, height: 100 })).toEqual({ width: 100, height: 50 });
  expect(fitInside(picture, { width: 999, height: 999 })).toEqual(picture);
  expect(fitInside(picture, {})).toEqual(picture);
});

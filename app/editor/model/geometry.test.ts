import { expect, test } from 'vitest';

import {
  centerRect,
  cloneItemFrame,
  fitRect,
  identityTransform,
  newFrame,
  safeRect,
  transformRect,
} from './geometry';

const rect = (x: number, y: number, width: number, height: number) => ({ x, y, width, height });
const frame = rect(10, 10, 100, 50);

test.each([
  [{ x: 5, y: -5 }, rect(15, 5, 100, 50)],
  [{ scale: 2, scaleY: 0.5 }, rect(-40, 10, 200, 50)],
  [{ scaleX: -1, rotation: 1 }, frame],
])('the box of a layer under %o', (change, box) => {
  expect(transformRect(frame, { ...identityTransform(), ...change })).toEqual(box);
});

test('frames are centred, resized about their centre and copied aside', () => {
  expect(centerRect({ width: 300, height: 200 }, frame)).toEqual(rect(100, 75, 100, 50));
  expect(newFrame(frame, { width: 40, height: 70 })).toEqual(rect(40, 0, 40, 70));
  expect(cloneItemFrame(frame)).toEqual(rect(30, 30, 100, 50));
});

test.each([
  [400, 200, { height: 100, width: 50 }],
  [200, 400, { height: 50, width: 100 }],
  [80, 40, { height: 80, width: 40 }],
])('a picture %d high and %d wide is fitted into 100', (height, width, fitted) => {
  expect(fitRect(height, width, 100)).toEqual(fitted);
});

test.each([
  ['stays where it covers', 20, 4, rect(-30, -50, 200, 200), true],
  ['stops at the left edge', 90, 4, rect(0, -50, 200, 200), true],
  ['stops at the right edge', -90, 4, rect(-100, -50, 200, 200), true],
  ['is centred when too small', 90, 1, rect(25, 25, 50, 50), false],
])('a panned picture %s', (_, x, scale, expected, safe) => {
  expect(safeRect(rect(25, 25, 50, 50), x, 0, scale, rect(0, 0, 100, 100))).toEqual({ rect: expected, safe });
});

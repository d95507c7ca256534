/*
 * Checks the pure geometry of the overlay with exact numbers: the backdrop's path and the
 * tooltip's place.
 */
import { expect, test } from 'vitest';

import { placeTooltip, roundedRectangleSvgPath } from './spotlight';

// The straight parts lose both corners: 100 - 6 = 94 and 40 - 6 = 34.
test('the hole is the rectangle of the target, with round corners', () => {
  expect(roundedRectangleSvgPath({ x: 10, y: 20, width: 100, height: 40 }, { width: 400, height: 800 })).toBe(
    'M 0 0 H 400 V 800 H 0 V 0 Z M 13 20 Z h 94 a 3 3 0 0 1 3 3 v 34 a 3 3 0 0 1 -3 3 ' +
      'h -94 a 3 3 0 0 1 -3 -3 v -34 a 3 3 0 0 1 3 -3 z',
  );
});

// The top may range from 40 + 12 = 52 to 800 - 30 - 12 - 120 = 638. In the second row, below would
// be 752, so the tooltip goes above: 700 - 12 - 120 = 568. Where neither side fits, the place is
// clamped and has no arrow.
test.each([
  ['in the top left corner', [0, 50, 20], { left: 12, top: 82, arrow: { edge: 'top', x: 20 } }],
  ['in the bottom right corner', [380, 700, 40], { left: 78, top: 568, arrow: { edge: 'bottom', x: 320 } }],
  ['that fills the screen', [0, 60, 700], { left: 78, top: 638 }],
  ['below the screen', [0, 2000, 20], { left: 12, top: 638 }],
  ['above the screen', [0, -500, 20], { left: 12, top: 52 }],
])('the tooltip of a target %s stays inside the safe area', (_, [x = 0, y = 0, size = 0], place) => {
  const target = { x, y, width: size, height: size };
  expect(placeTooltip(target, 120, { width: 430, height: 800 }, { top: 40, bottom: 30 })).toEqual(place);
});

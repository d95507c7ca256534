import { expect, test } from 'vitest';

import { FITTED, moved, transformOf } from './placement';

test.each([
  [1, 5, 2],
  [1, 0.1, 0.6],
  [2, 0.5, 1],
  [0.6, 2, 1.2],
])('a picture at scale %d, pinched by %d, ends at scale %d', (scale, pinch, result) => {
  expect(moved({ ...FITTED, scale }, { dx: 0, dy: 0, scale: pinch }, 200)).toEqual({
    ...FITTED,
    scale: result,
  });
});

test('in the larger file the picture moves as far as the finger did on the screen, and grows around its centre', () => {
  const placement = moved(FITTED, { dx: 20, dy: -50, scale: 2 }, 200);
  expect(transformOf(placement, { width: 600, height: 900 })).toEqual([
    { translateX: 60 - 300 },
    { translateY: -150 - 450 },
    { scale: 2 },
  ]);
});

/*
 * Checks the colour fallback and the timing of the flight. The pieces are random, so the tests
 * assert only what holds for every random value.
 */
import { expect, test } from 'vitest';

import { confettiColors, makePieces, pieceAt } from './confettiFlight';

test.each([
  [{ startColor: 'red', centerColor: 'gold', endColor: 'blue' }, ['red', 'gold', 'blue']],
  [{ startColor: 'red', centerColor: null, endColor: 'blue' }, ['red', 'blue']],
  [{ startColor: null, centerColor: '', endColor: null }, ['#FFFFFF']],
])('the confetti of %o', (design, colors) => {
  expect(confettiColors(design)).toEqual(colors);
});

test('three bursts go off in turn, from the left, the right and the top, and then fall', () => {
  const pieces = makePieces(['red'], { width: 400, height: 800 });
  const seenAt = (ms: number) => pieces.filter((piece) => pieceAt(piece, ms).opacity > 0).length;
  // The bursts start after 200, 600 and 900 ms with 20, 20 and 60 pieces, hence the running totals
  // 0, 20, 40 and 100.
  expect([100, 500, 800, 1000, 6000].map(seenAt)).toEqual([0, 20, 40, 100, 100]);
  expect([0, 20, 40].map((index) => pieceAt(pieces[index]!, 0))).toMatchObject([
    { x: 0, y: 200 },
    { x: 400, y: 200 },
    { x: 200, y: 0 },
  ]);
  // By 3000 ms the last throw has ended (900 + 1400 = 2300), so only the fall still moves a piece
  // vertically.
  expect(pieces.every((piece) => pieceAt(piece, 5000).y > pieceAt(piece, 3000).y)).toBe(true);
});

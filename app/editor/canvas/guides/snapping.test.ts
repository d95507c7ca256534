/*
 * Checks the snapping rules through real anchors, so the numbers cover both how the lines are laid
 * out and how one is chosen. The `snap` helper moves a box 50 wide and high as layer 1, and
 * flattens the result to the x offset, the y offset and the ids of the lines hit.
 */
import { expect, test } from 'vitest';

import { identityTransform } from '../../model/geometry';
import { anchorsOf } from './anchors';
import { snapMove, snapRotation } from './snapping';

const panel = { width: 400, height: 600 };
/**
 * At y 400 to 420 these layers are out of reach of the default box at 100 to 150, so only x can
 * snap.
 */
const layer = (id: string, x: number, width: number) => ({
  id,
  frame: { x, y: 400, width, height: 20 },
  trans: identityTransform(),
});

function snap(x: number, velocityX: number, layers = [layer('12', 60, 40)], y = 100) {
  const { offset, lines } = snapMove(
    '1',
    { x, y, width: 50, height: 50 },
    { x: velocityX, y: 0 },
    anchorsOf(panel, 7, layers),
  );
  return [offset.x, offset.y, ...lines.map(({ id }) => id)];
}

test('a canvas has the lines of its panel, and six for the moved and scaled box of each layer', () => {
  const moved = {
    ...layer('7', 10, 100),
    trans: { ...identityTransform(), x: 100, scale: 2, scaleX: -1, rotation: 1 },
  };
  // Scaling keeps the centre: x is 10 + 50 + 100 = 160 with a width of 200, hence 60 and 260.
  // Mirroring and rotation don't alter the box.
  const lines = (margin: number, vertical: boolean) =>
    anchorsOf(panel, margin, [moved]).flatMap((line) => (line.vertical === vertical ? [line.at] : []));
  expect(lines(7, true)).toEqual([200, 7, 393, 60, 260, 160]);
  expect(lines(7, false)).toEqual([300, 7, 593, 390, 430, 410]);
  expect(lines(0, true)).toEqual([200, 60, 260, 160]);
});

// The limits are exclusive: at speed 5 the range is 2, so a gap of exactly 2 doesn't snap.
test.each([
  [1.5, 5, true],
  [2, 5, false],
  [2.5, 10, true],
  [2.5, -20, true],
  [4, 20, false],
  [4, -40, true],
  [6, 40, false],
  [0.5, 50, false],
])('an edge %d from a line, moving at %d a second, snaps: %s', (gap, velocity, snaps) => {
  expect(snap(100 + gap, velocity)).toEqual(snaps ? [gap, 0, '12-right'] : [0, 0]);
});

test('edges and centre snap, each axis by its own speed, and never to the own lines', () => {
  expect(snap(344, 0)).toEqual([1, 0, 'right']);
  expect(snap(174, 0, [], 276)).toEqual([-1, 1, 'center-vertical', 'center-horizontal']);
  expect(snap(174, 60, [], 276)).toEqual([0, 1, 'center-horizontal']);
  expect(snap(101, 0, [layer('1', 60, 40)])).toEqual([0, 0]);
});

test('the line with the smallest signed offset wins, and among equal ones the first', () => {
  // The offsets are 2 and -4. The negative one wins although its line is further away.
  expect(snap(102, 30, [layer('2', 100, 200), layer('3', 106, 200)])).toEqual([-4, 0, '3-left']);
  expect(snap(8, 0, [layer('2', 7, 200)])).toEqual([1, 0, 'left']);
});

// `toBe` tells -0 from 0, so the case of -0.03 also checks the sign of the zero.
test.each([
  [(87 * Math.PI) / 180, 0.1, Math.PI / 2],
  [2 * Math.PI + 0.03, 0.1, 2 * Math.PI],
  [-Math.PI / 2 - 0.05, -0.1, -Math.PI / 2],
  [-0.03, 0, 0],
  [0.1, 0, undefined],
  [Math.PI / 2, -0.8, undefined],
])('a rotation of %d at %d a second snaps to %s', (rotation, velocity, caught) => {
  expect(snapRotation(rotation, velocity)).toBe(caught);
});

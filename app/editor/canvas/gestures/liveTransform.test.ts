import { expect, test } from 'vitest';

import { identityTransform, type Point, rotate, type Transform, transformRect } from '../../model/geometry';
import { gripAt, moveGrip } from './grip';
import { atRest, type LiveTransform, pullBar, pullDot, resizedFrame } from './liveTransform';

const layer = (trans: Partial<Transform>) =>
  atRest('1', { x: 0, y: 0, width: 200, height: 100 }, { ...identityTransform(), ...trans }, 0);

test.each([
  ['on top of an earlier stretch', { scaleY: 2 }, 'top', 0, -50, { scaleY: 3 }],
  ['by the visible size of a scaled layer', { scale: 0.1 }, 'right', 10, 0, { scaleX: 1.5 }],
  ['along the edge of a turned layer', { rotation: Math.PI / 2 }, 'right', 0, 100, { scaleX: 1.5 }],
  ['into the mirror image', {}, 'left', 300, 0, { scaleX: -0.5 }],
  ['never to nothing', {}, 'bottom', 0, -100, { scaleY: 0.05 }],
  ['nor to a mirrored nothing', {}, 'bottom', 0, -101, { scaleY: -0.05 }],
] as const)('a dot stretches %s', (_, trans, edge, x, y, stretch) => {
  expect(pullDot(layer(trans), edge, { x, y })).toEqual(stretch);
});

/** The middle of an edge on the panel. */
function middleOf(edge: 'top' | 'bottom' | 'left' | 'right', live: LiveTransform) {
  const { x, y, width, height } = transformRect(resizedFrame(live), live);
  const outwards = { top: [0, -1], bottom: [0, 1], left: [-1, 0], right: [1, 0] }[edge];
  const way = rotate((outwards[0]! * width) / 2, (outwards[1]! * height) / 2, live.rotation);
  return { x: x + width / 2 + way.x, y: y + height / 2 + way.y };
}

test.each([
  ['right', 'left', {}],
  ['right', 'left', { rotation: 2, scale: 3, scaleX: -0.5, x: 9 }],
  ['top', 'bottom', { rotation: Math.PI / 2, scale: 0.5, y: 7 }],
] as const)('the bar at the %s follows the finger, and the %s edge stays: %j', (bar, other, trans) => {
  const before = layer(trans);
  const [from, fixed] = [middleOf(bar, before), middleOf(other, before)];
  const finger = { x: 1.4 * from.x - 0.4 * fixed.x, y: 1.4 * from.y - 0.4 * fixed.y };
  const after = { ...before, ...pullBar(before, bar, { x: finger.x - from.x, y: finger.y - from.y }) };
  const near = ({ x, y }: Point) => ({ x: expect.closeTo(x), y: expect.closeTo(y) });
  expect([middleOf(bar, after), middleOf(other, after)]).toEqual([near(finger), near(fixed)]);
});

test('a bar leaves at least 20 points', () => {
  expect(pullBar(layer({}), 'right', { x: -500, y: 0 })).toMatchObject({ right: -180 });
  expect(pullBar(layer({ scale: 0.5 }), 'top', { x: 0, y: 500 })).toMatchObject({ top: 60 });
});

const fingers = (spread: number, angle = 0) => [
  { x: 0, y: 0 },
  { x: spread * Math.cos(angle), y: spread * Math.sin(angle) },
];

test.each([
  [10, 300, 20],
  [0.01, 1, 0.002],
  [3, 0, 3],
])('a layer at scale %d, pinched from 100 to %d points, gets %d', (scale, spread, pinched) => {
  expect(moveGrip(gripAt(layer({ scale }), fingers(100), 0), fingers(spread), 16).scale).toBe(pinched);
});

test('two fingers turn a layer on past half a turn', () => {
  let grip = gripAt(layer({}), fingers(100), 0);
  for (const angle of [2, 4, 6]) grip = moveGrip(grip, fingers(100, angle), angle * 100);
  expect(grip.rotation).toBeCloseTo(6);
});

test('a steady finger is measured in points a second', () => {
  let grip = gripAt(layer({}), [{ x: 0, y: 0 }], 0);
  for (let time = 20; time <= 600; time += 20) grip = moveGrip(grip, [{ x: time * 0.04, y: 0 }], time);
  expect(grip.velocity.x).toBeCloseTo(40, 1);
});

import { expect, test } from 'vitest';

import { findDoubleTaps, SecondTaps } from './doubleTaps';

test('only the second half of a double tap on a place that has changed is dropped', () => {
  const taps = new SecondTaps();
  const repeats = findDoubleTaps();
  const dropped = (...tries: [time: number, x: number][]) =>
    tries.map(([time, x]) => taps.drops(repeats({ x, y: 50, time })));
  expect(dropped([0, 100], [200, 100])).toEqual([false, false]);
  taps.watch();
  expect(dropped([400, 110], [600, 100], [1100, 100], [1200, 100])).toEqual([true, true, false, false]);
  taps.watch();
  expect(dropped([1300, 300], [1400, 300])).toEqual([false, false]);
});

import { expect, test } from 'vitest';
import { SecondTaps } from './SecondTaps';

test('only the rest of a double tap on a place that has changed is dropped', () => {
  const taps = new SecondTaps();
  const isSecond = (time: number, x = 100) => taps.isSecond({ x, y: 50, time });
  expect([isSecond(0), isSecond(200)]).toEqual([false, false]);
  taps.watch();
  expect([isSecond(400, 110), isSecond(600), isSecond(1100), isSecond(1200)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  taps.watch();
  expect([isSecond(1300, 300), isSecond(1400, 300)]).toEqual([false, false]);
});

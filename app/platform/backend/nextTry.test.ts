import { expect, onTestFinished, test, vi } from 'vitest';

import { asLookout, atNextTry } from './nextTry';

test.each([
  ['the first tries', atNextTry, 0, [375, 500, 625]],
  ['later tries', atNextTry, 20, [22_500, 30_000, 37_500]],
  ["a lookout's later tries", asLookout, 20, [3000, 4000, 5000]],
])('%s of many apps are spread', (_, wait, triesMade, expected) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const chance = vi.spyOn(Math, 'random');
  onTestFinished(() => chance.mockRestore());
  const start = Date.now();
  const times: number[] = [];
  for (const value of [0, 0.5, 1]) {
    chance.mockReturnValue(value);
    wait(triesMade, () => times.push(Date.now() - start));
  }
  vi.runAllTimers();
  expect(times).toEqual(expected);
});

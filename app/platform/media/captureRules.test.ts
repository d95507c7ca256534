import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { type PictureState, untilShown } from './captureRules';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ['waits while pictures still arrive, however long all of them take', [10, 20, 30, 40], 40, 'shown'],
  [
    'gives up when no more pictures arrive',
    [10, 20, Infinity],
    35,
    'A picture of the view did not arrive in time',
  ],
])('a capture %s', async (_, arrivals, seconds, outcome) => {
  const start = Date.now();
  const states = () =>
    arrivals.map((arrival): PictureState => (Date.now() - start < arrival * 1000 ? 'loading' : 'shown'));
  const ended = vi.fn();
  untilShown(states).then(
    () => ended('shown'),
    ({ message }) => ended(message),
  );
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 500);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(ended).toHaveBeenCalledExactlyOnceWith(outcome);
});

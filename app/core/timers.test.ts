import { beforeEach, expect, test, vi } from 'vitest';

import { trackInteraction } from '../platform/interactions';
import { smoothTimer } from './timers';

const action = vi.fn();

beforeEach(() => {
  action.mockClear();
  vi.useFakeTimers();
});

test('it runs after the delay, never at once, unless it is cleared', () => {
  smoothTimer(action, 0, 'a', 1);
  clearTimeout(smoothTimer(action, 10, 'cleared'));
  expect(action).not.toHaveBeenCalled();
  vi.runAllTimers();
  expect(action.mock.calls).toEqual([['a', 1]]);
});

test('after the delay it waits for every running interaction', () => {
  const [endTransition, endGesture] = [trackInteraction(), trackInteraction()];
  smoothTimer(action, 100);
  vi.advanceTimersByTime(500);
  endTransition();
  endTransition();
  vi.advanceTimersByTime(500);
  expect(action).not.toHaveBeenCalled();
  endGesture();
  vi.advanceTimersByTime(1);
  expect(action).toHaveBeenCalledOnce();
});

test('an interaction that never ends does not block it forever', () => {
  trackInteraction();
  smoothTimer(action, 0);
  vi.runAllTimers();
  expect(action).toHaveBeenCalledOnce();
});

import { expect, onTestFinished, test, vi } from 'vitest';

import type { AppStateStatus } from '../device/appState';
import { afterTimeInFront } from '../device/timeInFront';
import { Listeners } from '../Listeners';
import { scheduleProbe, scheduleRetry, withRetry } from './retry';

const appStates = vi.hoisted(() => ({ onChange: vi.fn() }));
vi.mock('../device/appState', () => ({ appState: appStates }));
const appChanges = new Listeners<AppStateStatus>();
appStates.onChange.mockImplementation(appChanges.add);

test.each([
  ['first attempts', scheduleRetry, 0, [375, 500, 625]],
  ['later attempts', scheduleRetry, 20, [22_500, 30_000, 37_500]],
  ['later probes', scheduleProbe, 20, [3000, 4000, 5000]],
])('%s of many apps are spread over time', (_, wait, attempt, expected) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const chance = vi.spyOn(Math, 'random');
  onTestFinished(() => chance.mockRestore());
  const start = Date.now();
  const times: number[] = [];
  for (const value of [0, 0.5, 1]) {
    chance.mockReturnValue(value);
    wait(attempt, () => times.push(Date.now() - start));
  }
  vi.runAllTimers();
  expect(times).toEqual(expected);
});

test('time in the background does not count towards the time limit for retries', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const request = vi.fn(async () => 'response');
  request.mockImplementationOnce(async () => {
    appChanges.emit('background');
    vi.setSystemTime(Date.now() + 3_600_000);
    throw new Error('The connection was lost');
  });
  const lateAction = vi.fn();
  afterTimeInFront(2000, lateAction);
  const result = withRetry(1000, request);
  await vi.advanceTimersByTimeAsync(2000);
  expect(lateAction).not.toHaveBeenCalled();
  appChanges.emit('active');
  expect(await result).toBe('response');
  await vi.advanceTimersByTimeAsync(2000);
  expect(lateAction).toHaveBeenCalledOnce();
});

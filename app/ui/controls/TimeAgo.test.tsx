// @vitest-environment happy-dom
import { act } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';

import { setUpDates } from '../../i18n/dates';
import { draw, screen } from '../testDrawing';
import { Text } from './Text';
import { TimeAgo } from './TimeAgo';

test("a new post is never in the future when the device's clock is slow", () => {
  setUpDates('en');
  draw(<TimeAgo time={{ formatted: new Date(Date.now() + 60_000).toISOString() }} />);
  screen.getByText('0s ago');
});

test('a time updates itself without re-rendering its parent', () => {
  setUpDates('en');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const time = { formatted: new Date(Date.now() - 120_000).toISOString() };
  let drawn = 0;
  function Row() {
    drawn++;
    return (
      <Text>
        <TimeAgo time={time} />
      </Text>
    );
  }
  draw(<Row />);
  const drawnAtFirst = drawn;
  screen.getByText('2m ago');
  act(() => void vi.advanceTimersByTime(120_000));
  screen.getByText('4m ago');
  expect(drawn).toBe(drawnAtFirst);
});

// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { draw, fireEvent, screen } from '../testDrawing';
import { LoadFailure } from './Empty';

test('can be pressed again after a failed retry, but not during it', async () => {
  const onRetry = vi.fn(() => Promise.reject(new Error('offline')));
  draw(<LoadFailure message="No answer" onRetry={onRetry} />);
  const button = screen.getByRole('button');
  fireEvent.click(button);
  // This click comes while the first retry is pending, so the disabled button has to swallow it.
  fireEvent.click(button);
  expect(onRetry).toHaveBeenCalledTimes(1);
  // Keeps clicking until the rejected retry has enabled the button again; clicks before that don't
  // count.
  await expect.poll(() => fireEvent.click(button) && onRetry.mock.calls.length).toBe(2);
});

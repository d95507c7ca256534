import { expect, test, vi } from 'vitest';

import { sharingOptions } from './sharingOptions';

test('the template row is there only with its action', () => {
  const [a, b, c, d] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()] as const;
  const presses = (rows: ReturnType<typeof sharingOptions>) => rows.map(({ onPress }) => onPress);
  expect(presses(sharingOptions(a, b, c))).toEqual([a, b, c]);
  expect(presses(sharingOptions(a, b, c, d))).toEqual([a, b, c, d]);
});

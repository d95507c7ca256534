// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { enterScreen, type FocusTrail } from './focus';

test('a screen remembers its way back without holding on to controls that are gone', () => {
  const [first, second, third] = [1, 2, 3].map(() =>
    document.body.appendChild(document.createElement('button')),
  );
  const trail: FocusTrail = new Set();
  enterScreen(trail);
  for (const control of [first, second, first]) control!.focus();
  expect([...trail]).toEqual([second, first]);

  first!.remove();
  third!.focus();
  expect([...trail]).toEqual([second, third]);
});

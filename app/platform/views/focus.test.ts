// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { enterScreen, type FocusTrail } from './focus';

test('a screen remembers which controls had the focus, but not those that are gone', () => {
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

test('only users who navigate by keyboard get a lost focus back', async () => {
  const button = document.body.appendChild(document.createElement('button'));
  for (const [by, lands] of [
    [new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }), button],
    [new PointerEvent('pointerdown', { pointerType: 'mouse', bubbles: true }), document.body],
  ] as const) {
    button.focus();
    button.dispatchEvent(by);
    button.blur();
    await new Promise(requestAnimationFrame);
    expect(document.activeElement).toBe(lands);
  }
});

// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { draw, screen } from '../../ui/testDrawing';
import { MenuBar } from './MenuBar';

const barOf = (...titles: string[]) => (
  <MenuBar key={titles.join()} items={titles.map((title) => ({ title, onPress() {} }))} />
);

test('the keyboard goes on in the bar that takes the place of its own, but in no other', () => {
  const { rerender } = draw(barOf('Text', 'Shape'));
  expect(document.activeElement).toBe(document.body);
  screen.getByLabelText('Shape').focus();
  rerender(barOf('Close', 'Color'));
  expect(document.activeElement).toBe(screen.getByLabelText('Close'));
});

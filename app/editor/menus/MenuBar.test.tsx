// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { draw, screen } from '../../ui/testDrawing';
import { MenuBar } from './MenuBar';

const barOf = (...titles: string[]) => (
  <MenuBar key={titles.join()} items={titles.map((title) => ({ title, onPress() {} }))} />
);

test('a menu bar takes the focus over from the bar that it replaces, and from nothing else', () => {
  const { rerender } = draw(barOf('Text', 'Shape'));
  expect(document.activeElement).toBe(document.body);
  screen.getByLabelText('Shape').focus();
  rerender(barOf('Close', 'Color'));
  expect(document.activeElement).toBe(screen.getByLabelText('Close'));
});

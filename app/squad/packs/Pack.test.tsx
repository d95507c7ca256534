// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { draw, screen } from '../../ui/testDrawing';
import { Pack } from './Pack';

// Without cards `Pack` returns its placeholder early, so the button that sells everything must be
// missing as well. Otherwise it would offer a sale for 0 coins.
test('a page without cards offers none for sale', () => {
  const [onSell, onSendToSquad, onDetails, onQuickSell] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  draw(
    <Pack
      cards={[]}
      quickSellPrice={0}
      platform="ps"
      {...{ onSell, onSendToSquad, onDetails, onQuickSell }}
    />,
  );
  expect(screen.getByText('No cards yet')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

// @vitest-environment happy-dom
import { useLayoutEffect } from 'react';
import { expect, test, vi } from 'vitest';

import { draw } from '../../ui/testDrawing';
import { ModalLayer } from './ModalLayer';

const pressEscape = () => void document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));

test('Escape closes the topmost layer as soon as it is rendered', () => {
  const [closeLower, closeUpper] = [vi.fn(), vi.fn()];
  function Upper() {
    useLayoutEffect(pressEscape, []);
    return (
      <ModalLayer label="upper" onEscape={closeUpper}>
        {null}
      </ModalLayer>
    );
  }
  const Screen = ({ both }: { both: boolean }) => (
    <>
      <ModalLayer label="lower" onEscape={closeLower}>
        {null}
      </ModalLayer>
      {both && <Upper />}
    </>
  );
  const { rerender } = draw(<Screen both={false} />);
  rerender(<Screen both />);
  expect([closeLower, closeUpper].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  rerender(<Screen both={false} />);
  pressEscape();
  expect([closeLower, closeUpper].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

// @vitest-environment happy-dom
import { type ComponentType, type RefObject, useRef } from 'react';
import { expect, test, vi } from 'vitest';

import { draw, screen } from '../../ui/testDrawing';
import { FlashList } from './FlashList';

vi.mock('@shopify/flash-list', () => ({
  FlashList: ({
    CellRendererComponent: Cell,
    data,
  }: {
    CellRendererComponent: ComponentType<{ ref: RefObject<unknown> }>;
    data: object[];
  }) => <Cell ref={useRef(null)} {...data[0]} />,
}));

type Measured = HTMLElement & { __reactLayoutHandler(event: object): void };

test('a size that is reported late reaches the row that the view shows now', () => {
  const [before, now] = [vi.fn(), vi.fn()];
  const list = (onLayout: () => void) => (
    <FlashList data={[{ testID: 'row', onLayout }]} renderItem={() => null} />
  );
  const { rerender } = draw(list(before));
  const tellLate = screen.getByTestId<Measured>('row').__reactLayoutHandler;
  rerender(list(now));
  tellLate({});
  expect([before, now].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

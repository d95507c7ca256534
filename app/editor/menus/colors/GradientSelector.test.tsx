// @vitest-environment happy-dom
import { act, type ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';

import { setRootStore } from '../../../core/rootStore';
import { draw, fireEvent, screen } from '../../../ui/testDrawing';
import type { Gradient } from '../../model/backgrounds';
import type { ColorPickerModal } from './ColorPickerModal';
import { GradientSelector } from './GradientSelector';

let picker: ComponentProps<typeof ColorPickerModal>;
vi.mock('./ColorPickerModal', () => ({
  ColorPickerModal: (props: typeof picker) => void (picker = props),
}));
setRootStore({ profile: { recentColors: ['#333333', '#4CFF0B'] } } as never);

test('a gradient changes only where the user changes it, and there is one at once where there was none', () => {
  const onChange = vi.fn();
  const own: Gradient = { start: 'red', end: 'blue', colors: ['red', 'white', 'blue'], direction: 90 };
  const { rerender } = draw(<GradientSelector gradient={own} onGradientChange={onChange} />);
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.keyDown(screen.getByRole('slider'), { key: 'End' });
  expect(onChange.mock.lastCall).toEqual([{ ...own, direction: 180 }]);
  fireEvent.click(screen.getByLabelText('Last color'));
  act(() => picker.onDone('green'));
  expect(onChange.mock.lastCall).toEqual([{ ...own, end: 'green', colors: ['red', 'white', 'green'] }]);

  rerender(<GradientSelector key="other" gradient={undefined} onGradientChange={onChange} />);
  expect(onChange.mock.lastCall).toEqual([{ start: '#333333', end: '#4CFF0B', direction: 0 }]);
});

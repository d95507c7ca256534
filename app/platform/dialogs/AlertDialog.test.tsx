// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { draw } from '../../ui/testDrawing';
import { AlertDialog } from './AlertDialog';
import type { AlertButton } from './dialogRequests';

const cancel: AlertButton = { text: 'Cancel', style: 'cancel' };

test.each([
  { pressed: 'Cancel', buttons: [{ text: 'Save' }, cancel], cancelable: false, answer: 1 },
  { pressed: 'the only button', buttons: [{ text: 'OK' }], cancelable: false, answer: 0 },
  { pressed: 'neither of two choices', buttons: [{ text: 'Skip' }, { text: 'Never' }], cancelable: false },
  { pressed: 'no button', buttons: [{ text: 'Go on' }, cancel], cancelable: true },
])('an alert can always be left: Escape presses $pressed', ({ buttons, cancelable, answer }) => {
  const onAnswer = vi.fn();
  draw(<AlertDialog kind="alert" {...{ buttons, cancelable }} answer={onAnswer} />);
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  expect(onAnswer.mock.calls).toEqual([[answer]]);
});

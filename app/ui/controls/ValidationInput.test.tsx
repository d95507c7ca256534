// @vitest-environment happy-dom
import { useState } from 'react';
import { expect, test, vi } from 'vitest';

import { dialogs } from '../../platform/dialogs/dialogs';
import { uiPriority } from '../../platform/dialogs/uiPriority';
import { draw, fireEvent, screen } from '../testDrawing';
import { ValidationInput } from './ValidationInput';

test.each([
  { typed: 'assist_king', shown: 'assist_king', handedOn: 'assist_king', alerts: 0 },
  { typed: 'Titan', shown: 'Titan', handedOn: 'Titan', alerts: 0 },
  { typed: 'big ass', shown: 'big ass', handedOn: undefined, alerts: 0 },
  { typed: 'big ass!', shown: 'big ass', handedOn: undefined, alerts: 1 },
])('typing "$typed" letter by letter hands on $handedOn', ({ typed, shown, handedOn, alerts }) => {
  const alert = vi.spyOn(dialogs, 'alert').mockImplementation(() => {});
  alert.mockClear();
  const onChangeText = vi.fn();
  draw(<ValidationInput validator={Boolean} onChangeText={onChangeText} />);
  const field = screen.getByRole<HTMLInputElement>('textbox');

  for (const letter of typed) fireEvent.change(field, { target: { value: field.value + letter } });

  expect(field.value).toBe(shown);
  expect(onChangeText.mock.lastCall?.[0]).toBe(handedOn);
  expect(alert).toHaveBeenCalledTimes(alerts);

  // A user who leaves the field with a listed word sees the alert once.
  for (const _ of [1, 2]) fireEvent.blur(field);
  expect(alert).toHaveBeenCalledTimes(shown === 'big ass' ? 1 : 0);
});

test('the reason for a rejected text is shown until the text is valid', () => {
  draw(<ValidationInput validator={(text) => text.length <= 3} errorText="At most 3" />);
  const field = screen.getByRole('textbox');
  for (const typed of ['Anna', 'Ann']) {
    fireEvent.change(field, { target: { value: typed } });
    expect(!!screen.queryByText('At most 3')).toBe(typed === 'Anna');
  }
});

test('an update of the app waits while the field holds a typed text', () => {
  function Form() {
    const [name, setName] = useState<string | undefined>('Ann');
    return <ValidationInput validator={Boolean} value={name} onChangeText={setName} />;
  }
  draw(<Form />);
  const field = screen.getByRole('textbox');
  for (const typed of ['Anna', 'Ann']) {
    fireEvent.change(field, { target: { value: typed } });
    expect(uiPriority.isFree('ad')).toBe(typed === 'Ann');
  }
});

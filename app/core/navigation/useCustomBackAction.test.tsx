// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';

import { appInfo } from '../../platform/device/appInfo';
import { keyboard } from '../../platform/keyboard/keyboard';
import { useCustomBackAction, type RemovableScreen } from './useCustomBackAction';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
vi.useFakeTimers();

function openScreen(system: typeof appInfo.system) {
  appInfo.system = system;
  let beforeRemove: Parameters<RemovableScreen['addListener']>[1] | undefined;
  const left = vi.fn();
  const navigation: RemovableScreen = {
    addListener(_, listener) {
      beforeRemove = listener;
      return () => {};
    },
    dispatch(action) {
      const preventDefault = vi.fn();
      beforeRemove?.({ data: { action }, preventDefault });
      if (preventDefault.mock.calls.length === 0) left();
    },
  };
  function Screen() {
    useCustomBackAction(navigation);
    return null;
  }
  act(() => createRoot(document.createElement('div')).render(<Screen />));
  return { left, pressBack: () => navigation.dispatch({ type: 'GO_BACK' }) };
}

test('on Android the keyboard closes first, and two presses leave once', () => {
  const dismissed = vi.spyOn(keyboard, 'dismiss');
  const { left, pressBack } = openScreen('android');
  pressBack();
  pressBack();
  vi.advanceTimersByTime(399);
  expect(dismissed).toHaveBeenCalledOnce();
  expect(left).not.toHaveBeenCalled();
  vi.runAllTimers();
  expect(left).toHaveBeenCalledOnce();
});

test('on iOS nothing is delayed', () => {
  const { left, pressBack } = openScreen('ios');
  pressBack();
  expect(left).toHaveBeenCalledOnce();
});

// @vitest-environment happy-dom
import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { setBoolean } from '../../../../core/storage';
import { dialogs } from '../../../../platform/dialogs/dialogs';
import { syncStorage } from '../../../../platform/storage/syncStorage';
import { draw, fireEvent, screen } from '../../../../ui/testDrawing';
import { LightModeNotification } from './LightModeNotification';

const alert = vi.spyOn(dialogs, 'alert');
beforeEach(() => void alert.mockReset().mockImplementation(() => {}));

function showBar() {
  const modes: string[] = [];
  const { unmount } = draw(<LightModeNotification modeChanged={(mode) => modes.push(mode)} />);
  return { modes, unmount };
}

const tap = (mode: string) =>
  fireEvent.click(screen.getByText(new RegExp(`^${mode} mode is currently active`)));
const choose = (label: string) =>
  act(() => alert.mock.lastCall![2]!.find(({ text }) => text === label)!.onPress!());

test('both buttons of the alert switch the mode, and one turns the alert off for good', () => {
  const { modes, unmount } = showBar();
  tap('Light');
  expect(modes).toEqual(['light']);
  choose('OK');
  tap('Pro');
  choose("Don't show this again");
  tap('Light');
  expect(modes).toEqual(['light', 'pro', 'light', 'pro']);

  unmount();
  const later = showBar();
  tap('Pro');
  expect(later.modes).toEqual(['pro', 'light']);
  expect(alert).toHaveBeenCalledTimes(2);
});

test('an unknown stored mode counts as pro', () => {
  syncStorage.set('cardEditorMode', 'expert');
  setBoolean('dontShowAgain', true);
  const { modes } = showBar();
  tap('Pro');
  expect(modes).toEqual(['pro', 'light']);
});

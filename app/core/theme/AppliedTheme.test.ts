import { beforeEach, expect, test, vi } from 'vitest';

import type { ColorScheme } from '../../platform/device/colorScheme';
import { AppliedTheme } from './AppliedTheme';
import type { ThemeChoice } from './themes';

beforeEach(() => void vi.useFakeTimers());

type Listener = (scheme: ColorScheme | undefined) => void;

function setUp(scheme: ColorScheme | undefined, stored?: ThemeChoice) {
  const listeners = new Set<Listener>();
  const store = { getTheme: vi.fn(async () => stored), setTheme: vi.fn(async () => {}) };
  const theme = new AppliedTheme(
    {
      current: () => scheme,
      onChange: (listener) => {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    },
    store,
  );
  const switchDevice = (next: ColorScheme) => listeners.forEach((listener) => listener(next));
  return { theme, store, listeners, switchDevice };
}

test.each([
  ['dark', undefined, 'dark'],
  ['dark', 'system', 'dark'],
  ['dark', 'light', 'light'],
  [undefined, 'system', 'light'],
] as const)('a %s device with the choice %s starts %s', async (scheme, stored, expected) => {
  const { theme } = setUp(scheme, stored);
  await theme.restore();
  expect(theme.name).toBe(expected);
});

test('follows the device 800 ms after its last change', async () => {
  const { theme, switchDevice } = setUp('light');
  await theme.restore();
  switchDevice('dark');
  vi.advanceTimersByTime(500);
  switchDevice('dark');
  vi.advanceTimersByTime(799);
  expect(theme.name).toBe('light');
  vi.advanceTimersByTime(1);
  expect(theme.name).toBe('dark');
});

test('a fixed choice cancels a pending change and stops following the device', async () => {
  const { theme, listeners, switchDevice } = setUp('light');
  await theme.restore();
  await theme.choose('system');
  expect(listeners.size).toBe(1);
  switchDevice('dark');
  await theme.choose('light');
  vi.runAllTimers();
  expect([theme.name, listeners.size]).toEqual(['light', 0]);
});

test('when a fixed choice ends, a phone reports its own scheme a moment later, which applies at once', async () => {
  let reported: ColorScheme | undefined = 'light';
  let listener: Listener | undefined;
  const impose = vi.fn((scheme = 'light' as const) => setTimeout(() => listener?.((reported = scheme)), 20));
  const onChange = (next: Listener) => {
    listener = next;
    return () => void (listener = undefined);
  };
  const theme = new AppliedTheme(
    { current: () => reported, onChange, impose },
    { getTheme: async () => 'dark', setTheme: async () => {} },
  );
  await theme.restore();
  vi.advanceTimersByTime(20);
  expect(impose).toHaveBeenLastCalledWith('dark');
  await theme.choose('system');
  vi.advanceTimersByTime(20);
  expect(theme.name).toBe('light');
});

test('stays as it is when the storage fails', async () => {
  const { theme, store, listeners } = setUp('dark');
  store.getTheme.mockRejectedValue(new Error('unreadable'));
  store.setTheme.mockRejectedValue(new Error('full'));
  await theme.restore();
  await theme.choose('light');
  expect([theme.name, listeners.size]).toEqual(['dark', 0]);
});

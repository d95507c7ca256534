import { reaction } from 'mobx';
import { afterEach, expect, test, vi } from 'vitest';

import { remoteConfig } from '../../platform/backend/remoteConfig';
import { appState } from '../../platform/device/appState';
import { SettingsStore } from './SettingsStore';

afterEach(() => vi.unstubAllGlobals());

const settled = () => new Promise((resolve) => setTimeout(resolve));
const fail = () => Promise.reject(new Error('down'));

test.each([
  ['registering the defaults', { setDefaults: fail }, 'android', false],
  ['the fetch', { fetchAndActivate: fail }, 'ios', true],
] as const)('the defaults hold when %s fails', async (_, failing, system, feedAd) => {
  const settings = new SettingsStore({ ...remoteConfig, ...failing }, system);
  await settled();
  expect(settings).toMatchObject({ feedVersion: 2, tax: 0.01, feedAd });
  expect(settings.commonAdUnitAd).toContain(system);
});

test('is absent, then at its defaults, then as fetched, each in one step', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ tax: '0.05', initialBoosts: 0, feedAd: false }));
  const settings = new SettingsStore(remoteConfig, 'ios');
  const seen: unknown[] = [];
  reaction(
    () => [settings.tax, settings.initialBoosts, settings.feedAd],
    (values) => seen.push(values),
    { fireImmediately: true },
  );
  await expect
    .poll(() => seen)
    .toEqual([
      [undefined, undefined, undefined],
      [0.01, 2, true],
      [0.05, 0, false],
    ]);
});

test('are fetched again until that succeeds, and then stay', async () => {
  const watched = vi.spyOn(appState, 'onChange');
  vi.stubGlobal('fetch', async () => Response.json({ nationChangePrice: 31 }));
  const fetchAndActivate = vi.fn(remoteConfig.fetchAndActivate).mockImplementationOnce(fail);
  const settings = new SettingsStore({ ...remoteConfig, fetchAndActivate }, 'ios');
  await expect.poll(() => settings.nationChangePrice).toBe(31);
  for (const [comeBack] of watched.mock.calls) comeBack('active');
  await settled();
  expect(fetchAndActivate).toHaveBeenCalledTimes(2);
});

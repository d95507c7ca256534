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

test('are asked for until they come, and anew when the app comes to the front', async () => {
  const comeToFront = vi.spyOn(appState, 'onChange');
  let answer: () => Promise<Response> = fail;
  const answerPrice = (nationChangePrice: number) => {
    answer = async () => Response.json({ nationChangePrice });
  };
  vi.stubGlobal('fetch', () => answer());
  const settings = new SettingsStore(remoteConfig, 'ios');
  await settled();
  answerPrice(31);
  await expect.poll(() => settings.nationChangePrice).toBe(31);
  answerPrice(32);
  comeToFront.mock.lastCall![0]('active');
  await expect.poll(() => settings.nationChangePrice).toBe(32);
});

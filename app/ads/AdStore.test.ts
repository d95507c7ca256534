import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { SettingsStore } from '../core/stores/SettingsStore';
import { links } from '../platform/backend/links';
import type { AppStateStatus } from '../platform/device/appState';
import { uiPriority } from '../platform/dialogs/uiPriority';
import { Listeners } from '../platform/Listeners';
import { share } from '../platform/media/share';
import { analyticsService } from '../platform/tracking/analyticsService';
import { crashLog } from '../platform/tracking/crashLog';
import { toast } from '../ui/toasts/toast';
import { AdStore } from './AdStore';
import { testNetwork } from './testNetwork';

const COMMON = 'common-interstitial-ios';
const POSTS = 'posts-interstitial-ios';

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

async function startAds({ loaded = true } = {}) {
  const { network, bridge } = testNetwork();
  const remote = { setDefaults: async () => {}, getAll: () => ({}), fetchAndActivate: async () => true };
  const states = new Listeners<AppStateStatus>();
  const store = new AdStore(new SettingsStore(remote as never, 'ios'), bridge, { onChange: states.add });
  network.initialize.mock.calls[0]![2]({ ATTStatus: 'denied' });
  await pass(0);
  if (loaded) for (const adUnitId of [COMMON, POSTS]) network.emit('OnInterstitialLoadedEvent', { adUnitId });
  return {
    store,
    network,
    states,
    loads: () => network.loadInterstitialAd.mock.calls.flat(),
    shown: () => network.showInterstitialAdIfReady.mock.calls.map(([, placement]) => placement),
  };
}

test('a period loads the two units after 30 and 45 seconds', async () => {
  const { loads } = await startAds({ loaded: false });
  await pass(29.9);
  expect(loads()).toEqual([]);
  await pass(0.1);
  expect(loads()).toEqual([COMMON]);
  await pass(15);
  expect(loads()).toEqual([COMMON, POSTS]);
});

test('picks in the first minute show no ad, and after 62 seconds an ad appears by itself', async () => {
  const { store, shown } = await startAds();
  for (let pick = 0; pick < 10; pick++) store.trackSearchPlayerEvent();
  await pass(62.2);
  expect(shown()).toEqual([]);
  await pass(0.1);
  expect(shown()).toEqual(['Common']);
});

test('only the third pick is enough', async () => {
  const { store } = await startAds();
  await pass(61);
  const due = [1, 2, 3].map(() => (store.trackSearchPlayerEvent(), store.showCommonAd));
  expect(due).toEqual([false, false, true]);
});

const openSection = (store: AdStore) => {
  store.enterCriticalSection();
  return () => store.exitCriticalSection();
};

test.each([
  { busy: 'a critical section', begin: openSection, after: 0 },
  {
    busy: 'a critical section that begins during the delay before the ad',
    begin: openSection,
    after: 0.1,
  },
  { busy: 'a field in use', begin: () => uiPriority.claim('field'), after: 0 },
])('$busy postpones the common ad, and cancels the other', async ({ begin, after }) => {
  const { store, shown } = await startAds();
  await pass(61);
  let end = after === 0 ? begin(store) : undefined;
  store.showInterstitialAdForNewSquad();
  store.showUserPostsInterstitialAd();
  await pass(after);
  end ??= begin(store);
  await pass(5);
  expect(shown()).toEqual([]);

  end();
  await pass(0.3);
  store.showUserPostsInterstitialAd();
  await pass(0.3);
  expect(shown()).toEqual(['Common', 'UserPostsInterstitial']);
});

test('failed loads of either unit are retried after growing delays', async () => {
  const { network, loads } = await startAds();
  for (const [index, seconds] of [2, 4, 8, 16, 32, 64, 64].entries()) {
    network.emit('OnInterstitialLoadFailedEvent', {
      adUnitId: index % 2 ? COMMON : POSTS,
      message: 'No fill',
    });
    await pass(seconds - 0.5);
    expect(loads()).toHaveLength(index);
    await pass(0.5);
    expect(loads()).toHaveLength(index + 1);
  }
});

test.each([
  ['OnInterstitialHiddenEvent', 2],
  ['OnInterstitialAdFailedToDisplayEvent', 5],
] as const)(
  '%s marks its own ad unit as not loaded and reloads it after %i seconds',
  async (event, seconds) => {
    const { store, network, loads } = await startAds();
    network.emit(event, { adUnitId: COMMON, message: 'Gone' });
    expect([store.commonAdLoaded, store.userPostsAdLoaded]).toEqual([false, true]);
    await pass(seconds - 0.5);
    expect(loads()).toEqual([]);
    await pass(0.5);
    expect(loads()).toEqual([COMMON]);
  },
);

test('an ad that turns out not to be ready is reloaded at once', async () => {
  const { network, loads } = await startAds();
  network.showInterstitialAdIfReady.mockImplementation((_unit, _placement, onNotReady) => onNotReady());
  await pass(63);
  expect(loads()).toEqual([COMMON]);
});

test('a return to the app begins a new period, but not within 10 seconds of the last', async () => {
  const { store, states } = await startAds();
  const start = store.sessionStartTime;
  for (const age of [0, 12_000, 12_000]) {
    await pass(6);
    states.emit('active');
    expect(store.sessionStartTime - start).toBe(age);
  }
});

test('an impression goes to analytics, and one without a value to the crash log', async () => {
  const { network } = await startAds();
  const [logged, recorded] = [vi.spyOn(analyticsService, 'logEvent'), vi.spyOn(crashLog, 'record')];
  const impression = { ad_unit_name: COMMON, ad_source: 'house', ad_platform: 'kovira', value: 0 };
  network.emit('OnInterstitialImpressionEvent', impression);
  network.emit('OnInterstitialImpressionEvent', { ...impression, value: -1 });
  expect(logged.mock.calls).toEqual([['ad_impression', impression]]);
  expect(recorded.mock.calls).toEqual([
    [`Error Ad Impression: Common, ${COMMON}, house, kovira`, 'Error Ad Impression'],
  ]);
});

test.each([
  ['"Later"', 'onLaterPress', true, 3, []],
  ['sharing', 'onSharePress', true, 3, ['short']],
  ['failed sharing', 'onSharePress', false, 0, []],
] as const)('the share prompt after %s', async (_, button, online, counted, shared) => {
  const { store } = await startAds();
  vi.spyOn(links, 'shorten').mockImplementation(() =>
    online ? Promise.resolve('short') : Promise.reject(new Error('Offline')),
  );
  const sheet = vi.spyOn(share, 'link').mockResolvedValue();
  store.showSharePost(undefined, 'preview');
  expect(toast.current()).toBeUndefined();

  store.showSharePost('post', 'preview');
  toast.current()!.props[button]();
  await pass(2.4);
  expect([toast.current(), store.playerSearchCounter]).toEqual([undefined, 0]);
  await pass(0.1);
  expect(store.playerSearchCounter).toBe(counted);
  expect(sheet.mock.calls.flat()).toEqual(shared);
});

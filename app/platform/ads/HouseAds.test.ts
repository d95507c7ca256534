import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { HouseAd } from '../backend/protocol';
import { HouseAds } from './HouseAds';

const ad = { title: 'Packs', pictures: { wide: 'wide', tall: 'tall' }, aspectRatio: 2 } as HouseAd;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function setUp(ads = [ad]) {
  let close = () => {};
  const services = {
    fetchStock: vi.fn(async () => ({ ads, restSeconds: 60 })),
    fetchPicture: vi.fn(async () => true),
    present: vi.fn(() => new Promise<void>((resolve) => (close = resolve))),
  };
  const network = new HouseAds(services);
  const emitted = vi.spyOn(network, 'emit');
  async function eventsWithin(seconds: number) {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return emitted.mock.calls.splice(0).map(([name]) => name);
  }
  return { network, services, eventsWithin, close: () => close() };
}

test('full-screen ads come one by one, each after a pause', async () => {
  const { network, services, eventsWithin, close } = setUp();
  const notReady = vi.fn();
  for (const unit of ['unit', 'other']) network.loadInterstitialAd(unit);
  expect(await eventsWithin(59)).toEqual([]);
  expect(await eventsWithin(1)).toEqual(['OnInterstitialLoadedEvent', 'OnInterstitialLoadedEvent']);
  for (const unit of ['unit', 'other']) network.showInterstitialAdIfReady(unit, 'Common', notReady);
  expect([services.present.mock.calls.length, notReady.mock.calls.length]).toEqual([1, 1]);

  network.loadInterstitialAd('unit');
  await eventsWithin(30);
  close();
  network.loadInterstitialAd('unit');
  expect(await eventsWithin(59)).toEqual(['OnInterstitialHiddenEvent']);
  expect(await eventsWithin(1)).toEqual(['OnInterstitialLoadedEvent']);
});

test.each(['fetchStock', 'fetchPicture'] as const)(
  'a load fails with %s, and the next recovers',
  async (step) => {
    const { network, services, eventsWithin } = setUp();
    services[step].mockRejectedValueOnce(new Error('Offline'));
    network.loadNativeAd('unit', 'first');
    expect(await eventsWithin(0)).toEqual(['OnNativeAdLoadFailedEvent']);
    network.loadNativeAd('unit', 'second');
    expect(await eventsWithin(0)).toEqual(['OnNativeAdLoadedEvent']);
    network.nativeAdShown('second');
    network.nativeAdShown('second');
    expect(await eventsWithin(0)).toEqual(['OnImpressionEvent']);
  },
);

test('a server without ads causes neither ads nor failures', async () => {
  const { network, eventsWithin } = setUp([]);
  network.loadInterstitialAd('unit');
  network.loadNativeAd('unit', 'first');
  expect(await eventsWithin(600)).toEqual([]);
});

import { vi } from 'vitest';

import { AdEventStream, type AdsModule } from '../platform/ads/AdsModule';
import { makeAdsBridge } from './adsBridge';

/** For tests: a network that only notes what it is asked, under the real bridge. */
export function testNetwork() {
  const network = Object.assign(new AdEventStream(), {
    initialize: vi.fn<AdsModule['initialize']>(),
    loadInterstitialAd: vi.fn<AdsModule['loadInterstitialAd']>(),
    showInterstitialAdIfReady: vi.fn<AdsModule['showInterstitialAdIfReady']>(),
    loadNativeAd: vi.fn<AdsModule['loadNativeAd']>(),
    destroyNativeAd: vi.fn<AdsModule['destroyNativeAd']>(),
  });
  return { network, bridge: makeAdsBridge(network) };
}

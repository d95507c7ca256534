import { vi } from 'vitest';

import { AdEventStream, type AdsModule } from '../platform/ads/AdsModule';
import { makeAdsBridge } from './adsBridge';

/** For tests: the real bridge on an ad network that only records its calls. */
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

/*
 * Wraps the ad network in plain functions. Commands go straight through to the network, while each
 * listener function takes a key and a callback and passes on only the events whose own field
 * matches that key.
 */
import type { AdEvents, AdsModule } from '../platform/ads/AdsModule';
import { adNetwork } from '../platform/ads/adNetwork';

export interface Subscription {
  remove(): void;
}

/** The calls of the ad network, and its events filtered by ad unit or loader id. */
export function makeAdsBridge(network: AdsModule) {
  function eventsOf<Name extends keyof AdEvents>(name: Name, field: keyof AdEvents[Name]) {
    return (key: string, callback: (event: AdEvents[Name]) => void): Subscription => ({
      remove: network.addListener(name, (event) => {
        // With the key 'a', an event whose field holds 'b' is dropped here.
        if (event[field] === key) callback(event);
      }),
    });
  }

  // Keeps the key filter of the subscriber it wraps, but gives the callback the bare message
  // string.
  const messagesOf =
    (subscribe: (key: string, callback: (event: { message: string }) => void) => Subscription) =>
    (key: string, callback: (message: string) => void) =>
      subscribe(key, ({ message }) => callback(message));

  // `bind` keeps `this` and takes each method as it is now, so replacing one on the network later
  // has no effect here.
  return {
    initAppLovinPlugin: network.initialize.bind(network),
    loadInterstitialAd: network.loadInterstitialAd.bind(network),
    showInterstitialAd: network.showInterstitialAdIfReady.bind(network),
    loadAd: network.loadNativeAd.bind(network),
    disposeAd: network.destroyNativeAd.bind(network),
    // This method and the next may be absent, as in testNetwork, and the call then does nothing.
    // `bind` would throw on an absent method.
    setAppLovinUserId: (id: string) => network.setUserId?.(id),
    setAppLovinUserEmail: (email: string) => network.setTargetingDataEmail?.(email),

    addLoadedInterstitialAd: eventsOf('OnInterstitialLoadedEvent', 'adUnitId'),
    addOnInterstitialAdErrorListener: messagesOf(eventsOf('OnInterstitialLoadFailedEvent', 'adUnitId')),
    addDidFailToDisplayInterstitialAd: messagesOf(
      eventsOf('OnInterstitialAdFailedToDisplayEvent', 'adUnitId'),
    ),
    addHiddenInterstitialAd: eventsOf('OnInterstitialHiddenEvent', 'adUnitId'),
    addOnInterstitialAdImpressionListener: eventsOf('OnInterstitialImpressionEvent', 'ad_unit_name'),
    addOnAdLoadedListener: eventsOf('OnNativeAdLoadedEvent', 'loaderId'),
    addOnAdErrorListener: messagesOf(eventsOf('OnNativeAdLoadFailedEvent', 'loaderId')),
    addOnAdImpressionListener: eventsOf('OnImpressionEvent', 'loaderId'),
  };
}

export type AdsBridge = ReturnType<typeof makeAdsBridge>;

export const adsBridge = makeAdsBridge(adNetwork);

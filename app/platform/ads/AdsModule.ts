import { Listeners, type Unsubscribe } from '../Listeners';

export type Impression = {
  ad_unit_name: string;
  ad_source: string;
  ad_platform: string;
  /** The revenue; -1 or less when it is not known. */
  value: number;
};

export interface LoadedNativeAd {
  loaderId: string;
  /** Width by height of its media. */
  aspectRatio?: number;
}

export interface AdEvents {
  OnInterstitialLoadedEvent: { adUnitId: string };
  OnInterstitialLoadFailedEvent: { adUnitId: string; message: string };
  OnInterstitialAdFailedToDisplayEvent: { adUnitId: string; message: string };
  OnInterstitialHiddenEvent: { adUnitId: string };
  OnInterstitialImpressionEvent: Impression;
  OnNativeAdLoadedEvent: LoadedNativeAd;
  OnNativeAdLoadFailedEvent: { loaderId: string; message: string };
  OnImpressionEvent: Impression & { loaderId: string };
}

/** What the app needs of an ads network. Outcomes come as events, and never within the call that asked. */
export interface AdsModule {
  initialize(version: string, sdkKey: string, onStarted: (result: { ATTStatus: string }) => void): void;
  loadInterstitialAd(adUnitId: string): void;
  showInterstitialAdIfReady(adUnitId: string, placement: string, onNotReady: () => void): void;
  /** The ad is known by `loaderId` from then on. */
  loadNativeAd(adUnitId: string, loaderId: string, placement: string): void;
  destroyNativeAd(loaderId: string): void;
  /** These two are for networks that choose ads by who is looking. */
  setUserId?(id: string): void;
  setTargetingDataEmail?(email: string): void;
  addListener<Name extends keyof AdEvents>(
    name: Name,
    listener: (event: AdEvents[Name]) => void,
  ): Unsubscribe;
}

export class AdEventStream {
  readonly #events = new Listeners<{ name: keyof AdEvents; event: unknown }>();

  addListener: AdsModule['addListener'] = (name, listener) =>
    this.#events.add((each) => each.name === name && listener(each.event as never));

  emit<Name extends keyof AdEvents>(name: Name, event: AdEvents[Name]): void {
    this.#events.emit({ name, event });
  }
}

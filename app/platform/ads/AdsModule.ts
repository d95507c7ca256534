import { Listeners, type Unsubscribe } from '../Listeners';

export type Impression = {
  ad_unit_name: string;
  ad_source: string;
  ad_platform: string;
  /** The revenue, or a negative number if it is unknown. */
  value: number;
};

export interface LoadedNativeAd {
  loaderId: string;
  /** Width divided by height of the ad's picture or video. */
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

/** What the app needs from an ads network. Results arrive as events, always after the call has returned. */
export interface AdsModule {
  initialize(version: string, sdkKey: string, onStarted: (result: { ATTStatus: string }) => void): void;
  loadInterstitialAd(adUnitId: string): void;
  showInterstitialAdIfReady(adUnitId: string, placement: string, onNotReady: () => void): void;
  /** `loaderId` identifies the ad in all later calls and events. */
  loadNativeAd(adUnitId: string, loaderId: string, placement: string): void;
  destroyNativeAd(loaderId: string): void;
  /** These two are for networks with personalized ads. */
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

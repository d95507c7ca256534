import type { HouseAd, HouseAdStock } from '../backend/protocol';
import { AdEventStream, type AdsModule, type Impression } from './AdsModule';

export interface HouseAdServices {
  fetchStock(): Promise<HouseAdStock>;
  fetchPicture(address: string): Promise<unknown>;
  /** Covers the app with the ad, and resolves when the user has closed it. */
  present(ad: HouseAd, onShown: () => void): Promise<void>;
}

const impressionOf = (adUnitId: string): Impression => ({
  ad_unit_name: adUnitId,
  ad_source: 'house',
  ad_platform: 'kovira',
  value: 0,
});

/** Kovira's own ads, from its own server, shown in turn. They are the same for everybody. */
export class HouseAds extends AdEventStream implements AdsModule {
  readonly #services: HouseAdServices;
  #stock: HouseAdStock | undefined;
  readonly #turns = { wide: 0, tall: 0 };
  readonly #interstitials = new Map<string, HouseAd | 'loading'>();
  readonly #natives = new Map<string, { ad: HouseAd; adUnitId: string; seen: boolean }>();
  #restingSince = Date.now();

  constructor(services: HouseAdServices) {
    super();
    this.#services = services;
  }

  initialize: AdsModule['initialize'] = (_version, _sdkKey, onStarted) =>
    void Promise.resolve({ ATTStatus: 'notRequested' }).then(onStarted);

  loadInterstitialAd(adUnitId: string): void {
    if (this.#interstitials.get(adUnitId) === 'loading') return;
    this.#interstitials.set(adUnitId, 'loading');
    this.#rested()
      .then(() => this.#next('tall'))
      .then(
        (ad) => {
          if (!ad) return;
          this.#interstitials.set(adUnitId, ad);
          this.emit('OnInterstitialLoadedEvent', { adUnitId });
        },
        (error: unknown) => {
          this.#interstitials.delete(adUnitId);
          this.emit('OnInterstitialLoadFailedEvent', { adUnitId, message: String(error) });
        },
      );
  }

  showInterstitialAdIfReady(adUnitId: string, _placement: string, onNotReady: () => void): void {
    const ad = this.#interstitials.get(adUnitId);
    if (ad === undefined || ad === 'loading' || this.#restLeft > 0) return onNotReady();
    this.#interstitials.delete(adUnitId);
    this.#startRest();
    const onShown = () => this.emit('OnInterstitialImpressionEvent', impressionOf(adUnitId));
    this.#services.present(ad, onShown).then(
      () => {
        this.#startRest();
        this.emit('OnInterstitialHiddenEvent', { adUnitId });
      },
      (error: unknown) =>
        this.emit('OnInterstitialAdFailedToDisplayEvent', { adUnitId, message: String(error) }),
    );
  }

  loadNativeAd(adUnitId: string, loaderId: string): void {
    this.#next('wide').then(
      (ad) => {
        if (!ad) return;
        this.#natives.set(loaderId, { ad, adUnitId, seen: false });
        this.emit('OnNativeAdLoadedEvent', { loaderId, aspectRatio: ad.aspectRatio });
      },
      (error: unknown) => this.emit('OnNativeAdLoadFailedEvent', { loaderId, message: String(error) }),
    );
  }

  destroyNativeAd(loaderId: string): void {
    this.#natives.delete(loaderId);
  }

  nativeAd(loaderId: string): HouseAd | undefined {
    return this.#natives.get(loaderId)?.ad;
  }

  /** Only the first time counts. */
  nativeAdShown(loaderId: string): void {
    const native = this.#natives.get(loaderId);
    if (!native || native.seen) return;
    native.seen = true;
    this.emit('OnImpressionEvent', { ...impressionOf(native.adUnitId), loaderId });
  }

  /** A server that runs no ads is no failure: the request stays unanswered, so nobody asks again. */
  async #next(shape: 'wide' | 'tall'): Promise<HouseAd | undefined> {
    const { ads } = await this.#loadStock();
    const ad = ads[this.#turns[shape]++ % ads.length];
    if (ad) await this.#services.fetchPicture(ad.pictures[shape]);
    return ad;
  }

  async #loadStock(): Promise<HouseAdStock> {
    return (this.#stock ??= await this.#services.fetchStock());
  }

  // The app shows a loaded ad at every picked player. Holding the next one back keeps building a squad bearable.
  #startRest(): void {
    this.#restingSince = Date.now();
  }

  get #restLeft(): number {
    return this.#restingSince + (this.#stock?.restSeconds ?? 0) * 1000 - Date.now();
  }

  /** The first ad comes after a rest too: a newcomer first gets to know the app. */
  async #rested(): Promise<void> {
    await this.#loadStock();
    while (this.#restLeft > 0) await new Promise((resolve) => setTimeout(resolve, this.#restLeft));
  }
}

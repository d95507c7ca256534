import type { HouseAd, HouseAdStock } from '../backend/protocol';
import { AdEventStream, type AdsModule, type Impression } from './AdsModule';

export interface HouseAdServices {
  fetchStock(): Promise<HouseAdStock>;
  fetchPicture(url: string): Promise<unknown>;
  /** Shows the ad over the whole app and resolves when the user closes it. */
  present(ad: HouseAd, onShown: () => void): Promise<void>;
}

const impressionOf = (adUnitId: string): Impression => ({
  ad_unit_name: adUnitId,
  ad_source: 'house',
  ad_platform: 'kovira',
  value: 0,
});

/** An ads network with Kovira's own ads from its own server. They rotate and are the same for all users. */
export class HouseAds extends AdEventStream implements AdsModule {
  readonly #services: HouseAdServices;
  #stock: HouseAdStock | undefined;
  readonly #nextIndexes = { wide: 0, tall: 0 };
  readonly #interstitials = new Map<string, HouseAd | 'loading'>();
  readonly #natives = new Map<string, { ad: HouseAd; adUnitId: string; seen: boolean }>();
  #pauseStart = Date.now();

  constructor(services: HouseAdServices) {
    super();
    this.#services = services;
  }

  initialize: AdsModule['initialize'] = (_version, _sdkKey, onStarted) =>
    void Promise.resolve({ ATTStatus: 'notRequested' }).then(onStarted);

  loadInterstitialAd(adUnitId: string): void {
    if (this.#interstitials.get(adUnitId) === 'loading') return;
    this.#interstitials.set(adUnitId, 'loading');
    this.#waitForPause()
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
    if (ad === undefined || ad === 'loading' || this.#pauseLeft > 0) return onNotReady();
    this.#interstitials.delete(adUnitId);
    this.#startPause();
    const onShown = () => this.emit('OnInterstitialImpressionEvent', impressionOf(adUnitId));
    this.#services.present(ad, onShown).then(
      () => {
        this.#startPause();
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

  /** Reports an impression. Only the first call for an ad counts. */
  nativeAdShown(loaderId: string): void {
    const native = this.#natives.get(loaderId);
    if (!native || native.seen) return;
    native.seen = true;
    this.emit('OnImpressionEvent', { ...impressionOf(native.adUnitId), loaderId });
  }

  /**
   * Returns undefined if the server has no ads. Then no event follows: after a failure the app would retry.
   */
  async #next(shape: 'wide' | 'tall'): Promise<HouseAd | undefined> {
    const { ads } = await this.#loadStock();
    const ad = ads[this.#nextIndexes[shape]++ % ads.length];
    if (ad) await this.#services.fetchPicture(ad.pictures[shape]);
    return ad;
  }

  async #loadStock(): Promise<HouseAdStock> {
    return (this.#stock ??= await this.#services.fetchStock());
  }

  // The app shows a loaded ad each time the user picks a player. The pause keeps this bearable while they
  // build a squad.
  #startPause(): void {
    this.#pauseStart = Date.now();
  }

  get #pauseLeft(): number {
    return this.#pauseStart + (this.#stock?.restSeconds ?? 0) * 1000 - Date.now();
  }

  /**
   * Waits for the end of the pause. There is also one before the first ad, while new users explore the app.
   */
  async #waitForPause(): Promise<void> {
    await this.#loadStock();
    while (this.#pauseLeft > 0) await new Promise((resolve) => setTimeout(resolve, this.#pauseLeft));
  }
}

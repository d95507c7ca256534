import { action, makeObservable, observableRef, reaction } from 'mobx';

import { envSettings } from '../core/envSettings';
import { logError } from '../core/errors/logError';
import type { AdEvents, LoadedNativeAd } from '../platform/ads/AdsModule';
import { newUuid } from '../platform/device/uuid';
import { reportImpression, retryDelayMs } from './adRules';
import { type AdsBridge, adsBridge, type Subscription } from './adsBridge';

export interface CachedNativeAd {
  id: string;
  ad: LoadedNativeAd;
  isAd: true;
  type: 'common';
}

export interface AdSwitch {
  readonly showAd: boolean;
}

const UNSEEN_ADS = 4;

/** The loaded ads of all feeds. It loads one ad at a time until `count` of them are unseen. */
export class FeedsAdCacheStore {
  static #instance: FeedsAdCacheStore | undefined;

  static getInstance(adStore: AdSwitch): FeedsAdCacheStore {
    FeedsAdCacheStore.#instance ??= new FeedsAdCacheStore(
      envSettings.recommendationFeedUnitID,
      UNSEEN_ADS,
      adStore,
    );
    return FeedsAdCacheStore.#instance;
  }

  readonly unitId: string;
  readonly count: number;
  readonly placement = 'feeds';
  items: readonly CachedNativeAd[] = [];
  /** The ids of the seen ads. Not observable: seeing an ad must not change the rows of a feed. */
  impressions: readonly string[] = [];
  loading = false;
  enableAd = false;
  retryAttempt = 0;

  readonly #bridge: AdsBridge;
  readonly #subscriptions = new Map<string, Subscription[]>();

  constructor(unitId: string, count: number, adStore: AdSwitch, bridge = adsBridge) {
    this.unitId = unitId;
    this.count = count;
    this.#bridge = bridge;
    makeObservable(this, { items: observableRef, addAds: action, dispose: action });
    reaction(
      () => adStore.showAd,
      (enabled) => this.setEnabled(enabled),
      { fireImmediately: true },
    );
  }

  setEnabled(enabled: boolean): void {
    this.enableAd = enabled;
    if (enabled) this.loadAd();
    else this.disposeAll();
  }

  shouldLoadAd(): boolean {
    return !this.loading && this.enableAd && this.items.length - this.impressions.length < this.count;
  }

  loadAd(): void {
    if (this.loading) return;
    this.loading = true;
    const loaderId = newUuid();
    this.#subscriptions.set(loaderId, [
      this.#bridge.addOnAdLoadedListener(loaderId, (ad) => this.addAds(ad)),
      this.#bridge.addOnAdImpressionListener(loaderId, (impression) => this.addImpression(impression)),
      this.#bridge.addOnAdErrorListener(loaderId, (message) => {
        this.#stopListening(loaderId);
        this.loading = false;
        setTimeout(() => this.#topUp(), retryDelayMs(++this.retryAttempt));
        logError(`Error loading Ad: ${this.placement}`, message);
      }),
    ]);
    this.#bridge.loadAd(this.unitId, loaderId, this.placement);
  }

  addAds(ad: LoadedNativeAd): void {
    this.items = [...this.items, { id: ad.loaderId, ad, isAd: true, type: 'common' }];
    this.loading = false;
    this.#topUp();
  }

  addImpression(impression: AdEvents['OnImpressionEvent']): void {
    this.#stopListening(impression.loaderId);
    reportImpression(this.placement, impression);
    this.impressions = [...this.impressions, impression.loaderId];
    this.#topUp();
  }

  /** Replaces these ads with new ones. */
  refetch(ids: readonly string[]): void {
    this.dispose(ids);
    this.#topUp();
  }

  dispose(ids: readonly string[]): void {
    this.impressions = this.impressions.filter((id) => !ids.includes(id));
    this.items = this.items.filter(({ id }) => !ids.includes(id));
    for (const id of ids) {
      this.#stopListening(id);
      this.#bridge.disposeAd(id);
    }
  }

  disposeAll(): void {
    for (const id of this.#subscriptions.keys()) this.#stopListening(id);
    // The listeners are gone, so a running request can't reset this.
    this.loading = false;
    this.dispose(this.items.map(({ id }) => id));
  }

  #topUp(): void {
    if (this.shouldLoadAd()) this.loadAd();
  }

  #stopListening(loaderId: string): void {
    this.#subscriptions.get(loaderId)?.forEach((subscription) => subscription.remove());
    this.#subscriptions.delete(loaderId);
  }
}

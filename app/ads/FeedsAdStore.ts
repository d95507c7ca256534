import { computed, makeObservable } from 'mobx';

import { type AdSwitch, type CachedNativeAd, FeedsAdCacheStore } from './FeedsAdCacheStore';

export type FeedLabel = 'RecommendationFeed' | 'FollowingFeed' | 'TagFeed' | 'UserFeed';

/** One feed's view of the shared ads, which draws them among its posts. Read `items` in an observer. */
export class FeedsAdStore {
  readonly type: FeedLabel;
  readonly cache: FeedsAdCacheStore;
  readonly impressions = new Set<string>();
  readonly mounted = new Set<string>();

  constructor(type: FeedLabel, adStore: AdSwitch, cache = FeedsAdCacheStore.getInstance(adStore)) {
    this.type = type;
    this.cache = cache;
    makeObservable(this, { items: computed });
  }

  /** Without those seen in another feed. One that this feed has drawn stays, so no row vanishes under the user. */
  get items(): CachedNativeAd[] {
    return this.cache.items.filter(
      ({ id }) => !this.cache.impressions.includes(id) || this.impressions.has(id) || this.mounted.has(id),
    );
  }

  addMounted(id: string): void {
    this.mounted.add(id);
  }

  addImpression(id: string): void {
    this.impressions.add(id);
  }

  /** Hands back the ads it used, once it has seen one. */
  refetch(): void {
    if (this.impressions.size === 0) return;
    const used = [...new Set([...this.impressions, ...this.mounted])];
    this.impressions.clear();
    this.mounted.clear();
    this.cache.refetch(used);
  }

  dispose(): void {
    this.refetch();
  }
}

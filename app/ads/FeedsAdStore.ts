import { computed, makeObservable } from 'mobx';

import { type AdSwitch, type CachedNativeAd, FeedsAdCacheStore } from './FeedsAdCacheStore';

export type FeedLabel = 'RecommendationFeed' | 'FollowingFeed' | 'TagFeed' | 'UserFeed';

/** The ads that one feed shows among its posts, taken from the shared cache. Read `items` in an observer. */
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

  /** Without ads seen in another feed. An ad that this feed has rendered stays, so that no row vanishes. */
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

  /** Replaces the ads that the feed has shown, if the user has seen any. */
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

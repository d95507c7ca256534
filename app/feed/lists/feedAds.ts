import { type FeedLabel, FeedsAdStore } from '../../ads/FeedsAdStore';
import { rootStore } from '../../core/rootStore';

export interface FeedAds {
  /** Undefined while ads in feeds are switched off. */
  adContent?: FeedsAdStore;
  adFrequency?: number;
  firstAdIndex?: number;
  postsPerInterstitialAd?: number;
}

const views: Partial<Record<FeedLabel, FeedsAdStore>> = {};

/** Returns which ads a feed shows, and where. Call it in an observer: the settings load late. */
export function feedAds(label: FeedLabel): FeedAds {
  const { ad } = rootStore;
  const adContent = ad.feedAd ? (views[label] ??= new FeedsAdStore(label, ad)) : undefined;
  return label === 'UserFeed'
    ? { adContent, adFrequency: 2, firstAdIndex: 1, postsPerInterstitialAd: ad.postsPerInterstitialAd }
    : { adContent, adFrequency: ad.feedAdFrequency, firstAdIndex: ad.firstFeedAdPosition };
}

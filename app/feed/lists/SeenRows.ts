import { isAdRecord } from '../../ui/lists/rows/adRows';
import type { ImpressionsStore } from '../ImpressionsStore';

export interface VisibilityChange {
  /** Undefined if the row has left the list in the meantime. */
  item: { id: string } | undefined;
  isViewable: boolean;
  timestamp: number;
}

interface Ads {
  adContent?: { addImpression(id: string): void };
  postsPerInterstitialAd?: number;
}

/** Reports which rows of a list become visible or hidden, and shows a full-screen ad after enough posts. */
export class SeenRows {
  readonly #seenPosts = new Set<string>();
  readonly #impressions: Pick<ImpressionsStore, 'addPost'>;
  readonly #showInterstitial: () => void;

  constructor(impressions: Pick<ImpressionsStore, 'addPost'>, showInterstitial: () => void) {
    this.#impressions = impressions;
    this.#showInterstitial = showInterstitial;
  }

  report(changes: readonly VisibilityChange[], { adContent, postsPerInterstitialAd = 0 }: Ads): void {
    for (const { item, isViewable, timestamp } of changes) {
      if (!item) continue;
      const { id } = item;
      if (isAdRecord(item)) {
        adContent?.addImpression(id);
      } else {
        this.#seenPosts.add(id);
        this.#impressions.addPost(id, isViewable, timestamp);
      }
    }
    const seen = this.#seenPosts.size;
    if (postsPerInterstitialAd > 0 && seen > 0 && seen % postsPerInterstitialAd === 0) {
      this.#seenPosts.clear();
      this.#showInterstitial();
    }
  }
}

import { withAdRows } from '../../ui/lists/rows/adRows';

type Place = [frequency: number, first: number];

/**
 * Decides where a feed shows its ads. There are none above posts that were seen without ads, or these would
 * slide down under the user's finger.
 */
export class AdPlaces {
  readonly #seenWithoutAds = new Set<string>();

  /** `post` is undefined if it has left the list in the meantime. */
  noteSeen(post: { id: string } | undefined): void {
    if (post) this.#seenWithoutAds.add(post.id);
  }

  rows<Post extends { id: string }, Ad>(posts: readonly Post[], place: Place, ads: readonly Ad[]) {
    const lastSeen = posts.findLastIndex(({ id }) => this.#seenWithoutAds.has(id));
    // The next post may be partly visible.
    return withAdRows(posts, ...place, ads, lastSeen + 2);
  }
}

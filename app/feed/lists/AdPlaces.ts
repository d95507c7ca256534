import { withAdRows } from '../../ui/lists/rows/adRows';

type Place = [frequency: number, first: number];

/** Where one feed shows its ads: none above what was seen without, which would slide down under the user's finger. */
export class AdPlaces {
  readonly #seenWithoutAds = new Set<string>();

  /** There is no post when it has left the list meanwhile. */
  noteSeen(post: { id: string } | undefined): void {
    if (post) this.#seenWithoutAds.add(post.id);
  }

  rows<Post extends { id: string }, Ad>(posts: readonly Post[], place: Place, ads: readonly Ad[]) {
    const lastSeen = posts.findLastIndex(({ id }) => this.#seenWithoutAds.has(id));
    // The next post may stand half in sight.
    return withAdRows(posts, ...place, ads, lastSeen + 2);
  }
}

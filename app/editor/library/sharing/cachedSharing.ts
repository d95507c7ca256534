import type { ApolloCache } from '@apollo/client';

import { updateCachedFields, updateCachedLists } from '../../../api/cacheUpdates';

type List = 'my' | 'community' | 'store';

/** Where an item stands in the cache. */
interface CachedPlace {
  cacheId: string;
  /** The server's names of the lists. */
  fields: Record<List | 'sharedUsers', string>;
  /** What narrows the lists to those that can hold the item. */
  args?: { season: string };
}

interface Item {
  id: string;
  access: string | null;
  likesCount?: number;
}

/** Named like the levels of what is in them. */
const publicLists: List[] = ['community', 'store'];

/** Lists under a search text are left alone: only the server knows what matches it. */
function relist(
  cache: ApolloCache,
  field: string,
  args: object | undefined,
  id: string,
  place: 'first' | 'nowhere',
) {
  updateCachedLists(cache, { field, args: { ...args, text: '', skip: 0 } }, (entries) => {
    const others = entries.filter((entry) => entry.__ref !== id);
    return place === 'first' ? [{ __ref: id }, ...others] : others;
  });
}

/** The changes that templates and designs make to the cache. Each may run twice with the same result. */
export function cachedSharing<Listed extends Item>(placeOf: (item: Listed) => CachedPlace) {
  return {
    /** Counts from the number that was shown at the tap. */
    markLiked(cache: ApolloCache, item: Listed, liked = false): void {
      updateCachedFields(cache, placeOf(item).cacheId, {
        meLikes: () => liked,
        likesCount: () => (item.likesCount ?? 0) + (liked ? 1 : -1),
      });
    },

    remove(cache: ApolloCache, item: Listed): void {
      const { cacheId, fields, args } = placeOf(item);
      const lists: List[] = ['my', ...publicLists.filter((list) => list === item.access)];
      for (const list of lists) relist(cache, fields[list], args, cacheId, 'nowhere');
    },

    /** Puts the item first in the list of its new level, and takes it out of the other public ones. */
    move(cache: ApolloCache, changed: Listed): void {
      const { cacheId, fields, args } = placeOf(changed);
      const target = publicLists.find((list) => list === changed.access) ?? 'my';
      for (const list of new Set([...publicLists, target])) {
        relist(cache, fields[list], args, cacheId, list === target ? 'first' : 'nowhere');
      }
    },

    unshare(cache: ApolloCache, item: Listed, user: { id: string }): void {
      const { fields, args } = placeOf(item);
      relist(cache, fields.sharedUsers, { ...args, id: item.id }, user.id, 'nowhere');
    },
  };
}

import type { ApolloCache, Reference } from '@apollo/client';

import { updateCachedFields, updateCachedLists } from '../../../api/cacheUpdates';
import type { AccessLevel } from '../access/accessLevels';

type List = 'my' | 'community' | 'store';

/** Where the cache holds an item and the lists that show it. */
interface CacheLocation {
  cacheId: string;
  /** The server's names of the lists. */
  fields: Record<List | 'sharedUsers', string>;
  /** The arguments of the lists that can hold the item. */
  args?: { season: string };
}

interface Item {
  id: string;
  likesCount?: number;
}

/** Which list shows an item of each access level. The author finds all of their items under "my" as well. */
const listOfLevel: Record<AccessLevel, List> = { private: 'my', community: 'community', store: 'store' };

/** Lists with a search text stay as they are: only the server knows which items match. */
function updateList(
  cache: ApolloCache,
  field: string,
  args: object | undefined,
  change: (entries: readonly Reference[]) => readonly Reference[],
) {
  updateCachedLists(cache, { field, args: { ...args, text: '', skip: 0 } }, change);
}

const without = (id: string) => (entries: readonly Reference[]) =>
  entries.filter((entry) => entry.__ref !== id);

const withFirst = (id: string) => (entries: readonly Reference[]) => [{ __ref: id }, ...without(id)(entries)];

/** The cache updates after mutations of templates and designs. Each may run twice with the same result. */
export function cachedSharing<Shared extends Item>(locate: (item: Shared) => CacheLocation) {
  return {
    /** Counts from the number that was on the screen at the tap. */
    markLiked(cache: ApolloCache, item: Shared, liked = false): void {
      updateCachedFields(cache, locate(item).cacheId, {
        meLikes: () => liked,
        likesCount: () => (item.likesCount ?? 0) + (liked ? 1 : -1),
      });
    },

    remove(cache: ApolloCache, item: Shared): void {
      const { cacheId, fields, args } = locate(item);
      for (const list of Object.values(listOfLevel)) updateList(cache, fields[list], args, without(cacheId));
    },

    /** Puts the item first in the list of its new access level. Only "my" also goes on showing it. */
    move(cache: ApolloCache, item: Shared, access: AccessLevel): void {
      const { cacheId, fields, args } = locate(item);
      const target = listOfLevel[access];
      for (const list of Object.values(listOfLevel)) {
        if (list === target) updateList(cache, fields[list], args, withFirst(cacheId));
        else if (list !== 'my') updateList(cache, fields[list], args, without(cacheId));
      }
    },

    unshare(cache: ApolloCache, item: Shared, user: { id: string }): void {
      const { fields, args } = locate(item);
      updateList(cache, fields.sharedUsers, { ...args, id: item.id }, without(user.id));
    },
  };
}

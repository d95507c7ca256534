import type { StoreObject } from '@apollo/client';

/** The cache id of a player or a card design. It needs the season, because each season reuses the ids. */
export const playerNodeId = (id: string | number, season: string | number): string => `${season}_${id}`;

const isKey = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** All other records are cached under their id. A record without a cache id is stored inside its parent. */
export function cacheIdOf({ __typename, id, season }: Readonly<StoreObject>): string | undefined {
  // League 13 and nation 13 have the same id.
  if (!isKey(id) || __typename === 'FilterItem') return undefined;
  if (__typename !== 'Player' && __typename !== 'PlayerVersion') return String(id);
  return isKey(season) ? playerNodeId(id, season) : undefined;
}

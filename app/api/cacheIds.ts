import type { StoreObject } from '@apollo/client';

/** The cache id of a player or a card design: the same id stands for another record in each season. */
export const playerNodeId = (id: string | number, season: string | number): string => `${season}_${id}`;

const isKey = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** Every other record is cached under its bare id. One that gets no id lives inside whatever holds it. */
export function cacheIdOf({ __typename, id, season }: Readonly<StoreObject>): string | undefined {
  // League 13 and nation 13 are two things.
  if (!isKey(id) || __typename === 'FilterItem') return undefined;
  if (__typename !== 'Player' && __typename !== 'PlayerVersion') return String(id);
  return isKey(season) ? playerNodeId(id, season) : undefined;
}

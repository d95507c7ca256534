import type { PlayerVersionDetails } from '../../api/generated/playerFragments';
import type { PlayerFilterItem } from '../../core/stores/NavigationStore';
import { clubInLeague, leagueById, nationById } from '../../game/tables';
import { formatPrice } from '../../i18n/numbers';

export type { PlayerFilterItem };

/** The `image` of a filter proposed by the squad builder. */
export const PROPOSED = 'auto';

export const NO_PRICE_LIMIT = 100_000_000;

type MaybeFilter = PlayerFilterItem | undefined;
export type Filters = readonly PlayerFilterItem[];

const badged = (type: string, id: string | undefined, name: string | undefined): MaybeFilter =>
  id && name !== undefined ? { name, type, id, image: id } : undefined;

/** Each function returns undefined for an id that isn't in the game's tables. */
export const FilterFactory = {
  fromNation: (id?: string) => badged('nation', id, nationById(id)?.country_name),

  fromLeague: (id?: string) => badged('league', id, leagueById(id)?.league_name),

  fromClub: (club?: { clubId: string; leagueId: string }) =>
    badged('club', club?.clubId, clubInLeague(club?.clubId, club?.leagueId)?.club_name),

  fromVersion: (playerVersion?: PlayerVersionDetails): MaybeFilter =>
    playerVersion && {
      name: playerVersion.name,
      type: 'playerversion',
      id: playerVersion.id,
      image: playerVersion.image,
      playerVersion,
    },

  fromPosition: (code?: string, proposed = false): MaybeFilter =>
    code ? { name: code, type: 'position', id: code, image: proposed ? PROPOSED : '' } : undefined,
};

export function makePriceRangeFilter(min: number, max: number, image = ''): PlayerFilterItem {
  return { name: `${formatPrice(min)}-${formatPrice(max)}`, type: 'price', id: 'price', image, min, max };
}

export function makeRatingRangeFilter(min: number, max: number): PlayerFilterItem {
  return { name: `${min}-${max}`, type: 'rating', id: 'rating', image: '', min, max };
}

/** Includes the type, since a league and a nation can have the same id. */
export const filterKey = ({ type, id }: PlayerFilterItem): string => `${type}_${id}`;

export const withoutFilter = (filters: Filters, filter: PlayerFilterItem): PlayerFilterItem[] =>
  filters.filter((other) => filterKey(other) !== filterKey(filter));

export const withoutType = (filters: Filters, type: string): PlayerFilterItem[] =>
  filters.filter((filter) => filter.type !== type);

export const filterOfType = (filters: Filters, type: string): MaybeFilter =>
  filters.find((filter) => filter.type === type);

export const idsOfType = (filters: Filters, type: string): string[] =>
  filters.filter((filter) => filter.type === type).map(({ id }) => id);

const isProposed = (filter: PlayerFilterItem): boolean => filter.image === PROPOSED;

/** Adds a filter at the end, in place of its equal. A proposed price never replaces the user's own. */
export function mergeFilter(filters: Filters, filter: PlayerFilterItem): PlayerFilterItem[] {
  const price = filterOfType(filters, 'price');
  if (filter.type === 'price' && isProposed(filter) && price && !isProposed(price)) return [...filters];
  return [...withoutFilter(filters, filter), filter];
}

/** Positions proposed for a slot replace all positions of the last search, even those chosen by the user. */
export function mergeFilters(filters: Filters, proposed: Filters): PlayerFilterItem[] {
  const proposesPositions = proposed.some((filter) => filter.type === 'position' && isProposed(filter));
  return proposed.reduce(mergeFilter, proposesPositions ? withoutType(filters, 'position') : [...filters]);
}

/** The filter for two typed prices, where 0 is an empty field. Undefined if both are empty. */
export function typedPriceFilter(first: number, second: number): MaybeFilter {
  if (first === 0 && second === 0) return undefined;
  const limit = second || NO_PRICE_LIMIT;
  return makePriceRangeFilter(Math.min(first, limit), Math.max(first, limit));
}

/*
 * Turns a player search into the variables of the players query. Each kind of filter yields a list
 * of conditions, empty if the kind isn't used, and all of them are joined under one AND. The price
 * field depends on season and platform, and it serves both the price condition and the sort order,
 * so the two can't disagree.
 */
import type { _PlayerFilter, _PlayerOrdering } from '../../api/generated/players';
import { SortOrder } from '../../game/enums';
import { priceField, sortOrders } from '../../game/tables';
import { filterOfType, idsOfType, NO_PRICE_LIMIT, type PlayerFilterItem } from './playerFilters';

/** The minimum price of a card in a fantasy squad. It excludes untradeable cards, which have no price. */
export const FANTASY_PRICE_FLOOR = 200;

export interface PlayerSearch {
  filters: readonly PlayerFilterItem[];
  sortOrder: SortOrder;
  season: string;
  /** Filters and sort order use this platform's prices. */
  platform: string;
  /** Position filters also match the other positions a player can play. */
  altPositions?: boolean;
  /**
   * Adds a price condition even if no price filter is set.
   */
  fantasy?: boolean;
}

/**
 * Maps filter types to query fields. The order of the keys is the order of the conditions.
 */
const idFields = {
  nation: 'nation_in',
  league: 'league_in',
  club: 'club_in',
  playerversion: 'version_in',
} as const;

/**
 * For a fantasy search, a filter of 0 to 5000 becomes 200 to 5000. Other searches use the filter
 * as it is, or no range.
 */
function priceRange({ filters, fantasy }: PlayerSearch) {
  const range = filterOfType(filters, 'price');
  if (!fantasy) return range;
  return { min: Math.max(range?.min ?? 0, FANTASY_PRICE_FLOOR), max: range?.max ?? NO_PRICE_LIMIT };
}

/**
 * Both bounds are inclusive, and each is a condition of its own.
 */
const within = (field: string, range: { min?: number; max?: number } | undefined): _PlayerFilter[] =>
  range ? [{ [`${field}_gte`]: range.min }, { [`${field}_lte`]: range.max }] : [];

/**
 * The id of a 'commonpositions' filter is a comma-separated list of codes: 'LM,LW' adds LM and LW
 * to the single positions.
 */
function positionConditions({ filters, altPositions }: PlayerSearch): _PlayerFilter[] {
  const groups = idsOfType(filters, 'commonpositions');
  const codes = [...idsOfType(filters, 'position'), ...groups.flatMap((group) => group.split(','))];
  if (codes.length === 0) return [];
  const main = { position_in: codes };
  return [altPositions ? { OR: [main, { altPositions_some: { id_in: codes } }] } : main];
}

/**
 * The name comes last, so it only decides between cards that are equal in everything before it.
 */
function orderings({ sortOrder, season, platform }: PlayerSearch): _PlayerOrdering[] {
  const { orderBy } = sortOrders[SortOrder[sortOrder]];
  return [...orderBy(priceField(season, platform)), 'nameLowercase_desc'];
}

export function makeFilterPlayerVariables(search: PlayerSearch) {
  const { filters, season, platform } = search;
  const conditions = [
    ...Object.entries(idFields).flatMap(([type, field]): _PlayerFilter[] => {
      // Ids of one type share a list, so two nations match cards of either, while a nation and a
      // league must both match.
      const ids = idsOfType(filters, type);
      return ids.length > 0 ? [{ [field]: ids }] : [];
    }),
    ...within('rating', filterOfType(filters, 'rating')),
    ...within(priceField(season, platform), priceRange(search)),
    ...positionConditions(search),
  ];
  // Spreading `false` adds nothing, so a search without conditions has no `filter` key.
  return {
    season,
    ...(conditions.length > 0 && { filter: { AND: conditions } }),
    orderBy: orderings(search),
    first: 30,
    offset: 0,
  };
}

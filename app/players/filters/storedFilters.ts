/*
 * Stores the active filters and the recently chosen ones, and checks the shape of both lists with
 * `isFilter`. The helpers keep the recent list short and use it to reorder search results.
 */
import { hasTexts, isListOf, StoredValue } from '../../core/storage';
import { popularFilters } from '../../game/tables';
import { filterKey, type Filters, type PlayerFilterItem, withoutFilter } from './playerFilters';

const isNamed = hasTexts('name', 'type', 'id', 'image');

/**
 * Price and rating filters also need finite bounds, since the query is built from these.
 */
function isFilter(value: unknown): boolean {
  if (!isNamed(value)) return false;
  const { type, min, max } = value as PlayerFilterItem;
  return (type !== 'price' && type !== 'rating') || (Number.isFinite(min) && Number.isFinite(max));
}

/** The user's filters, which apply to every player search. */
export const selectedFilters = new StoredValue<Filters>(
  'selectedPlayerFilters',
  () => [],
  isListOf(isFilter),
);

/** The filters last chosen from a list, newest first. */
export const recentFilters = new StoredValue<Filters>(
  'playerFilters',
  () => popularFilters,
  isListOf(isFilter),
);

const RECENT_FILTERS_KEPT = 21;

/**
 * The equal entry is removed first, so a filter chosen again moves to the front instead of
 * appearing twice. Beyond 21 the oldest drops out.
 */
export function rememberFilter(filter: PlayerFilterItem): void {
  recentFilters.update((recent) => [filter, ...withoutFilter(recent, filter)].slice(0, RECENT_FILTERS_KEPT));
}

/**
 * Both halves keep the order of `found`: A, B, C with C and B recent gives B, C, A.
 */
export function recentFirst(found: Filters, recent: Filters): PlayerFilterItem[] {
  const keys = new Set(recent.map(filterKey));
  const isRecent = (filter: PlayerFilterItem) => keys.has(filterKey(filter));
  return [...found.filter(isRecent), ...found.filter((filter) => !isRecent(filter))];
}

import { logAddFilter } from '../../core/analytics';
import { hasTexts, isListOf, StoredValue } from '../../core/storage';
import { popularFilters } from '../../game/tables';
import { Listeners } from '../../platform/Listeners';
import {
  filterKey,
  isProposed,
  mergeFilter,
  mergeFilters,
  type PlayerFilterItem,
  withoutFilter,
  withoutProposal,
  withoutType,
} from './playerFilters';

const isNamed = hasTexts('name', 'type', 'id', 'image');

function isFilter(value: unknown): boolean {
  if (!isNamed(value)) return false;
  const { type, min, max } = value as PlayerFilterItem;
  return (type !== 'price' && type !== 'rating') || (Number.isFinite(min) && Number.isFinite(max));
}

type Filters = readonly PlayerFilterItem[];

/** The criteria of every player search: the players list and the search tab show the same. */
export const selectedFilters = new StoredValue<Filters>(
  'selectedPlayerFilters',
  () => [],
  isListOf(isFilter),
);

// The system may have ended the app while a picker was open, and nobody took its proposal back.
if (selectedFilters.get().some(isProposed))
  selectedFilters.update((filters) => filters.filter((filter) => !isProposed(filter)));

const choices = new Listeners();

/** Tells of each filter that the user chooses, also of one that was there already. */
export const onFilterChosen = choices.add;

/** Takes what `FilterFactory` answers, which may be nothing. */
export function addFilter(filter: PlayerFilterItem | undefined): void {
  if (!filter) return;
  logAddFilter(filter);
  selectedFilters.update((filters) => mergeFilter(filters, filter));
  choices.emit();
}

export function removeFilter(filter: PlayerFilterItem): void {
  selectedFilters.update((filters) => withoutFilter(filters, filter));
}

export function replaceFiltersOfType(type: string, replacements: Filters): void {
  selectedFilters.update((filters) => [...withoutType(filters, type), ...replacements]);
  if (replacements.length > 0) choices.emit();
}

/** Lays what a picker's opener asks for over the search. Answers how to take it back when the picker closes. */
export function proposeFilters(proposed: Filters): () => void {
  const before = selectedFilters.get();
  selectedFilters.set(mergeFilters(before, proposed));
  const opened = selectedFilters.get();
  return () => selectedFilters.update((now) => withoutProposal(now, opened, before));
}

/** The last ones chosen from a filter list, newest first. */
export const recentFilters = new StoredValue<Filters>(
  'playerFilters',
  () => popularFilters,
  isListOf(isFilter),
);

const recentFiltersKept = 21;

export function rememberFilter(filter: PlayerFilterItem): void {
  recentFilters.update((recent) => [filter, ...withoutFilter(recent, filter)].slice(0, recentFiltersKept));
}

export function recentFirst(found: Filters, recent: Filters): PlayerFilterItem[] {
  const keys = new Set(recent.map(filterKey));
  const isRecent = (filter: PlayerFilterItem) => keys.has(filterKey(filter));
  return [...found.filter(isRecent), ...found.filter((filter) => !isRecent(filter))];
}

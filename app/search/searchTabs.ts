import { isOneOf, StoredValue } from '../core/storage';

/** The types of the search field, in the order of the tabs. */
export const searchTabs = ['player', 'user', 'squad', 'tag'] as const;
export type SearchTab = (typeof searchTabs)[number];

export const storedTabIndex = new StoredValue<number>(
  'searchTabIndex',
  () => 0,
  isOneOf(...searchTabs.keys()),
);

export const storedFilterMode = new StoredValue<boolean>('filterMode', () => false, isOneOf(true, false));

export type SquadKind = 'fantasy' | 'community';

export const storedSquadKind = new StoredValue<SquadKind>(
  'squadSelector',
  () => 'fantasy',
  isOneOf('fantasy', 'community'),
);

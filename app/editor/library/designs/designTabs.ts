/*
 * Describes the tabs of the design stores as plain data, each pairing a query with the season it
 * runs for. The grid reads these entries without knowing which list it shows, so another tab needs
 * just an entry whose query returns its designs as `versions`.
 */
import type { TypedDocumentNode } from '@apollo/client';

import {
  COMMUNITY_RARITY_QUERY,
  MY_RARITY_QUERY,
  SHARED_RARITY_QUERY,
  STORE_RARITY_QUERY,
  UT_RARITY_QUERY,
} from '../../../api/documents/designs';
import type { UT_RARITY_QUERY_Variables } from '../../../api/generated/designs';
import type { PlayerVersionDetails } from '../../../api/generated/playerFragments';
import { gameSeasonOf, ownSeasonOf, seasonName } from '../../../game/tables';
import { tabTitles } from '../lists/LibraryTabs';
import type { UserDesign } from './designSharing';

/** The game's own designs have no author and no likes. */
export type Design = PlayerVersionDetails | UserDesign;

export interface DesignTab {
  /**
   * Part of the name under which the grid looks up recent picks, so picks stored under an earlier
   * key would no longer be found.
   */
  key: string;
  title: string;
  /**
   * The tabs share one type of variables, which lets the grid pass the same set to whichever query
   * it gets.
   */
  query: TypedDocumentNode<{ versions: Design[] }, UT_RARITY_QUERY_Variables>;
  season: string;
}

export const rarityStoreTabs = (season: string): DesignTab[] => [
  { key: 'ut', title: 'UT', query: UT_RARITY_QUERY, season },
  { key: 'store', title: tabTitles.store, query: STORE_RARITY_QUERY, season },
  { key: 'sorvani', title: tabTitles.sorvani, query: COMMUNITY_RARITY_QUERY, season },
  { key: 'my', title: tabTitles.my, query: MY_RARITY_QUERY, season },
  { key: 'shared', title: tabTitles.shared, query: SHARED_RARITY_QUERY, season },
];

/** Two tabs with the store's designs of the card's year: the game's season and Kovira's own. */
export function ownedCardTabs(season: string): DesignTab[] {
  // The inner `season` shadows the card's, so a tab's title and query both use the converted
  // season.
  const tab = (key: string, season: string): DesignTab => ({
    key,
    title: seasonName(season),
    query: STORE_RARITY_QUERY,
    season,
  });
  return [tab('fut', gameSeasonOf(season)), tab('kovira', ownSeasonOf(season))];
}

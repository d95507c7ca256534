import { route } from '../core/navigation/feature';
import type { FilterType } from '../core/navigation/pickFilter';
import type { PlayerFullVersion } from './compare/fullVersion';
import type { PlayerFilterItem } from './filters/playerFilters';
import type { CurrentSquad } from './list/listedPlayer';

interface PlayersListParams {
  /** Merged into the stored filters until the list closes. */
  filters?: readonly PlayerFilterItem[];
  /** Position filters also match the other positions a player can play. */
  altPositions?: boolean;
  /** Only cards of the season that fantasy squads play in, and that have a price. */
  fantasy?: boolean;
  /** Whose prices are shown, if not those of the user's own platform. */
  platform?: string;
  /** With it each player shows the chemistry he would bring. */
  currentSquad?: CurrentSquad;
  showCareerButton?: boolean;
}

export const playerRoutes = {
  playersList: route<PlayersListParams | undefined>(),
  playersListInternal: route<PlayersListParams | undefined>(),
  selectorList: route<{ type: FilterType }>(),
  seasonSelector: route(),
  seasons: route<{ player: { globalId: string; fullname: string }; selectorMode?: boolean }>(),
  playerDetails: route<{
    id: string;
    season?: string;
    fullname: string;
    platform: string;
    /** Taps on his nation, club, league, version and position go back as filters to the search that opened it. */
    forSearch?: boolean;
  }>(),
  playerCompare: route<PlayerFullVersion>(),
  playerFeed: route<{ playerId: string; season: string }>(),
  featuresList: route<{ postId: string }>(),
};

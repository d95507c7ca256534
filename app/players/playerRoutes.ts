import { route } from '../core/navigation/feature';
import type { FilterType } from '../core/navigation/pickFilter';
import type { PlayerFullVersion } from './compare/fullVersion';
import type { PlayerFilterItem } from './filters/playerFilters';
import type { CurrentSquad } from './list/listedPlayer';

interface PlayersListParams {
  /** Added to the stored filters until the list closes. */
  filters?: readonly PlayerFilterItem[];
  /** Position filters also match the other positions a player can play. */
  altPositions?: boolean;
  /** Finds only cards that have a price and are from the season of fantasy squads. */
  fantasy?: boolean;
  /** The platform of the prices. Defaults to the user's own. */
  platform?: string;
  /** If set, each player shows the chemistry that they would bring to this squad. */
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
    /** Taps on nation, club, league, version and position return to the search and become filters. */
    forSearch?: boolean;
  }>(),
  playerCompare: route<PlayerFullVersion>(),
  playerFeed: route<{ playerId: string; season: string }>(),
  featuresList: route<{ postId: string }>(),
};

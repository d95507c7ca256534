/*
 * Builds unsaved squads in layers: the general placeholder, then the fields of a squad, then those
 * of a fantasy squad.
 */
import type { FantasySquadDetails, SquadDetails } from '../../api/generated/squadFragments';
import { emptySquad } from '../../social/posts/placeholders';

/** A placeholder for a squad that isn't saved yet. */
export function squadResponse(name: string): SquadDetails {
  return {
    ...emptySquad('_NEW_ID', name),
    formation: '433',
    mySquad: true,
    managerNation: '',
    managerLeague: '',
    packs: null,
    rewards: null,
  };
}

export function fantasySquadResponse(
  name: string,
  budget: { platform: string; coinsLeft: number; boostsLeft: number },
): FantasySquadDetails {
  const { platform, coinsLeft, boostsLeft } = budget;
  const start = { currentRank: 112, currentPrice: 0, cards: [], packs: [], rewards: [] };
  // `start` has to come after `squadResponse`, so that its empty lists replace the null `packs`
  // and `rewards`.
  return { ...squadResponse(name), ...start, platform, coinsLeft, boostsLeft };
}

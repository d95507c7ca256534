import type { PlayerDetails } from '../../api/generated/playerFragments';
import { type ChemistryPreview, chemStyleStats, updatePlayerWithStats } from '../stats/statTable';

/** All cards of a player in one season, and the chosen one. */
export interface PlayerFullVersion {
  playerId: string;
  versions: readonly PlayerDetails[];
}

export function playerFromFullVersion(content: PlayerFullVersion | undefined): PlayerDetails | undefined {
  return content?.versions.find(({ id }) => id === content.playerId);
}

/** Replaces the chosen version by a boosted copy at the end of the list. */
export function addPlayerChemistry(content: PlayerFullVersion, preview: ChemistryPreview): PlayerFullVersion {
  const chosen = playerFromFullVersion(content);
  if (!chosen || !preview.style) return content;
  const boosted = updatePlayerWithStats(chosen, chemStyleStats(chosen, preview));
  return { ...content, versions: [...content.versions.filter((version) => version !== chosen), boosted] };
}

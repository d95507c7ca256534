import {
  type ChemistryPreview,
  chemStyleStats,
  type PlayerStats,
  updatePlayerWithStats,
} from '../stats/statTable';

/** All cards of a player in one season, and the chosen one. */
export interface PlayerFullVersion<Player> {
  playerId: string;
  versions: readonly Player[];
}

export function playerFromFullVersion<Player extends { id: string }>(
  content: PlayerFullVersion<Player> | undefined,
): Player | undefined {
  return content?.versions.find(({ id }) => id === content.playerId);
}

/** Replaces the chosen version by its boosted copy, which goes to the end. */
export function addPlayerChemistry<Player extends PlayerStats & { id: string }>(
  content: PlayerFullVersion<Player>,
  preview: ChemistryPreview,
): PlayerFullVersion<Player> {
  const chosen = playerFromFullVersion(content);
  if (!chosen || !preview.style) return content;
  const boosted = updatePlayerWithStats(chosen, chemStyleStats(chosen, preview));
  return { ...content, versions: [...content.versions.filter((version) => version !== chosen), boosted] };
}

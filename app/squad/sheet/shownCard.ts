import { type Formation, playerAutoposition } from '../../game/tables';
import type { SquadCard } from '../model/squadCard';

/** Returns the text on the plate under the sheet's card. */
export function labelText(
  formation: Formation,
  slot: number,
  card: SquadCard | undefined,
  newChemistry: boolean,
): string {
  const slotPosition = formation.cards[slot]?.pos;
  if (!card || newChemistry) return slotPosition ?? ' ';
  return slotPosition ? `${slotPosition} ${card.chemistry ?? 0}` : `${card.position} 5`;
}

/** Returns the positions that the user can choose for a card. */
export function positionChoices({ player, position }: SquadCard, newChemistry: boolean): readonly string[] {
  if (!newChemistry) return playerAutoposition.find((entry) => entry.player === position)?.card ?? [];
  const codes = new Set([...(player.altPositions ?? []).map(({ id }) => id), player.position]);
  return [...codes].sort((a, b) => a.localeCompare(b));
}

/** Returns the player as the card shows them: in this position, and with the design of a reward. */
export function displayedPlayer({ player, position, wlReward }: SquadCard) {
  const playerVersion = (wlReward && player.rewardVersion) || player.playerVersion;
  return { ...player, position, playerVersion, version: playerVersion.id };
}

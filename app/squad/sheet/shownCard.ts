import { type Formation, playerAutoposition } from '../../game/tables';
import type { SquadCard } from '../model/squadCard';

/** What stands on the plate under the sheet's card. */
export function labelText(
  formation: Formation,
  slot: number,
  card: SquadCard | undefined,
  newChemistry: boolean,
): string {
  const asked = formation.cards[slot]?.pos;
  if (!card || newChemistry) return asked ?? ' ';
  return asked ? `${asked} ${card.chemistry ?? 0}` : `${card.position} 5`;
}

/** The positions that a card can be set to. */
export function positionChoices({ player, position }: SquadCard, newChemistry: boolean): readonly string[] {
  if (!newChemistry) return playerAutoposition.find((entry) => entry.player === position)?.card ?? [];
  const codes = new Set([...(player.altPositions ?? []).map(({ id }) => id), player.position]);
  return [...codes].sort((a, b) => a.localeCompare(b));
}

/** The player as the card shows him: in the position he plays here, and on the reward's art if he is one. */
export function displayedPlayer({ player, position, wlReward }: SquadCard) {
  const playerVersion = (wlReward && player.rewardVersion) || player.playerVersion;
  return { ...player, position, playerVersion, version: playerVersion.id };
}

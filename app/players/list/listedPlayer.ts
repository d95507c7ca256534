import type { PlayerList } from '../../api/generated/playerFragments';
import {
  type ChemistryCard,
  type Formation,
  type PredictedChemistry,
  predictPlayersChemistry,
} from '../../game/tables';

/** The predicted fields are set only while the user picks a player for a squad slot. */
export type ListedPlayer = PlayerList & Partial<PredictedChemistry>;

/** Includes the season, since the same id is another card in each season. */
export const playerKey = ({ id, season }: { id: string; season: string }): string => `${id}_${season}`;

/** The squad, and the slot for which the user picks a player. */
export interface CurrentSquad {
  currentPlayers: readonly (ChemistryCard & { player: { id: string } })[];
  squadPosition: string;
  formation: Formation;
  /** Only the counter model can be predicted. */
  newChemistry: boolean;
  managerNation?: string | null;
  managerLeague?: string | null;
}

/**
 * The players who can still join the squad, with the chemistry that they would bring. Each record's
 * prediction is cached, so that a new page or a like doesn't re-render the other rows.
 */
export function candidatesFor(squad: CurrentSquad): (players: readonly PlayerList[]) => ListedPlayer[] {
  const { currentPlayers, squadPosition, formation, newChemistry, managerNation, managerLeague } = squad;
  const members = new Set(currentPlayers.map(({ player }) => player.id));
  const known = new WeakMap<PlayerList, ListedPlayer>();

  const predict = (players: PlayerList[]) =>
    predictPlayersChemistry(currentPlayers, players, squadPosition, formation, managerNation, managerLeague);

  function candidate(player: PlayerList): ListedPlayer {
    const found = known.get(player) ?? predict([player])[0]!;
    known.set(player, found);
    return found;
  }

  return (players) => {
    const others = players.filter(({ id }) => !members.has(id));
    return newChemistry ? others.map(candidate) : others;
  };
}

import type { PlayerList } from '../../api/generated/playerFragments';
import {
  type ChemistryCard,
  type Formation,
  type PredictedChemistry,
  predictPlayersChemistry,
} from '../../game/tables';

/** It has the chemistry fields only while a squad's slot is being filled. */
export type ListedPlayer = PlayerList & Partial<PredictedChemistry>;

/** The same id stands for another card in each season. */
export const playerKey = ({ id, season }: { id: string; season: string }): string => `${id}_${season}`;

/** The squad for one of whose slots a player is sought. */
export interface CurrentSquad {
  currentPlayers: readonly ChemistryCard[];
  squadPosition: string;
  formation: Formation;
  managerNation?: string | null;
  managerLeague?: string | null;
}

/** Predicts once for each record, so that a new page or a like doesn't redraw the other rows. */
export function chemistryPredictor(squad: CurrentSquad): (player: PlayerList) => ListedPlayer {
  const { currentPlayers, squadPosition, formation, managerNation, managerLeague } = squad;
  const known = new WeakMap<PlayerList, ListedPlayer>();
  return (player) => {
    const predicted =
      known.get(player) ??
      predictPlayersChemistry(
        currentPlayers,
        [player],
        squadPosition,
        formation,
        managerNation,
        managerLeague,
      )[0]!;
    known.set(player, predicted);
    return predicted;
  };
}

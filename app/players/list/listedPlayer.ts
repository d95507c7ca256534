import type { PlayerList } from '../../api/generated/playerFragments';
import {
  type ChemistryCard,
  type Formation,
  type PredictedChemistry,
  predictPlayersChemistry,
} from '../../game/tables';

/** It has the other fields only while a squad's slot is being filled. */
export type ListedPlayer = PlayerList & Partial<PredictedChemistry>;

/** The same id stands for another card in each season. */
export const playerKey = ({ id, season }: { id: string; season: string }): string => `${id}_${season}`;

/** The squad for one of whose slots a player is sought. */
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
 * Those who can still join the squad, with what they would bring. Predicts once for each record, so that a new page
 * or a like doesn't redraw the other rows.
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

/*
 * Works out chemistry for each starter and for the team, and tries out candidates for one slot.
 * The step for the cards must run before the total, which only adds up the points it finds on
 * them. A prediction runs both steps on the squad as it is and again for each candidate, since one
 * new player can change the points of teammates who share a club, league or nation.
 */
import {
  calcNewPlayersChemistry,
  type ChemistryCard,
  type ChemistryPlayer,
  type ManagerId,
} from './counterChemistry.ts';
import type { Formation, FormationLinks } from '../pitch/formations.ts';
import { calcChemistry } from './linkChemistry.ts';
import { isStarter, slotPosition, type Slotted } from '../pitch/slots.ts';

/** Adds each starter's chemistry to the cards: by the counter model (`newChemistry`) or the link model. */
export function calcPlayersChemistry<Card extends ChemistryCard>(
  cards: readonly Card[],
  formation: Formation,
  connections: FormationLinks,
  newChemistry: boolean,
  managerNation: ManagerId,
  managerLeague: ManagerId,
): (Card & { chemistry?: number; wrongPosition?: boolean })[] {
  if (newChemistry) return calcNewPlayersChemistry(cards, formation, managerNation, managerLeague);
  return cards.map((card) => {
    const slotPos = slotPosition(card, formation);
    if (!slotPos) return card;
    return {
      ...card,
      chemistry: calcChemistry(card, slotPos, cards, connections, managerNation, managerLeague),
    };
  });
}

export const maxTeamChemistry = (newChemistry: boolean): number => (newChemistry ? 33 : 100);

export function calcTeamChemistry(
  cards: readonly (Slotted & { chemistry?: number })[],
  newChemistry: boolean,
): number {
  // Bench and reserve cards don't count, and a starter without points adds 0.
  const sum = cards.filter(isStarter).reduce((total, card) => total + (card.chemistry ?? 0), 0);
  return Math.min(sum, maxTeamChemistry(newChemistry));
}

export interface PredictedChemistry {
  personalChemistry: number;
  totalTeamChemistry: number;
  /** Negative if the candidate gives less chemistry than the card that they would replace. */
  teamChemistryDiff: number;
}

/** Adds to each candidate the chemistry that the counter model predicts with them in the slot. */
export function predictPlayersChemistry<Player extends ChemistryPlayer>(
  cards: readonly ChemistryCard[],
  candidates: readonly Player[],
  slotId: string,
  formation: Formation,
  managerNation: ManagerId,
  managerLeague: ManagerId,
): (Player & PredictedChemistry)[] {
  const withPoints = (list: readonly ChemistryCard[]) =>
    calcNewPlayersChemistry(list, formation, managerNation, managerLeague);
  const currentTotal = calcTeamChemistry(withPoints(cards), true);
  const occupant = cards.findIndex((card) => card.squadPosition === slotId);
  // The candidate takes the index of the card they replace, because the counter model depends on
  // the order of the cards when there are icons. For an empty slot the search gives -1, and the
  // candidate goes at the end.
  const place = occupant >= 0 ? occupant : cards.length;

  return candidates.map((player) => {
    const tried = [...cards];
    tried[place] = { player, position: player.position, squadPosition: slotId };
    // The model returns the cards in the order it got them, so `place` still finds the candidate.
    const result = withPoints(tried);
    const totalTeamChemistry = calcTeamChemistry(result, true);
    return {
      ...player,
      personalChemistry: result[place]?.chemistry ?? 0,
      totalTeamChemistry,
      teamChemistryDiff: totalTeamChemistry - currentTotal,
    };
  });
}

/*
 * Rates a squad's chemistry in two steps: one function puts points on the starters, the other adds
 * them up into a capped team total. The total reads only what the cards carry, so the points must
 * be worked out first, with the same `newChemistry` for both.
 */
import { calcNewPlayersChemistry, type ChemistryCard, type ManagerId } from './counterChemistry.ts';
import type { Formation, FormationLinks } from './formations.ts';
import { calcChemistry } from './linkChemistry.ts';
import { isStarter, slotPosition, type Slotted } from './slots.ts';

/** The cards with each starter's chemistry: by the counter model (`newChemistry`) or by the link model. */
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
    const asked = slotPosition(card, formation);
    if (!asked) return card;
    return {
      ...card,
      chemistry: calcChemistry(card, asked, cards, connections, managerNation, managerLeague),
    };
  });
}

export function calcTeamChemistry(
  cards: readonly (Slotted & { chemistry?: number })[],
  newChemistry: boolean,
): number {
  const sum = cards.filter(isStarter).reduce((total, card) => total + (card.chemistry ?? 0), 0);
  // Eleven starters with 10 points each would make 110 in the link model, hence the cap of 100.
  return Math.min(sum, newChemistry ? 33 : 100);
}

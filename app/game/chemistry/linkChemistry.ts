/*
 * Scores one starter by the strength of the links to other slots and by how well the card's
 * position suits its own slot. The average link strength becomes a grade, the two positions become
 * a fit, and together they pick a base from `points`. Manager and loyalty are added last, and the
 * result is held within 0 to 10.
 */
import { isHeroCard, isIconCard } from '../players/cardFacts.ts';
import type { ChemistryCard, ManagerId } from './counterChemistry.ts';
import type { FormationLinks } from '../pitch/formations.ts';
import { cardInSlot, squadPosition } from '../pitch/slots.ts';

type Fit = 3 | 2 | 1 | -4;
type LinkGrade = 7 | 6 | 3 | 0;

// prettier-ignore
const closePositions = [
  'CAM-CF', 'CAM-CM', 'CDM-CM', 'CF-ST', 'LB-LWB', 'LF-LW', 'LM-LW', 'RB-RWB', 'RF-RW', 'RM-RW',
];
// prettier-ignore
const relatedPositions = [
  'CAM-CDM', 'CB-CDM', 'CB-LB', 'CB-RB', 'CF-LF', 'CF-RF', 'CM-LM', 'CM-RM', 'LB-LM', 'LB-RB', 'LF-LM', 'LF-RF',
  'LF-ST', 'LM-LWB', 'LM-RM', 'LW-LWB', 'LW-RW', 'LWB-RWB', 'RB-RM', 'RF-RM', 'RF-ST', 'RM-RWB', 'RW-RWB',
];

/** A starter's points before manager and loyalty, by grade of the links and fit of the position. */
const points: Record<LinkGrade, Record<Fit, number>> = {
  7: { 3: 10, 2: 9, 1: 5, [-4]: 2 },
  6: { 3: 9, 2: 8, 1: 5, [-4]: 2 },
  3: { 3: 6, 2: 5, 1: 3, [-4]: 1 },
  0: { 3: 3, 2: 2, 1: 1, [-4]: -4 },
};

export function positionChemistry(position: string, slotPosition: string): Fit {
  if (position === slotPosition) return 3;
  // Sorted, so that a pair is found whichever way round it is asked: CM in a CAM slot and CAM in a
  // CM slot both give `CAM-CM`. The lists above must keep each pair in alphabetical order.
  const pair = [position, slotPosition].sort().join('-');
  if (closePositions.includes(pair)) return 2;
  return relatedPositions.includes(pair) ? 1 : -4;
}

/** The strength of a link, 0 to 4. */
export function teammatesChemistry(a: ChemistryCard | undefined, b: ChemistryCard | undefined): number {
  if (!a || !b) return 0;
  const pair = [a.player, b.player];
  // An icon ties with any league, and a hero adds a second point to a league tie.
  const leagueTie = a.player.league === b.player.league || pair.some(isIconCard);
  const ties = [
    a.player.club === b.player.club,
    a.player.nation === b.player.nation,
    leagueTie,
    leagueTie && pair.some(isHeroCard),
  ];
  return ties.filter(Boolean).length;
}

function playerIndividualChemistry(linkSum: number, linkCount: number): LinkGrade {
  // Without links this is 0 / 0, so NaN, which fails each comparison below and ends at grade 0.
  const ratio = linkSum / linkCount;
  if (ratio > 1.6) return 7;
  if (ratio >= 1) return 6;
  return ratio > 0.32 ? 3 : 0;
}

/** The link model: 0 to 10 points for one starter. */
export function calcChemistry(
  card: ChemistryCard,
  slotPosition: string,
  cards: readonly ChemistryCard[],
  { conns }: FormationLinks,
  managerNation: ManagerId,
  managerLeague: ManagerId,
): number {
  const linked = conns.find((link) => squadPosition(link.index_from) === card.squadPosition)?.index_to ?? [];
  // An empty linked slot adds 0 but still counts in the average.
  const linkSum = linked.reduce((sum, slot) => sum + teammatesChemistry(card, cardInSlot(cards, slot)), 0);
  const base =
    points[playerIndividualChemistry(linkSum, linked.length)][positionChemistry(card.position, slotPosition)];
  const managerBonus = managerNation === card.player.nation || managerLeague === card.player.league ? 1 : 0;
  // A base of 10 with both bonuses makes 12 and is cut to 10; -4 with one bonus makes -3 and is
  // raised to 0.
  return Math.min(Math.max(base + managerBonus + (card.loyalty ? 1 : 0), 0), 10);
}

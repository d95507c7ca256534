import { isHeroCard, isIconCard } from '../players/cardFacts.ts';
import type { Formation } from '../pitch/formations.ts';
import {
  autoPosition,
  isStarter,
  positionIndex,
  slotPosition,
  type Positioned,
  type Slotted,
} from '../pitch/slots.ts';

export interface ChemistryPlayer extends Positioned {
  club: string;
  league: string;
  nation: string;
}

export interface ChemistryCard extends Slotted {
  position: string;
  player: ChemistryPlayer;
  loyalty?: boolean;
  chemistry?: number;
}

export type ManagerId = string | null | undefined;

/** How many starters have to share a club, league or nation for the first, second and third point. */
export const chemistryThresholds = { club: [2, 4, 7], league: [3, 5, 8], nation: [2, 5, 8] };
export type Tie = keyof typeof chemistryThresholds;
type Counters = Record<Tie, Map<string, number>>;

const MAX_POINTS = 3;

export function chemistryByCounter(count: number, tie: Tie): number {
  return chemistryThresholds[tie].filter((threshold) => count >= threshold).length;
}

/** The counter model: 0 to 3 points, by how many starters in position share club, league and nation. */
export function calcNewPlayersChemistry<Card extends ChemistryCard>(
  cards: readonly Card[],
  formation: Formation,
  managerNation: ManagerId,
  managerLeague: ManagerId,
): (Card & { chemistry?: number; wrongPosition?: boolean })[] {
  const placed = cards.map((card) => ({
    ...card,
    position: autoPosition(card, formation, positionIndex(card.squadPosition)),
  }));
  const inPosition = placed.filter((card) => card.position === slotPosition(card, formation));
  const counters = countTies(inPosition, managerNation, managerLeague);
  return placed.map((card) => {
    if (!isStarter(card)) return card;
    const wrongPosition = !inPosition.includes(card);
    return { ...card, wrongPosition, chemistry: wrongPosition ? 0 : pointsOf(card.player, counters) };
  });
}

/** An icon counts twice for the nation, a hero twice for the league. */
export function weightOf(player: ChemistryPlayer, tie: Tie): number {
  if (isIconCard(player)) return tie === 'nation' ? 2 : 1;
  return isHeroCard(player) && tie === 'league' ? 2 : 1;
}

export function countTies(
  cards: ChemistryCard[],
  managerNation: ManagerId,
  managerLeague: ManagerId,
): Counters {
  const counters: Counters = { club: new Map(), league: new Map(), nation: new Map() };
  const add = (tie: Tie, id: string, weight = 1) =>
    counters[tie].set(id, (counters[tie].get(id) ?? 0) + weight);
  if (managerNation) add('nation', managerNation);
  if (managerLeague) add('league', managerLeague);
  for (const { player } of cards) {
    add('club', player.club);
    add('nation', player.nation, weightOf(player, 'nation'));
    // The order of the cards matters on purpose: an icon counts only for leagues of the cards before it.
    if (isIconCard(player)) counters.league.forEach((_, league) => add('league', league));
    else add('league', player.league, weightOf(player, 'league'));
  }
  return counters;
}

function pointsOf(player: ChemistryPlayer, counters: Counters): number {
  if (isHeroCard(player) || isIconCard(player)) return MAX_POINTS;
  const pointsFrom = (tie: Tie) => chemistryByCounter(counters[tie].get(player[tie]) ?? 0, tie);
  return Math.min(pointsFrom('club') + pointsFrom('league') + pointsFrom('nation'), MAX_POINTS);
}

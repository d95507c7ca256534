import { isHeroCard, isIconCard } from '../players/cardFacts.ts';
import {
  calcNewPlayersChemistry,
  chemistryByCounter,
  countTies,
  weightOf,
  type ChemistryCard,
  type ManagerId,
  type Tie,
} from './counterChemistry.ts';
import type { Formation } from '../pitch/formations.ts';
import { isStarter } from '../pitch/slots.ts';

/** The chemistry that the starters get from one club, league or nation in the counter model. */
export interface ChemistryEntry {
  type: Tie;
  id: string;
  /** The season whose badge is shown. */
  season: string;
  /** The number of starters in position who share it, plus the manager. */
  correct: number;
  /** The number of starters out of position who share it. */
  wrong: number;
  chemistry: number;
}

export function calcChemistryList(
  cards: readonly (ChemistryCard & { player: { season: string } })[],
  formation: Formation,
  managerNation: ManagerId,
  managerLeague: ManagerId,
): ChemistryEntry[] {
  const starters = calcNewPlayersChemistry(cards, formation, managerNation, managerLeague).filter(isStarter);
  const inPosition = starters.filter((card) => !card.wrongPosition);
  const counters = countTies(inPosition, managerNation, managerLeague);
  const rows: ChemistryEntry[] = [];

  for (const { player, wrongPosition } of starters) {
    const icon = isIconCard(player);
    const getsRow = { club: !icon && !isHeroCard(player), league: !icon, nation: true };
    for (const type of ['club', 'league', 'nation'] as const) {
      const id = player[type];
      const helpsAll = icon && type === 'league';
      const rowsOfPlayer = () => rows.filter((row) => row.type === type && (helpsAll || row.id === id));
      if (getsRow[type] && rowsOfPlayer().length === 0) {
        const correct = counters[type].get(id) ?? 0;
        const chemistry = chemistryByCounter(correct, type);
        rows.push({ type, id, season: player.season, correct, wrong: 0, chemistry });
      }
      if (wrongPosition) for (const row of rowsOfPlayer()) row.wrong += weightOf(player, type);
    }
  }
  return rows.sort((a, b) => b.chemistry - a.chemistry || b.correct - a.correct || b.wrong - a.wrong);
}

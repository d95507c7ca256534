import type { ChemistryContext } from './cardOperations';
import type { SquadCard } from './squadCard';

/** The parts of a squad that the user can edit. */
export interface LineUp {
  cards: readonly SquadCard[];
  formation: string;
  managerNation: string;
  managerLeague: string;
  /** The players who were sold with a boost. */
  boostIds?: string[];
}

/** A squad as the pitch's handlers need it, on the squad screen and in the editor's panel. */
export interface EditedSquad {
  readonly cards: SquadCard[];
  readonly context: ChemistryContext & { managerNation: string; managerLeague: string };
  readonly editable: boolean;
  /** Only a fantasy squad has one. */
  readonly budget?: { coins: number; platform?: string };
  edit(change: Omit<Partial<LineUp>, 'boostIds'>): void;
}

import type { ChemistryContext } from './cardOperations';
import type { SquadCard } from './squadCard';

/** What the user can change of a squad. */
export interface LineUp {
  cards: readonly SquadCard[];
  formation: string;
  managerNation: string;
  managerLeague: string;
  /** The players who were sold with a boost. */
  boostIds?: string[];
}

/** What the pitch's taps need of a squad, on its own screen or on the editor's panel. */
export interface EditedSquad {
  readonly cards: SquadCard[];
  readonly context: ChemistryContext & { managerNation: string; managerLeague: string };
  readonly editable: boolean;
  /** Only a fantasy squad has one. */
  readonly budget?: { coins: number; platform?: string };
  edit(change: Omit<Partial<LineUp>, 'boostIds'>): void;
}

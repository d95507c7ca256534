import { CardOption } from '../../game/enums';
import type { EmptyFlags } from '../cardInputs';

const emptied = [
  ['emptyAvatar', CardOption.Image],
  ['emptyNation', CardOption.Nation],
  ['emptyClub', CardOption.Club],
  ['emptyLeague', CardOption.League],
  ['emptyPosition', CardOption.Position],
] as const;

/** Returns a new list, since the caller may pass its own to other cards too. */
export function hiddenElements(flags: EmptyFlags, hideElements: readonly CardOption[] = []): CardOption[] {
  return [...hideElements, ...emptied.filter(([flag]) => flags[flag]).map(([, option]) => option)];
}

export const playstyleOption = (index: number) => (CardOption.PlaystylePlus1 + index) as CardOption;

/** One hidden playstyle hides them all. The others would be hints in the quiz. */
export function hidesPlaystyles(hidden: readonly CardOption[]): boolean {
  return hidden.some((option) => option >= CardOption.PlaystylePlus1 && option <= CardOption.PlaystylePlus4);
}

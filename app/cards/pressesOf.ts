import type { CardOption } from '../game/enums';
import type { OnCardPress } from './cardInputs';

/** The taps of a card with an action for each part. A part without one takes none. */
export function pressesOf(actions: Partial<Record<CardOption, (() => void) | undefined>>): OnCardPress {
  const only = Object.entries(actions).flatMap(([option, act]) =>
    act !== undefined ? (Number(option) as CardOption) : [],
  );
  return Object.assign((option: CardOption) => actions[option]?.(), { only });
}

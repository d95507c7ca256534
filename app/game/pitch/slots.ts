import { ReservedPrefix, Starting11Prefix, SubstitutionsPrefix } from '../enums.ts';
import type { Formation } from './formations.ts';

export const STARTERS = 11;
const SUBSTITUTES = 4;

export interface Slotted {
  squadPosition: string;
}

export interface Positioned {
  position: string;
  altPositions?: readonly { id: string }[] | null;
}

/** Slots 0 to 10 are "pos0" to "pos10"; the bench follows as "sub0" to "sub3". */
export function squadPosition(index: number): string {
  return index < STARTERS ? Starting11Prefix + index : SubstitutionsPrefix + (index - STARTERS);
}

export const squadSlots: readonly string[] = Array.from({ length: STARTERS + SUBSTITUTES }, (_, index) =>
  squadPosition(index),
);

/** The index of a starting or bench slot, -1 for the reserve. */
export function positionIndex(slotId: string): number {
  return squadSlots.indexOf(slotId);
}

/** On the pitch or the bench, not in the reserve. */
export function isInSquad(card: Slotted): boolean {
  return card.squadPosition !== ReservedPrefix;
}

export function cardInSlot<Card extends Slotted>(cards: readonly Card[], index: number): Card | undefined {
  return cards.find((card) => card.squadPosition === squadPosition(index));
}

/** The first free slot, starting slots before the bench. */
export function emptyPosition({ cards }: { cards: readonly Slotted[] }): string | undefined {
  return squadSlots.find((_, index) => !cardInSlot(cards, index));
}

export function hasPlayerIn(
  { cards }: { cards: readonly (Slotted & { player: { id: string } })[] },
  playerId: string,
): boolean {
  return cards.some((card) => card.player.id === playerId && isInSquad(card));
}

export function isStarter(card: Slotted): boolean {
  return card.squadPosition.startsWith(Starting11Prefix);
}

/** The formation's position for a card's slot. Undefined on the bench and in the reserve. */
export function slotPosition(card: Slotted, formation: Formation): string | undefined {
  return formation.cards.find((slot) => squadPosition(slot.id) === card.squadPosition)?.pos;
}

export function canPlay(player: Positioned, position: string): boolean {
  return player.position === position || (player.altPositions ?? []).some(({ id }) => id === position);
}

/** The slot's position if the player can play there, else the player's main position. */
export function autoPosition(card: { player: Positioned }, formation: Formation, slotIndex: number): string {
  const position = formation.cards[slotIndex]?.pos;
  return position && canPlay(card.player, position) ? position : card.player.position;
}

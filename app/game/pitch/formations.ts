/*
 * Unpacks the compact formation table once, at load, into card positions and links between slots.
 * Both lists keep the table's order, so one index found by name serves for either. The goalkeeper
 * is appended after the table's slots in both, so his id is the last one, and links to him must
 * use it.
 */
import { formationTable, type SlotText } from './formationTable.ts';
import type { Position } from './positions.ts';

/** A card's position in percent of the pitch. Exactly one of `left`, `right` and `center` is set. */
export interface FormationSlot {
  id: number;
  left?: number;
  right?: number;
  center?: true;
  top: number;
  pos: Position;
}

export interface Formation {
  /** The key that squads store ("433"). */
  name: string;
  /** The name that users see and pickers return ("4-3-3"). */
  title: string;
  cards: readonly FormationSlot[];
}

export interface FormationLinks {
  name: string;
  conns: readonly { index_from: number; index_to: readonly number[] }[];
}

const GOALKEEPER: SlotText = 'GK C 75';
const DEFAULT_FORMATION = '433';

function readSlot(text: SlotText, id: number): FormationSlot {
  const [pos, side, top] = text.split(' ') as [Position, string, string];
  const slot = { id, top: Number(top), pos };
  if (side === 'C') return { ...slot, center: true };
  // `L20` becomes `left: 20`; a side that starts with neither L nor C counts as right.
  return { ...slot, [side.startsWith('L') ? 'left' : 'right']: Number(side.slice(1)) };
}

/**
 * A link needs to be written only once, as it is found from either end: with `0-1 1-4`, slot 1
 * gets 0 and 4, and slot 4 gets 1.
 */
function linkedSlots(links: string, slot: number): number[] {
  return links
    .split(' ')
    .map((link) => link.split('-').map(Number))
    .filter((ends) => ends.includes(slot))
    .flatMap((ends) => ends.filter((end) => end !== slot));
}

export const formationCards: readonly Formation[] = formationTable.map(({ name, title, slots }) => ({
  name,
  title,
  cards: [...slots, GOALKEEPER].map(readSlot),
}));

const formationConnections: readonly FormationLinks[] = formationTable.map(({ name, slots, links }) => ({
  name,
  conns: [...slots, GOALKEEPER].map((_, slot) => ({
    index_from: slot,
    index_to: linkedSlots(links, slot),
  })),
}));

function formationIndex(key: string | null | undefined): number {
  const index = formationTable.findIndex(({ name }) => name === key);
  // An unknown or missing key falls back to the default, which must stay in the table: without it
  // this call would repeat itself until the stack overflows.
  return index >= 0 ? index : formationIndex(DEFAULT_FORMATION);
}

export function formationByName(key?: string | null): Formation {
  return formationCards[formationIndex(key)]!;
}

export function connectionsByName(key?: string | null): FormationLinks {
  return formationConnections[formationIndex(key)]!;
}

import {
  cardInSlot,
  squadSlots,
  STARTERS,
  teammatesChemistry,
  type ChemistryCard,
  type Formation,
  type FormationLinks,
  type FormationSlot,
} from '../../game/tables.ts';

export interface Size {
  width: number;
  height: number;
}

export interface CardSize {
  cardWidth: number;
  cardHeight: number;
}

/** A card's top-left corner in points, relative to the pitch. */
export interface SlotPlacement {
  left: number;
  top: number;
}

export interface PitchLayout extends Size, CardSize {
  /** By slot number: the starting slots, then those of the open bench. */
  placements: SlotPlacement[];
  benchHeight: number;
}

export interface LinkLine {
  x1: number;
  y1: number;
  x2: number;
  y2: number;
  color: string;
}

const CARD_RATIO = 1.2;
const GOALKEEPER = 10;
const BENCH_PADDING = 5;
/** A fraction of the pitch's height. Taller cards would cover labels and push out the goalkeeper's. */
const MAX_CARD_HEIGHT = 0.185;

const linkColors = ['#de0909', '#fcaf28', '#89D828', '#1EDF23'];

export function calcCardSize(pitchWidth: number): CardSize {
  const cardWidth = pitchWidth / 4.4;
  return { cardWidth, cardHeight: CARD_RATIO * cardWidth };
}

/** Returns the usual card size for a pitch this wide, or a smaller one if the pitch is too low for it. */
export function fittingCardSize({ width, height }: Size): CardSize {
  const usual = calcCardSize(width);
  const cardHeight = height * MAX_CARD_HEIGHT;
  return usual.cardHeight <= cardHeight ? usual : { cardWidth: cardHeight / CARD_RATIO, cardHeight };
}

/** Stretches the formation until its outermost slots touch the edges. */
function normalizedPositions(slots: readonly FormationSlot[]): FormationSlot[] {
  const margin = Math.min(...slots.map(({ left }) => left || 50));
  const stretch = (percent?: number) => percent && ((percent - margin) / (100 - 2 * margin)) * 100;
  return slots.map((slot) => ({ ...slot, left: stretch(slot.left), right: stretch(slot.right) }));
}

function calcCardPosition(slot: FormationSlot, { width, height }: Size, card: CardSize): SlotPlacement {
  const top = (slot.top * height) / 100 + (0.25 * height - card.cardHeight) / 2;
  if (slot.left !== undefined) return { left: (slot.left * width) / 100, top };
  if (slot.right !== undefined) return { left: width - (slot.right * width) / 100 - card.cardWidth, top };
  return { left: (width - card.cardWidth) / 2, top };
}

export function layOutPitch(formation: Formation, size: Size, card: CardSize): PitchLayout {
  const benchSlots = squadSlots.slice(STARTERS);
  const cellWidth = size.width / benchSlots.length;
  const field = normalizedPositions(formation.cards).map((slot) => calcCardPosition(slot, size, card));
  const bench = benchSlots.map((_, cell) => ({
    left: cell * cellWidth + (cellWidth - card.cardWidth) / 2,
    top: size.height - BENCH_PADDING - card.cardHeight,
  }));
  return {
    ...size,
    ...card,
    placements: [...field, ...bench],
    benchHeight: card.cardHeight + 2 * BENCH_PADDING,
  };
}

/** The open bench covers the goalkeeper. */
export const isInSight = (slot: number, benchHidden: boolean): boolean =>
  benchHidden ? slot < STARTERS : slot !== GOALKEEPER;

/** Returns the slot for a card dropped with its corner at `point`: the first within half a card, or -1. */
export function dropTarget(layout: PitchLayout, point: SlotPlacement, benchHidden: boolean): number {
  return layout.placements.findIndex(
    ({ left, top }, slot) =>
      isInSight(slot, benchHidden) &&
      Math.abs(point.left - left) <= layout.cardWidth / 2 &&
      Math.abs(point.top - top) <= layout.cardHeight / 2,
  );
}

/** Returns a line for each link, from slot to slot. Its colour shows the link's strength. */
export function getLinks(
  { placements, cardWidth, cardHeight }: PitchLayout,
  { conns }: FormationLinks,
  cards: readonly ChemistryCard[],
): LinkLine[] {
  return conns.flatMap(({ index_from: from, index_to }) =>
    index_to
      .filter((to) => to > from)
      .map((to) => ({
        x1: placements[from]!.left + cardWidth / 2,
        y1: placements[from]!.top + cardHeight,
        x2: placements[to]!.left + cardWidth / 2,
        y2: placements[to]!.top + cardHeight,
        color: linkColors[teammatesChemistry(cardInSlot(cards, from), cardInSlot(cards, to))] ?? 'white',
      })),
  );
}

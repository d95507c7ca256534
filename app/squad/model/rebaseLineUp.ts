import { emptyPosition, isInSquad, type ManagerId } from '../../game/tables';
import { savedOf } from './cardInputs';
import type { LineUp } from './EditedSquad';
import type { SquadCard } from './squadCard';

type Cards = readonly SquadCard[];

const cardOf = (cards: Cards, { player }: SquadCard) =>
  cards.find((card) => card.player.id === player.id && isInSquad(card));

function rebaseCard(edited: SquadCard, before: SquadCard, now: SquadCard): SquadCard {
  const old = Object.entries(savedOf(before));
  const changes = Object.entries(savedOf(edited)).filter(([, value], index) => value !== old[index]![1]);
  return { ...now, ...Object.fromEntries(changes) };
}

/** Adds cards bought on another device and removes cards sold there, or a save would trade them back. */
function rebaseCards(edited: Cards, before: Cards, now: Cards): SquadCard[] {
  const kept = edited.filter(isInSquad).flatMap((card) => {
    const old = cardOf(before, card);
    const current = cardOf(now, card);
    if (!old) return card;
    return current ? rebaseCard(card, old, current) : [];
  });
  const added = now.filter((card) => isInSquad(card) && !cardOf(before, card) && !cardOf(kept, card));

  const isPlacedHere = (card: SquadCard) => card.squadPosition !== cardOf(now, card)?.squadPosition;
  const all = [...kept, ...added].sort((a, b) => Number(isPlacedHere(b)) - Number(isPlacedHere(a)));
  const isFirstInSlot = ({ squadPosition }: SquadCard, index: number) =>
    all.findIndex((card) => card.squadPosition === squadPosition) === index;
  const placed = all.filter(isFirstInSlot);
  for (const card of all) {
    const squadPosition = placed.includes(card) ? undefined : emptyPosition({ cards: placed });
    if (squadPosition) placed.push({ ...card, squadPosition });
  }
  return placed;
}

/** Three-way merge: applies the user's edits of `before` to `now`, which another device has saved. */
export function rebaseLineUp(edits: LineUp, before: LineUp, now: LineUp): LineUp {
  const choose = (field: 'formation' | 'managerNation' | 'managerLeague') =>
    edits[field] === before[field] ? now[field] : edits[field];
  return {
    ...edits,
    cards: rebaseCards(edits.cards, before.cards, now.cards),
    formation: choose('formation'),
    managerNation: choose('managerNation'),
    managerLeague: choose('managerLeague'),
  };
}

/** A line-up, or the squad in a shared picture, whose manager is optional. */
type Shown = Pick<LineUp, 'cards' | 'formation'> & { managerNation?: ManagerId; managerLeague?: ManagerId };

/** Returns everything that a save stores as one text, to compare line-ups. */
export const whatIsSaved = ({ cards, formation, managerNation, managerLeague }: Shown): string => {
  const slots = cards
    .filter(isInSquad)
    .map((card) => [card.player.id, ...Object.values(savedOf(card))].join(' '));
  return [formation, managerNation, managerLeague, ...slots.sort()].join();
};

export const isSameLineUp = (a: LineUp, b: LineUp): boolean => whatIsSaved(a) === whatIsSaved(b);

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

/** Who came into the squad elsewhere joins and who was sold there goes, or the next save would trade them back. */
function rebaseCards(edited: Cards, before: Cards, now: Cards): SquadCard[] {
  const kept = edited.filter(isInSquad).flatMap((card) => {
    const old = cardOf(before, card);
    const current = cardOf(now, card);
    if (!old) return card;
    return current ? rebaseCard(card, old, current) : [];
  });
  const joined = now.filter((card) => isInSquad(card) && !cardOf(before, card) && !cardOf(kept, card));

  const isPlacedHere = (card: SquadCard) => card.squadPosition !== cardOf(now, card)?.squadPosition;
  const all = [...kept, ...joined].sort((a, b) => Number(isPlacedHere(b)) - Number(isPlacedHere(a)));
  const isFirstInSlot = ({ squadPosition }: SquadCard, index: number) =>
    all.findIndex((card) => card.squadPosition === squadPosition) === index;
  const line = all.filter(isFirstInSlot);
  for (const card of all) {
    const squadPosition = line.includes(card) ? undefined : emptyPosition({ cards: line });
    if (squadPosition) line.push({ ...card, squadPosition });
  }
  return line;
}

/** The user's edits of the squad as it was `before`, made to edits of the squad as another device has left it. */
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

/** A squad as its picture shows it. */
type Shown = Pick<LineUp, 'cards' | 'formation'> & { managerNation?: ManagerId; managerLeague?: ManagerId };

export const whatIsSaved = ({ cards, formation, managerNation, managerLeague }: Shown): string => {
  const slots = cards
    .filter(isInSquad)
    .map((card) => [card.player.id, ...Object.values(savedOf(card))].join(' '));
  return [formation, managerNation, managerLeague, ...slots.sort()].join();
};

export const isSameLineUp = (a: LineUp, b: LineUp): boolean => whatIsSaved(a) === whatIsSaved(b);

import { emptyPosition, hasPlayerIn, isInSquad } from '../../game/tables';
import type { LineUp } from './EditedSquad';
import type { SquadCard } from './squadCard';

type Cards = readonly SquadCard[];

/** Who came into the squad elsewhere joins and who was sold there goes, or the next save would trade them back. */
function rebaseCards(edited: Cards, before: Cards, now: Cards): SquadCard[] {
  const isIn = (cards: Cards, { player }: SquadCard) => hasPlayerIn({ cards }, player.id);
  const line = edited.filter((card) => !isIn(before, card) || isIn(now, card));
  for (const card of now) {
    if (!isInSquad(card) || isIn(before, card) || isIn(line, card)) continue;
    const taken = line.some(({ squadPosition }) => squadPosition === card.squadPosition);
    const squadPosition = taken ? emptyPosition({ cards: line }) : card.squadPosition;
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

const whatIsSaved = ({ cards, formation, managerNation, managerLeague }: LineUp): string => {
  const slots = cards
    .filter(isInSquad)
    .map(({ squadPosition, position, player, loyalty, wlReward, tradable, chemistryStyle }) =>
      [squadPosition, position, player.id, loyalty, wlReward, tradable, chemistryStyle || 'basic'].join(' '),
    );
  return [formation, managerNation, managerLeague, ...slots.sort()].join();
};

export const isSameLineUp = (a: LineUp, b: LineUp): boolean => whatIsSaved(a) === whatIsSaved(b);

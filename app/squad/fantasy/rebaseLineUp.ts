import { emptyPosition, hasPlayerIn, isInSquad } from '../../game/tables';
import type { SquadCard } from '../model/squadCard';

/**
 * The edited cards after another device has changed the stored ones from `before` to `now`. Who came into the squad
 * there joins and who was sold there goes, or the next save would trade them back.
 */
export function rebaseLineUp(
  edited: readonly SquadCard[],
  before: readonly SquadCard[],
  now: readonly SquadCard[],
): SquadCard[] {
  const isIn = (cards: readonly SquadCard[], { player }: SquadCard) => hasPlayerIn({ cards }, player.id);
  const line = edited.filter((card) => !isIn(before, card) || isIn(now, card));
  for (const card of now) {
    if (!isInSquad(card) || isIn(before, card) || isIn(line, card)) continue;
    const taken = line.some(({ squadPosition }) => squadPosition === card.squadPosition);
    const squadPosition = taken ? emptyPosition({ cards: line }) : card.squadPosition;
    if (squadPosition) line.push({ ...card, squadPosition });
  }
  return line;
}

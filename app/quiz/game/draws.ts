import { CardOption } from '../../game/enums';
import type { Difficulty } from './CardQuizConfig';

/** Returns a number from 0 up to, but not including, 1. */
export type Random = () => number;

export function shuffleArray<Item>(items: readonly Item[], random: Random): Item[] {
  const shuffled = [...items];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const drawn = Math.floor(random() * (last + 1));
    [shuffled[last], shuffled[drawn]] = [shuffled[drawn]!, shuffled[last]!];
  }
  return shuffled;
}

const { Name, Stats, Club, Nation, League, Position, Rating, PlaystylePlus1 } = CardOption;
const hints = [Stats, Club, Nation, League, Position, Rating, PlaystylePlus1];
const difficultyOptionsCount: Record<Difficulty, number> = { easy: 2, medium: 3, hard: 4, expert: 5 };

/** The hidden elements of a level's cards: the name and some random hints. */
export function hiddenCardOptions(difficulty: Difficulty, random: Random): CardOption[] {
  return [Name, ...shuffleArray(hints, random).slice(0, difficultyOptionsCount[difficulty])];
}

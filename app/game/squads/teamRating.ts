import { isStarter, type Slotted } from '../pitch/slots.ts';

/** The average over eleven slots, empty ones included. What a rating has above the average counts twice. */
export function calcTeamRating(cards: readonly (Slotted & { player: { rating: number } })[]): number {
  const ratings = cards.filter(isStarter).map((card) => card.player.rating);
  const sum = ratings.reduce((total, rating) => total + rating, 0);
  const excess = ratings.reduce((total, rating) => total + Math.max(rating - sum / 11, 0), 0);
  return Math.floor(Math.round(sum + excess) / 11);
}

/** The minimum rating for each further half star. */
const halfStarRatings = [2, 60, 63, 65, 67, 69, 71, 75, 79, 83];

/** 0 to 5, in steps of 0.5. */
export function calcStarCount(rating: number): number {
  return halfStarRatings.filter((lowest) => rating >= lowest).length / 2;
}

import { cardSeasons } from '../pictures/cardDesigns.ts';

export const currentSeason = cardSeasons.at(-1)!;

/** "KOVIRA25" is drawn, and has the designs, of "25". */
export const gameSeasonOf = (season: string) => season.slice(-2);

/** Where the cards that users own are kept, apart from the game's. */
export const ownSeasonOf = (season: string) => `KOVIRA${gameSeasonOf(season)}`;

export function isSeason(season: string): boolean {
  return (
    cardSeasons.includes(gameSeasonOf(season)) && [gameSeasonOf(season), ownSeasonOf(season)].includes(season)
  );
}

export const generationOf = (season: string) => (gameSeasonOf(season) >= '24' ? 'EAFC' : 'FUT');

/** Highest order first: the running season, the users' cards, then the past. */
export const seasons = [...cardSeasons.slice(0, -1), ownSeasonOf(currentSeason), currentSeason]
  .map((id, order) => ({
    id,
    name: id === gameSeasonOf(id) ? generationOf(id) + id : id,
    current: id === currentSeason,
    order,
  }))
  .reverse();

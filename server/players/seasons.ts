import { currentSeason, ownSeasonOf, seasonName, seasons } from '../../app/game/seasons.ts';

export const isSeason = (id: string): boolean =>
  seasons.some((season) => id === season || id === ownSeasonOf(season));

/**
 * Sorted by order, highest first: the current season, the season of the users' own cards, then the past ones.
 */
export const listedSeasons = [...seasons.slice(0, -1), ownSeasonOf(currentSeason), currentSeason]
  .map((id, order) => ({ id, name: seasonName(id), current: id === currentSeason, order }))
  .reverse();

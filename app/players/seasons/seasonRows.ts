/*
 * Prepares season data for two lists: cards become a flat sequence of headings and rows, and the
 * server's seasons are completed from the game tables. Both functions return new arrays and leave
 * their input as it was.
 */
import { factsOf, seasonName, seasons } from '../../game/tables';
import { tr } from '../../i18n/tr';
import type { ListedSeason } from '../storedChoices';

/**
 * Callers tell the two kinds apart by whether `title` or `row` is present.
 */
export type SeasonRow<Card> = { id: string; title: string } | { id: string; row: Card[] };

const CARDS_IN_ROW = 3;

/** A footballer's cards under a heading for each season, the newest first. */
export function convertToSeasonRows<Card extends { season: string }>(
  cards: readonly Card[],
): SeasonRow<Card>[] {
  // Sorted as strings, then reversed. Within this function the name hides the imported `seasons`
  // table.
  const seasons = [...new Set(cards.map(({ season }) => season))].sort().reverse();
  return seasons.flatMap((season) => {
    const own = cards.filter((card) => card.season === season);
    // Seven cards make 7 / 3 rounded up, 3 rows, of 3, 3 and 1. A season comes from the cards
    // themselves, so it has at least one row and no row is empty, which `kindOf` in
    // SeasonsContainer relies on.
    const rows = Array.from({ length: Math.ceil(own.length / CARDS_IN_ROW) }, (_, number) => ({
      id: `season-${season}-row-${number}`,
      row: own.slice(number * CARDS_IN_ROW, (number + 1) * CARDS_IN_ROW),
    }));
    return [{ id: `season-${season}`, title: `${tr('screens.squads.season')} ${season}` }, ...rows];
  });
}

/** The server's seasons, then the old ones that it doesn't list. */
export function withOldSeasons(listed: readonly ListedSeason[]): ListedSeason[] {
  // `filter` returns a new array, so the `reverse` below doesn't reorder the shared table.
  const missing = seasons.filter((id) => factsOf(id).classic && !listed.some((season) => season.id === id));
  return [...listed, ...missing.reverse().map((id) => ({ id, name: seasonName(id), current: false }))];
}

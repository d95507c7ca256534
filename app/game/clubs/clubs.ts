/*
 * Joins the club lists of the leagues into one table by club id, and finds clubs and leagues by
 * ids given as text. A missing or unknown id gives undefined.
 */
import { leagues, type League, type LeagueClub } from './leagues.ts';

export interface ClubEntry extends LeagueClub {
  league_name: string;
  league_id: number;
}

type Id = string | null | undefined;

export const clubs: Readonly<Record<string, ClubEntry>> = Object.fromEntries(
  leagues.flatMap(({ league_name, league_id, clubs: members }) =>
    members.map((club) => [club.club_id, { ...club, league_name, league_id }]),
  ),
);

export function leagueById(id: Id): League | undefined {
  return leagues.find((league) => String(league.league_id) === id);
}

export function clubById(id: Id): ClubEntry | undefined {
  // Own keys only: a plain lookup of `constructor` would return what the object inherits.
  return id && Object.hasOwn(clubs, id) ? clubs[id] : undefined;
}

export function clubInLeague(clubId: Id, leagueId: Id): LeagueClub | undefined {
  return leagueById(leagueId)?.clubs.find((club) => String(club.club_id) === clubId);
}

/*
 * Builds the GraphQL queries that list choices for a player filter: versions, leagues, clubs,
 * nations, positions, and a general search across filters. Each exported document aliases its root
 * field to `filters` and selects id, name, type and image, so a caller can swap one for another
 * and read the rows the same way. The two builders below run once, while the module loads. The
 * general and version queries are written out because they also need `playerVersion`.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/filters.ts';
import { PlayerVersionFragment } from './playerFragments.ts';

/**
 * `$season` is used twice, for the search and for the nested `playerVersion`, so both are asked
 * for in the same season.
 */
export const FILTER_SEARCH: Typed.FILTER_SEARCH = gql`
  query FILTER_SEARCH($text: String!, $season: String!, $first: Int, $offset: Int) {
    filters: filterFuseSearch(text: $text, season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
      playerVersion(season: $season) {
        ...PlayerVersionDetails
      }
    }
  }
  ${PlayerVersionFragment}
`;

export const VERSIONS_SEARCH: Typed.VERSIONS_SEARCH = gql`
  query VERSIONS_SEARCH($text: String!, $season: String!, $first: Int, $offset: Int) {
    filters: versionFuseSearch(text: $text, season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
      playerVersion(season: $season) {
        ...PlayerVersionDetails
      }
    }
  }
  ${PlayerVersionFragment}
`;

export const ALL_VERSIONS: Typed.ALL_VERSIONS = gql`
  query ALL_VERSIONS($season: String!, $first: Int, $offset: Int) {
    filters: popularVersions(season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
      playerVersion(season: $season) {
        ...PlayerVersionDetails
      }
    }
  }
  ${PlayerVersionFragment}
`;

/**
 * Both arguments are pasted into the query text, since GraphQL variables cannot stand for an
 * operation or field name. They must be valid GraphQL names: `searched('CLUBS_SEARCH_V2',
 * 'clubFuseSearchV2')` yields `query CLUBS_SEARCH_V2(...) { filters: clubFuseSearchV2(...) }`.
 */
const searched = (name: string, field: string) => gql`
  query ${name}($text: String!, $season: String!, $first: Int, $offset: Int) {
    filters: ${field}(text: $text, season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

/**
 * Counterpart of `searched` for an empty search box: no `$text`, otherwise the same variables and
 * row shape.
 */
const popular = (name: string, field: string) => gql`
  query ${name}($season: String!, $first: Int, $offset: Int) {
    filters: ${field}(season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

export const LEAGUES_SEARCH: Typed.LEAGUES_SEARCH = searched('LEAGUES_SEARCH_V2', 'leagueFuseSearchV2');
export const ALL_LEAGUES: Typed.ALL_LEAGUES = popular('ALL_LEAGUES', 'popularLeagues');

export const CLUBS_SEARCH: Typed.CLUBS_SEARCH = searched('CLUBS_SEARCH_V2', 'clubFuseSearchV2');
export const ALL_CLUBS: Typed.ALL_CLUBS = popular('ALL_CLUBS', 'popularClubs');

export const NATIONS_SEARCH: Typed.NATIONS_SEARCH = searched('NATIONS_SEARCH_V2', 'nationFuseSearchV2');
export const ALL_NATIONS: Typed.ALL_NATIONS = popular('ALL_NATIONS', 'popularNations');

/**
 * Not made with `searched`, because this field is called without a season or paging: the page size
 * is fixed at 20 and there is no offset to ask for more.
 */
export const POSITIONS_SEARCH: Typed.POSITIONS_SEARCH = gql`
  query POSITIONS_SEARCH($text: String!) {
    filters: positionFuseSearch(text: $text, first: 20) {
      id
      name
      type
      image
    }
  }
`;

export const ALL_POSITIONS: Typed.ALL_POSITIONS = popular('ALL_POSITIONS', 'popularPositions');

import { gql } from '../gql.ts';
import type * as Typed from '../generated/filters.ts';
import { PlayerVersionFragment } from './playerFragments.ts';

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

export const LEAGUES_SEARCH: Typed.LEAGUES_SEARCH = gql`
  query LEAGUES_SEARCH_V2($text: String!, $season: String!, $first: Int, $offset: Int) {
    filters: leagueFuseSearchV2(text: $text, season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

export const ALL_LEAGUES: Typed.ALL_LEAGUES = gql`
  query ALL_LEAGUES($season: String!, $first: Int, $offset: Int) {
    filters: popularLeagues(season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

export const CLUBS_SEARCH: Typed.CLUBS_SEARCH = gql`
  query CLUBS_SEARCH_V2($text: String!, $season: String!, $first: Int, $offset: Int) {
    filters: clubFuseSearchV2(text: $text, season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

export const ALL_CLUBS: Typed.ALL_CLUBS = gql`
  query ALL_CLUBS($season: String!, $first: Int, $offset: Int) {
    filters: popularClubs(season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

export const NATIONS_SEARCH: Typed.NATIONS_SEARCH = gql`
  query NATIONS_SEARCH_V2($text: String!, $season: String!, $first: Int, $offset: Int) {
    filters: nationFuseSearchV2(text: $text, season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

export const ALL_NATIONS: Typed.ALL_NATIONS = gql`
  query ALL_NATIONS($season: String!, $first: Int, $offset: Int) {
    filters: popularNations(season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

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

export const ALL_POSITIONS: Typed.ALL_POSITIONS = gql`
  query ALL_POSITIONS($season: String!, $first: Int, $offset: Int) {
    filters: popularPositions(season: $season, first: $first, offset: $offset) {
      id
      name
      type
      image
    }
  }
`;

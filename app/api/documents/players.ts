/*
 * Defines the queries that find players and the mutations that like or change them. Lists come
 * back under the alias `players`, mostly as PlayerList rows; the fuse search returns names alone,
 * and the versions query returns full PlayerDetails. Paging variables are `$first` and `$offset`,
 * though some server fields take them as `limit` or `skip`. The mutations name a player by id
 * together with season.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/players.ts';
import { PlayerDetailsFragment, PlayerListFragment } from './playerFragments.ts';

/**
 * Filter and ordering are passed through as the server's own input types, and both may be omitted.
 */
export const PLAYER_SEARCH_V2: Typed.PLAYER_SEARCH_V2 = gql`
  query PLAYER_SEARCH_V2(
    $season: String!
    $filter: _PlayerFilter
    $first: Int
    $offset: Int
    $orderBy: [_PlayerOrdering]
  ) {
    players: Player(season: $season, filter: $filter, first: $first, offset: $offset, orderBy: $orderBy) {
      ...PlayerList
    }
  }
  ${PlayerListFragment}
`;

export const PLAYER_SEARCH_FULLNAME: Typed.PLAYER_SEARCH_FULLNAME = gql`
  query PLAYER_SEARCH_FULLNAME($fullname: String!, $season: String!) {
    players: playerSearch(fullname: $fullname, season: $season) {
      ...PlayerList
    }
  }
  ${PlayerListFragment}
`;

/**
 * Suited to suggestions: rows have no id or season, so a chosen one cannot be opened directly. Its
 * `fullname` can be passed to `PLAYER_SEARCH_FULLNAME`, with a season, to get complete rows.
 */
export const PLAYER_FUSE_SEARCH_V2: Typed.PLAYER_FUSE_SEARCH_V2 = gql`
  query PLAYER_FUSE_SEARCH_V3($text: String!, $season: String!, $first: Int, $offset: Int) {
    players: playerFuseSearchV3(text: $text, season: $season, first: $first, offset: $offset) {
      fullname
      shortname
      name
    }
  }
`;

/**
 * Takes a `globalId` and no season, so rows can differ in season; PlayerList includes `season` to
 * tell them apart.
 */
export const PLAYER_SEASONS: Typed.PLAYER_SEASONS = gql`
  query PLAYER_SEASONS($globalId: String!, $first: Int, $offset: Int) {
    players: playersForGlobalId(globalId: $globalId, limit: $first, skip: $offset) {
      ...PlayerList
    }
  }
  ${PlayerListFragment}
`;

/**
 * Uses the largest player fragment and has no paging, so the size of the response depends on how
 * many versions the server returns.
 */
export const PLAYER_VERSIONS_BY_ID_QUERY: Typed.PLAYER_VERSIONS_BY_ID_QUERY = gql`
  query PLAYER_VERSIONS_BY_ID_QUERY_V2($playerId: ID!, $season: String!) {
    players: playerVersionsV2(playerId: $playerId, season: $season) {
      ...PlayerDetails
    }
  }
  ${PlayerDetailsFragment}
`;

export const POST_PLAYERS_QUERY: Typed.POST_PLAYERS_QUERY = gql`
  query POST_PLAYERS_QUERY($postId: ID!) {
    players: postPlayers(postId: $postId) {
      ...PlayerList
    }
  }
  ${PlayerListFragment}
`;

export const USER_PLAYERS: Typed.USER_PLAYERS = gql`
  query USER_PLAYERS($id: ID!, $first: Int, $offset: Int) {
    players: userPlayers(id: $id, first: $first, skip: $offset) {
      ...PlayerList
    }
  }
  ${PlayerListFragment}
`;

/**
 * Highest `order` first. The season in force is marked by `current`, so it need not be taken from
 * the position in the list.
 */
export const SEASONS_QUERY: Typed.SEASONS_QUERY = gql`
  query SEASONS_QUERY {
    seasons: Season(orderBy: [order_desc]) {
      id
      name
      current
      order
    }
  }
`;

export const LIKE_PLAYER: Typed.LIKE_PLAYER = gql`
  mutation LIKE_PLAYER_V2($playerId: ID!, $season: String!, $created: String!) {
    likePlayer: likePlayerV2(playerId: $playerId, season: $season, created: $created)
  }
`;

/**
 * `$price` travels with the edit, and the response includes the owner's `coins`, so the client can
 * show the new balance without another query. The edited player fields are not selected; a caller
 * that shows them must use its own input or fetch again.
 */
export const EDIT_PLAYER: Typed.EDIT_PLAYER = gql`
  mutation EDIT_PLAYER(
    $id: String!
    $season: String!
    $input: PlayerEditInput!
    $price: Float!
    $description: String
    $operation: String!
  ) {
    player: editPlayer(
      id: $id
      season: $season
      input: $input
      price: $price
      description: $description
      operation: $operation
    ) {
      id
      season
      owner {
        id
        coins
      }
    }
  }
`;

/** Works once after each `EDIT_PLAYER` with the operation "playerVersion", which pays for it. */
export const SET_PLAYER_VERSION: Typed.SET_PLAYER_VERSION = gql`
  mutation SET_PLAYER_VERSION($id: String!, $season: String!, $versionId: String!, $versionSeason: String!) {
    player: setPlayerVersion(id: $id, season: $season, versionId: $versionId, versionSeason: $versionSeason) {
      id
      season
    }
  }
`;

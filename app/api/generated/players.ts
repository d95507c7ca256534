// Made by `npm run generate` from documents/players.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { PlayerDetails, PlayerList } from './playerFragments.ts';

export type _PlayerFilter = {
  AND?: Array<_PlayerFilter> | null;
  OR?: Array<_PlayerFilter> | null;
  id_in?: Array<string> | null;
  season?: string | null;
  position_in?: Array<string> | null;
  altPositions_some?: _PositionFilter | null;
  nation_in?: Array<string> | null;
  league_in?: Array<string> | null;
  club_in?: Array<string> | null;
  version_in?: Array<string> | null;
  rating_gte?: number | null;
  rating_lte?: number | null;
  latestPsPrice_gte?: number | null;
  latestPsPrice_lte?: number | null;
  latestPcPrice_gte?: number | null;
  latestPcPrice_lte?: number | null;
  latestXboxPrice_gte?: number | null;
  latestXboxPrice_lte?: number | null;
};

export type _PositionFilter = { id_in: Array<string> };

export type _PlayerOrdering =
  | 'addedOn_desc'
  | 'rating_asc'
  | 'rating_desc'
  | 'nameLowercase_desc'
  | 'nodeRank_desc'
  | 'popularity_desc'
  | 'latestPsPrice_asc'
  | 'latestPsPrice_desc'
  | 'latestPcPrice_asc'
  | 'latestPcPrice_desc'
  | 'latestXboxPrice_asc'
  | 'latestXboxPrice_desc';

export type PlayerEditInput = {
  avatar?: string | null;
  thumbAvatar?: string | null;
  imageWidth?: number | null;
  imageHeight?: number | null;
  position?: string | null;
  nation?: string | null;
  club?: string | null;
  league?: string | null;
  shortname?: string | null;
};

export type EDIT_PLAYER_Variables = {
  id: string;
  season: string;
  input: PlayerEditInput;
  price: number;
  description?: string | null;
  operation: string;
};
export type EDIT_PLAYER_Data = {
  player: {
    __typename: 'Player';
    id: string;
    season: string;
    owner: { __typename: 'User'; id: string; coins: number | null } | null;
  } | null;
};

export type LIKE_PLAYER_Variables = { playerId: string; season: string; created: string };
export type LIKE_PLAYER_Data = { likePlayer: boolean };

export type PLAYER_FUSE_SEARCH_V2_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_FUSE_SEARCH_V2_Data = {
  players: Array<{ __typename: 'PlayerName'; fullname: string; shortname: string; name: string }>;
};

export type PLAYER_SEARCH_FULLNAME_Variables = { fullname: string; season: string };
export type PLAYER_SEARCH_FULLNAME_Data = { players: Array<PlayerList> };

export type PLAYER_SEARCH_V2_Variables = {
  season: string;
  filter?: _PlayerFilter | null;
  first?: number | null;
  offset?: number | null;
  orderBy?: Array<_PlayerOrdering | null> | _PlayerOrdering | null;
};
export type PLAYER_SEARCH_V2_Data = { players: Array<PlayerList> };

export type PLAYER_SEASONS_Variables = { globalId: string; first?: number | null; offset?: number | null };
export type PLAYER_SEASONS_Data = { players: Array<PlayerList> };

export type PLAYER_VERSIONS_BY_ID_QUERY_Variables = { playerId: string; season: string };
export type PLAYER_VERSIONS_BY_ID_QUERY_Data = { players: Array<PlayerDetails> };

export type POST_PLAYERS_QUERY_Variables = { postId: string };
export type POST_PLAYERS_QUERY_Data = { players: Array<PlayerList> };

export type SEASONS_QUERY_Variables = { [key: string]: never };
export type SEASONS_QUERY_Data = {
  seasons: Array<{ __typename: 'Season'; id: string; name: string; current: boolean; order: number }>;
};

export type SET_PLAYER_VERSION_Variables = {
  id: string;
  season: string;
  versionId: string;
  versionSeason: string;
};
export type SET_PLAYER_VERSION_Data = { player: { __typename: 'Player'; id: string; season: string } | null };

export type USER_PLAYERS_Variables = { id: string; first?: number | null; offset?: number | null };
export type USER_PLAYERS_Data = { players: Array<PlayerList> };

export type EDIT_PLAYER = TypedDocumentNode<EDIT_PLAYER_Data, EDIT_PLAYER_Variables>;
export type LIKE_PLAYER = TypedDocumentNode<LIKE_PLAYER_Data, LIKE_PLAYER_Variables>;
export type PLAYER_FUSE_SEARCH_V2 = TypedDocumentNode<
  PLAYER_FUSE_SEARCH_V2_Data,
  PLAYER_FUSE_SEARCH_V2_Variables
>;
export type PLAYER_SEARCH_FULLNAME = TypedDocumentNode<
  PLAYER_SEARCH_FULLNAME_Data,
  PLAYER_SEARCH_FULLNAME_Variables
>;
export type PLAYER_SEARCH_V2 = TypedDocumentNode<PLAYER_SEARCH_V2_Data, PLAYER_SEARCH_V2_Variables>;
export type PLAYER_SEASONS = TypedDocumentNode<PLAYER_SEASONS_Data, PLAYER_SEASONS_Variables>;
export type PLAYER_VERSIONS_BY_ID_QUERY = TypedDocumentNode<
  PLAYER_VERSIONS_BY_ID_QUERY_Data,
  PLAYER_VERSIONS_BY_ID_QUERY_Variables
>;
export type POST_PLAYERS_QUERY = TypedDocumentNode<POST_PLAYERS_QUERY_Data, POST_PLAYERS_QUERY_Variables>;
export type SEASONS_QUERY = TypedDocumentNode<SEASONS_QUERY_Data, SEASONS_QUERY_Variables>;
export type SET_PLAYER_VERSION = TypedDocumentNode<SET_PLAYER_VERSION_Data, SET_PLAYER_VERSION_Variables>;
export type USER_PLAYERS = TypedDocumentNode<USER_PLAYERS_Data, USER_PLAYERS_Variables>;

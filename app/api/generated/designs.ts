// Made by `npm run generate` from documents/designs.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { PlayerVersionDetails, PlayerVersionFullDetails } from './playerFragments.ts';
import type { SharingUserList } from './sharing.ts';

export type PlayerVersionInput = {
  season: string;
  name: string;
  image: string;
  startColor?: string | null;
  centerColor?: string | null;
  endColor?: string | null;
  barColor?: string | null;
  barActive?: boolean | null;
  textColor: string;
  linesColor?: string | null;
  topTextColor?: string | null;
  tinyCardTextColor?: string | null;
  tinyCardTopTextColor?: string | null;
  generation?: string | null;
  custom?: boolean | null;
  access: string;
};

export type ADD_PLAYER_VERSION_Variables = { version?: PlayerVersionInput | null };
export type ADD_PLAYER_VERSION_Data = {
  addPlayerVersion: {
    __typename: 'PlayerVersion';
    author: { __typename: 'User'; id: string; username: string; avatarPath: string } | null;
  } & PlayerVersionDetails;
};

export type CHANGE_PLAYER_VERSION_ACCESS_Variables = { id: string; season: string; access: string };
export type CHANGE_PLAYER_VERSION_ACCESS_Data = {
  changePlayerVersionAccess: { __typename: 'PlayerVersion'; shared: boolean } & PlayerVersionFullDetails;
};

export type COMMUNITY_RARITY_QUERY_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type COMMUNITY_RARITY_QUERY_Data = { versions: Array<PlayerVersionFullDetails> };

export type DELETE_PLAYER_VERSION_Variables = { id: string; season: string };
export type DELETE_PLAYER_VERSION_Data = { deletePlayerVersion: boolean };

export type LIKE_PLAYER_VERSION_Variables = { versionId: string; season: string; created: string };
export type LIKE_PLAYER_VERSION_Data = { likePlayerVersion: boolean };

export type MY_RARITY_QUERY_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type MY_RARITY_QUERY_Data = { versions: Array<PlayerVersionFullDetails> };

export type PLAYER_VERSION_SHARED_USERS_LIST_Variables = {
  text: string;
  id: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_VERSION_SHARED_USERS_LIST_Data = { users: Array<SharingUserList> };

export type SHARED_RARITY_QUERY_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type SHARED_RARITY_QUERY_Data = {
  versions: Array<{ __typename: 'PlayerVersion'; shared: boolean } & PlayerVersionFullDetails>;
};

export type SHARE_PLAYER_VERSION_Variables = {
  id: string;
  season: string;
  userIds?: Array<string> | string | null;
};
export type SHARE_PLAYER_VERSION_Data = { sharePlayerVersion: PlayerVersionFullDetails };

export type STORE_RARITY_QUERY_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type STORE_RARITY_QUERY_Data = {
  versions: Array<{ __typename: 'PlayerVersion'; shared: boolean } & PlayerVersionFullDetails>;
};

export type UNSHARE_PLAYER_VERSION_Variables = {
  id: string;
  season: string;
  userIds?: Array<string> | string | null;
};
export type UNSHARE_PLAYER_VERSION_Data = { unsharePlayerVersion: PlayerVersionFullDetails };

export type UT_RARITY_QUERY_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type UT_RARITY_QUERY_Data = { versions: Array<PlayerVersionDetails> };

export type ADD_PLAYER_VERSION = TypedDocumentNode<ADD_PLAYER_VERSION_Data, ADD_PLAYER_VERSION_Variables>;
export type CHANGE_PLAYER_VERSION_ACCESS = TypedDocumentNode<
  CHANGE_PLAYER_VERSION_ACCESS_Data,
  CHANGE_PLAYER_VERSION_ACCESS_Variables
>;
export type COMMUNITY_RARITY_QUERY = TypedDocumentNode<
  COMMUNITY_RARITY_QUERY_Data,
  COMMUNITY_RARITY_QUERY_Variables
>;
export type DELETE_PLAYER_VERSION = TypedDocumentNode<
  DELETE_PLAYER_VERSION_Data,
  DELETE_PLAYER_VERSION_Variables
>;
export type LIKE_PLAYER_VERSION = TypedDocumentNode<LIKE_PLAYER_VERSION_Data, LIKE_PLAYER_VERSION_Variables>;
export type MY_RARITY_QUERY = TypedDocumentNode<MY_RARITY_QUERY_Data, MY_RARITY_QUERY_Variables>;
export type PLAYER_VERSION_SHARED_USERS_LIST = TypedDocumentNode<
  PLAYER_VERSION_SHARED_USERS_LIST_Data,
  PLAYER_VERSION_SHARED_USERS_LIST_Variables
>;
export type SHARED_RARITY_QUERY = TypedDocumentNode<SHARED_RARITY_QUERY_Data, SHARED_RARITY_QUERY_Variables>;
export type SHARE_PLAYER_VERSION = TypedDocumentNode<
  SHARE_PLAYER_VERSION_Data,
  SHARE_PLAYER_VERSION_Variables
>;
export type STORE_RARITY_QUERY = TypedDocumentNode<STORE_RARITY_QUERY_Data, STORE_RARITY_QUERY_Variables>;
export type UNSHARE_PLAYER_VERSION = TypedDocumentNode<
  UNSHARE_PLAYER_VERSION_Data,
  UNSHARE_PLAYER_VERSION_Variables
>;
export type UT_RARITY_QUERY = TypedDocumentNode<UT_RARITY_QUERY_Data, UT_RARITY_QUERY_Variables>;

import { gql } from '../gql.ts';
import type * as Typed from '../generated/designs.ts';
import { SharingUserListFragment } from './sharing.ts';
import { PlayerVersionFragment, PlayerVersionFullFragment } from './playerFragments.ts';

export const UT_RARITY_QUERY: Typed.UT_RARITY_QUERY = gql`
  query UT_RARITY_QUERY($text: String!, $season: String!, $first: Int, $offset: Int) {
    versions: playerVersionUTSearch(text: $text, season: $season, first: $first, skip: $offset) {
      ...PlayerVersionDetails
    }
  }
  ${PlayerVersionFragment}
`;

export const COMMUNITY_RARITY_QUERY: Typed.COMMUNITY_RARITY_QUERY = gql`
  query COMMUNITY_RARITY_QUERY($text: String!, $season: String!, $first: Int, $offset: Int) {
    versions: playerVersionCommunitySearch(text: $text, season: $season, first: $first, skip: $offset) {
      ...PlayerVersionFullDetails
    }
  }
  ${PlayerVersionFullFragment}
`;

export const MY_RARITY_QUERY: Typed.MY_RARITY_QUERY = gql`
  query MY_RARITY_QUERY($text: String!, $season: String!, $first: Int, $offset: Int) {
    versions: playerVersionMySearch(text: $text, season: $season, first: $first, skip: $offset) {
      ...PlayerVersionFullDetails
    }
  }
  ${PlayerVersionFullFragment}
`;

export const STORE_RARITY_QUERY: Typed.STORE_RARITY_QUERY = gql`
  query STORE_RARITY_QUERY($text: String!, $season: String!, $first: Int, $offset: Int) {
    versions: playerVersionStoreSearch(text: $text, season: $season, first: $first, skip: $offset) {
      ...PlayerVersionFullDetails
      shared
    }
  }
  ${PlayerVersionFullFragment}
`;

export const SHARED_RARITY_QUERY: Typed.SHARED_RARITY_QUERY = gql`
  query SHARED_RARITY_QUERY($text: String!, $season: String!, $first: Int, $offset: Int) {
    versions: playerVersionSharedSearch(text: $text, season: $season, first: $first, skip: $offset) {
      ...PlayerVersionFullDetails
      shared
    }
  }
  ${PlayerVersionFullFragment}
`;

export const ADD_PLAYER_VERSION: Typed.ADD_PLAYER_VERSION = gql`
  mutation ADD_PLAYER_VERSION($version: PlayerVersionInput) {
    addPlayerVersion(version: $version) {
      ...PlayerVersionDetails
      author {
        id
        username
        avatarPath
      }
    }
  }
  ${PlayerVersionFragment}
`;

export const LIKE_PLAYER_VERSION: Typed.LIKE_PLAYER_VERSION = gql`
  mutation LIKE_PLAYER_VERSION($versionId: ID!, $season: String!, $created: String!) {
    likePlayerVersion(versionId: $versionId, season: $season, created: $created)
  }
`;

export const DELETE_PLAYER_VERSION: Typed.DELETE_PLAYER_VERSION = gql`
  mutation DELETE_PLAYER_VERSION($id: ID!, $season: String!) {
    deletePlayerVersion(id: $id, season: $season)
  }
`;

export const CHANGE_PLAYER_VERSION_ACCESS: Typed.CHANGE_PLAYER_VERSION_ACCESS = gql`
  mutation CHANGE_PLAYER_VERSION_ACCESS($id: ID!, $season: String!, $access: String!) {
    changePlayerVersionAccess(id: $id, season: $season, access: $access) {
      ...PlayerVersionFullDetails
      shared
    }
  }
  ${PlayerVersionFullFragment}
`;

export const SHARE_PLAYER_VERSION: Typed.SHARE_PLAYER_VERSION = gql`
  mutation SHARE_PLAYER_VERSION($id: ID!, $season: String!, $userIds: [ID!]) {
    sharePlayerVersion(id: $id, season: $season, userIds: $userIds) {
      ...PlayerVersionFullDetails
    }
  }
  ${PlayerVersionFullFragment}
`;

export const UNSHARE_PLAYER_VERSION: Typed.UNSHARE_PLAYER_VERSION = gql`
  mutation UNSHARE_PLAYER_VERSION($id: ID!, $season: String!, $userIds: [ID!]) {
    unsharePlayerVersion(id: $id, season: $season, userIds: $userIds) {
      ...PlayerVersionFullDetails
    }
  }
  ${PlayerVersionFullFragment}
`;

export const PLAYER_VERSION_SHARED_USERS_LIST: Typed.PLAYER_VERSION_SHARED_USERS_LIST = gql`
  query PLAYER_VERSION_SHARED_USERS_LIST(
    $text: String!
    $id: String!
    $season: String!
    $first: Int
    $offset: Int
  ) {
    users: playerVersionSharedUsersList(text: $text, season: $season, id: $id, first: $first, skip: $offset) {
      ...SharingUserList
    }
  }
  ${SharingUserListFragment}
`;

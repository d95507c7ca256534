/*
 * Defines the compact user row for share dialogs and the two queries that fill it, one for
 * browsing and one for typed text.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/sharing.ts';

export const SharingUserListFragment: Typed.SharingUserListFragment = gql`
  fragment SharingUserList on User {
    username
    name
    id
    avatarPath
    nodeRank
  }
`;

/**
 * Users with a `nodeRank` of 0 or null are left out, and the highest rank comes first.
 */
export const ALL_USERS_QUERY: Typed.ALL_USERS_QUERY = gql`
  query ALL_USERS_QUERY($first: Int, $offset: Int) {
    users: User(orderBy: [nodeRank_desc], filter: { nodeRank_gt: 0 }, first: $first, offset: $offset) {
      ...SharingUserList
    }
  }
  ${SharingUserListFragment}
`;

export const ALL_USERS_SEARCH_QUERY: Typed.ALL_USERS_SEARCH_QUERY = gql`
  query ALL_USERS_SEARCH_QUERY($text: String!, $first: Int, $offset: Int) {
    users: userFuseSearch(text: $text, first: $first, offset: $offset) {
      ...SharingUserList
    }
  }
  ${SharingUserListFragment}
`;

/*
 * Defines the documents about links between users: following, likes, blocks and reports. The list
 * queries fetch a parent object first, a user, post, player or squad, and page through the users
 * nested under it, so rows are read from that parent and not from the root. Those rows share the
 * UserList fragment, which lets one list component show them. The follow mutation returns a
 * summary, while blocking and reporting return leaf values.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/relations.ts';
import { UserListFragment } from './userFragments.ts';

/**
 * `$first` and `$offset` page the nested `followers`, not the user, so `id` and `username` are
 * repeated with each page. The fixed ordering keeps pages consistent with one another.
 */
export const FOLLOWERS_QUERY: Typed.FOLLOWERS_QUERY = gql`
  query Followers($id: ID!, $first: Int, $offset: Int) {
    user: userById(id: $id) {
      id
      username
      followers(first: $first, offset: $offset, orderBy: [inAppRank_asc]) {
        ...UserList
      }
    }
  }
  ${UserListFragment}
`;

export const FOLLOWING_QUERY: Typed.FOLLOWING_QUERY = gql`
  query Following($id: ID!, $first: Int, $offset: Int) {
    user: userById(id: $id) {
      id
      username
      following(first: $first, offset: $offset, orderBy: [inAppRank_asc]) {
        ...UserList
      }
    }
  }
  ${UserListFragment}
`;

/**
 * The result has no UserList fields, so a row already on screen must be updated from this summary
 * and the `$userId` that was sent.
 */
export const FOLLOW: Typed.FOLLOW = gql`
  mutation FOLLOW($userId: ID!, $created: String!) {
    follow(userId: $userId, created: $created) {
      me
      follower
      following
      myUsername
      image
    }
  }
`;

/**
 * The alias `topUserLikes` is the one PostList uses for its preview of two likes; here the same
 * field is paged with the caller's own limits.
 */
export const LIKED_LIST_QUERY: Typed.LIKED_LIST_QUERY = gql`
  query LIKED_LIST($id: ID!, $first: Int, $offset: Int) {
    post: Post(id: $id) {
      id
      topUserLikes: likes(first: $first, offset: $offset, orderBy: [inAppRank_asc]) {
        ...UserList
      }
    }
  }
  ${UserListFragment}
`;

/**
 * `season` is selected beside `id`, because a player is identified by both elsewhere. The variable
 * is nullable, so leaving it out is not rejected by GraphQL.
 */
export const PLAYER_LIKED_LIST_QUERY: Typed.PLAYER_LIKED_LIST_QUERY = gql`
  query PLAYER_LIKED_LIST($id: ID!, $season: String, $first: Int, $offset: Int) {
    player: Player(id: $id, season: $season) {
      id
      season
      topUserLikes: likes(first: $first, offset: $offset, orderBy: [inAppRank_asc]) {
        ...UserList
      }
    }
  }
  ${UserListFragment}
`;

export const SQUAD_LIKED_LIST_QUERY: Typed.SQUAD_LIKED_LIST_QUERY = gql`
  query SQUAD_LIKED_LIST_QUERY($id: ID!, $first: Int, $offset: Int) {
    squad: Squad(id: $id) {
      id
      topUserLikes: likes(first: $first, offset: $offset, orderBy: [inAppRank_asc]) {
        ...UserList
      }
    }
  }
  ${UserListFragment}
`;

/**
 * Takes no user id: the list belongs to `currentUser`. No ordering is requested, so do not rely on
 * the order of rows.
 */
export const BLOCKED_USERS: Typed.BLOCKED_USERS = gql`
  query BLOCKED_USERS($first: Int, $offset: Int) {
    user: currentUser {
      id
      username
      blockedUsers(first: $first, offset: $offset) {
        ...UserList
      }
    }
  }
  ${UserListFragment}
`;

export const BLOCK_USER: Typed.BLOCK_USER = gql`
  mutation BLOCK_USER($userId: ID!) {
    blockUser(userId: $userId)
  }
`;

export const UNBLOCK_USER: Typed.UNBLOCK_USER = gql`
  mutation UNBLOCK_USER($userId: ID!) {
    unblockUser(userId: $userId)
  }
`;

/**
 * A reason is required and details are optional, as in `REPORT_USER`.
 */
export const REPORT_POST: Typed.REPORT_POST = gql`
  mutation REPORT_POST($id: ID!, $reason: String!, $details: String) {
    reportPost(id: $id, reason: $reason, details: $details)
  }
`;

export const REPORT_USER: Typed.REPORT_USER = gql`
  mutation REPORT_USER($id: ID!, $reason: String!, $details: String) {
    reportUser(id: $id, reason: $reason, details: $details)
  }
`;

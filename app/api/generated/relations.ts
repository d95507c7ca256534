// Made by `npm run generate` from documents/relations.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { UserList } from './userFragments.ts';

export type BLOCKED_USERS_Variables = { first?: number | null; offset?: number | null };
export type BLOCKED_USERS_Data = {
  user: { __typename: 'User'; id: string; username: string; blockedUsers: Array<UserList> } | null;
};

export type BLOCK_USER_Variables = { userId: string };
export type BLOCK_USER_Data = { blockUser: string };

export type FOLLOW_Variables = { userId: string; created: string };
export type FOLLOW_Data = {
  follow: {
    __typename: 'FollowResponse';
    me: string;
    follower: string;
    following: boolean;
    myUsername: string;
    image: string;
  };
};

export type FOLLOWERS_QUERY_Variables = { id: string; first?: number | null; offset?: number | null };
export type FOLLOWERS_QUERY_Data = {
  user: { __typename: 'User'; id: string; username: string; followers: Array<UserList> } | null;
};

export type FOLLOWING_QUERY_Variables = { id: string; first?: number | null; offset?: number | null };
export type FOLLOWING_QUERY_Data = {
  user: { __typename: 'User'; id: string; username: string; following: Array<UserList> } | null;
};

export type LIKED_LIST_QUERY_Variables = { id: string; first?: number | null; offset?: number | null };
export type LIKED_LIST_QUERY_Data = {
  post: Array<{ __typename: 'Post'; id: string; topUserLikes: Array<UserList> }>;
};

export type PLAYER_LIKED_LIST_QUERY_Variables = {
  id: string;
  season?: string | null;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_LIKED_LIST_QUERY_Data = {
  player: Array<{ __typename: 'Player'; id: string; season: string; topUserLikes: Array<UserList> }>;
};

export type REPORT_POST_Variables = { id: string; reason: string; details?: string | null };
export type REPORT_POST_Data = { reportPost: string };

export type REPORT_USER_Variables = { id: string; reason: string; details?: string | null };
export type REPORT_USER_Data = { reportUser: string };

export type SQUAD_LIKED_LIST_QUERY_Variables = { id: string; first?: number | null; offset?: number | null };
export type SQUAD_LIKED_LIST_QUERY_Data = {
  squad: Array<{ __typename: 'Squad'; id: string; topUserLikes: Array<UserList> }>;
};

export type UNBLOCK_USER_Variables = { userId: string };
export type UNBLOCK_USER_Data = { unblockUser: string };

export type BLOCKED_USERS = TypedDocumentNode<BLOCKED_USERS_Data, BLOCKED_USERS_Variables>;
export type BLOCK_USER = TypedDocumentNode<BLOCK_USER_Data, BLOCK_USER_Variables>;
export type FOLLOW = TypedDocumentNode<FOLLOW_Data, FOLLOW_Variables>;
export type FOLLOWERS_QUERY = TypedDocumentNode<FOLLOWERS_QUERY_Data, FOLLOWERS_QUERY_Variables>;
export type FOLLOWING_QUERY = TypedDocumentNode<FOLLOWING_QUERY_Data, FOLLOWING_QUERY_Variables>;
export type LIKED_LIST_QUERY = TypedDocumentNode<LIKED_LIST_QUERY_Data, LIKED_LIST_QUERY_Variables>;
export type PLAYER_LIKED_LIST_QUERY = TypedDocumentNode<
  PLAYER_LIKED_LIST_QUERY_Data,
  PLAYER_LIKED_LIST_QUERY_Variables
>;
export type REPORT_POST = TypedDocumentNode<REPORT_POST_Data, REPORT_POST_Variables>;
export type REPORT_USER = TypedDocumentNode<REPORT_USER_Data, REPORT_USER_Variables>;
export type SQUAD_LIKED_LIST_QUERY = TypedDocumentNode<
  SQUAD_LIKED_LIST_QUERY_Data,
  SQUAD_LIKED_LIST_QUERY_Variables
>;
export type UNBLOCK_USER = TypedDocumentNode<UNBLOCK_USER_Data, UNBLOCK_USER_Variables>;

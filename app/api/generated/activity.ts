// Made by `npm run generate` from documents/activity.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';

export type ActivityList = {
  __typename: 'Activity';
  id: string;
  actionType: string;
  playerId: string | null;
  playerSeason: string | null;
  rootPostId: string | null;
  username: string;
  avatar: string;
  text: string;
  postId: string | null;
  squadId: string | null;
  contentUrl: string;
  meFollowingUser: boolean | null;
  userId: string;
  fantasySquad: boolean;
  time: { __typename: '_Neo4jDateTime'; formatted: string };
};

export type READ_ACTIVITY_Variables = { [key: string]: never };
export type READ_ACTIVITY_Data = { readActivity: { __typename: 'User'; id: string } };

export type UNREAD_ACTIVITY_COUNT_Variables = { [key: string]: never };
export type UNREAD_ACTIVITY_COUNT_Data = { unreadCount: number };

export type USER_ACTIVITY_QUERY_Variables = {
  first?: number | null;
  offset?: number | null;
  created?: string | null;
};
export type USER_ACTIVITY_QUERY_Data = { activity: Array<ActivityList> };

export type ActivityFragment = TypedDocumentNode<ActivityList>;
export type READ_ACTIVITY = TypedDocumentNode<READ_ACTIVITY_Data, READ_ACTIVITY_Variables>;
export type UNREAD_ACTIVITY_COUNT = TypedDocumentNode<
  UNREAD_ACTIVITY_COUNT_Data,
  UNREAD_ACTIVITY_COUNT_Variables
>;
export type USER_ACTIVITY_QUERY = TypedDocumentNode<USER_ACTIVITY_QUERY_Data, USER_ACTIVITY_QUERY_Variables>;

// Made by `npm run generate` from documents/search.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { UserList } from './userFragments.ts';

export type _UserFilter = {
  nodeRank_gt?: number | null;
  dailyNodeRank_gt?: number | null;
  weeklyNodeRank_gt?: number | null;
  monthlyNodeRank_gt?: number | null;
  summerNodeRank_gt?: number | null;
};

export type _UserOrdering =
  | 'inAppRank_asc'
  | 'nodeRank_desc'
  | 'dailyNodeRank_desc'
  | 'weeklyNodeRank_desc'
  | 'monthlyNodeRank_desc'
  | 'summerNodeRank_desc';

export type ACTIVE_EVENTS_QUERY_Variables = { [key: string]: never };
export type ACTIVE_EVENTS_QUERY_Data = {
  events: Array<{ __typename: 'StandingEvent'; id: string; text: string; active: boolean }>;
};

export type FUSE_SEARCH_USERS_QUERY_Variables = {
  text: string;
  first?: number | null;
  offset?: number | null;
};
export type FUSE_SEARCH_USERS_QUERY_Data = { users: Array<UserList> };

export type SEARCH_TAGS_QUERY_Variables = { text: string; first?: number | null; offset?: number | null };
export type SEARCH_TAGS_QUERY_Data = {
  tags: Array<{ __typename: 'Tag'; text: string; count: number; order: number }>;
};

export type SEARCH_USERS_QUERY_Variables = {
  first?: number | null;
  offset?: number | null;
  filter?: _UserFilter | null;
  orderBy?: Array<_UserOrdering | null> | _UserOrdering | null;
  nation?: string | null;
  club?: string | null;
};
export type SEARCH_USERS_QUERY_Data = { users: Array<UserList> };

export type USERS_FOR_EVENT_QUERY_Variables = {
  eventId: string;
  first?: number | null;
  offset?: number | null;
};
export type USERS_FOR_EVENT_QUERY_Data = {
  users: Array<{ __typename: 'User'; eventRank: number } & UserList>;
};

export type ACTIVE_EVENTS_QUERY = TypedDocumentNode<ACTIVE_EVENTS_QUERY_Data, ACTIVE_EVENTS_QUERY_Variables>;
export type FUSE_SEARCH_USERS_QUERY = TypedDocumentNode<
  FUSE_SEARCH_USERS_QUERY_Data,
  FUSE_SEARCH_USERS_QUERY_Variables
>;
export type SEARCH_TAGS_QUERY = TypedDocumentNode<SEARCH_TAGS_QUERY_Data, SEARCH_TAGS_QUERY_Variables>;
export type SEARCH_USERS_QUERY = TypedDocumentNode<SEARCH_USERS_QUERY_Data, SEARCH_USERS_QUERY_Variables>;
export type USERS_FOR_EVENT_QUERY = TypedDocumentNode<
  USERS_FOR_EVENT_QUERY_Data,
  USERS_FOR_EVENT_QUERY_Variables
>;

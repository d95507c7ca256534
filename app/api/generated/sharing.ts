// Made by `npm run generate` from documents/sharing.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';

export type ALL_USERS_QUERY_Variables = { first?: number | null; offset?: number | null };
export type ALL_USERS_QUERY_Data = { users: Array<SharingUserList> };

export type ALL_USERS_SEARCH_QUERY_Variables = {
  text: string;
  first?: number | null;
  offset?: number | null;
};
export type ALL_USERS_SEARCH_QUERY_Data = { users: Array<SharingUserList> };

export type SharingUserList = {
  __typename: 'User';
  username: string;
  name: string | null;
  id: string;
  avatarPath: string;
  nodeRank: number;
};

export type ALL_USERS_QUERY = TypedDocumentNode<ALL_USERS_QUERY_Data, ALL_USERS_QUERY_Variables>;
export type ALL_USERS_SEARCH_QUERY = TypedDocumentNode<
  ALL_USERS_SEARCH_QUERY_Data,
  ALL_USERS_SEARCH_QUERY_Variables
>;
export type SharingUserListFragment = TypedDocumentNode<SharingUserList>;

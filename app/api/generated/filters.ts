// Made by `npm run generate` from documents/filters.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { PlayerVersionDetails } from './playerFragments.ts';

export type ALL_CLUBS_Variables = { season: string; first?: number | null; offset?: number | null };
export type ALL_CLUBS_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type ALL_LEAGUES_Variables = { season: string; first?: number | null; offset?: number | null };
export type ALL_LEAGUES_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type ALL_NATIONS_Variables = { season: string; first?: number | null; offset?: number | null };
export type ALL_NATIONS_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type ALL_POSITIONS_Variables = { season: string; first?: number | null; offset?: number | null };
export type ALL_POSITIONS_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type ALL_VERSIONS_Variables = { season: string; first?: number | null; offset?: number | null };
export type ALL_VERSIONS_Data = {
  filters: Array<{
    __typename: 'FilterItem';
    id: string;
    name: string;
    type: string;
    image: string;
    playerVersion: PlayerVersionDetails | null;
  }>;
};

export type CLUBS_SEARCH_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type CLUBS_SEARCH_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type FILTER_SEARCH_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type FILTER_SEARCH_Data = {
  filters: Array<{
    __typename: 'FilterItem';
    id: string;
    name: string;
    type: string;
    image: string;
    playerVersion: PlayerVersionDetails | null;
  }>;
};

export type LEAGUES_SEARCH_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type LEAGUES_SEARCH_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type NATIONS_SEARCH_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type NATIONS_SEARCH_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type POSITIONS_SEARCH_Variables = { text: string };
export type POSITIONS_SEARCH_Data = {
  filters: Array<{ __typename: 'FilterItem'; id: string; name: string; type: string; image: string }>;
};

export type VERSIONS_SEARCH_Variables = {
  text: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type VERSIONS_SEARCH_Data = {
  filters: Array<{
    __typename: 'FilterItem';
    id: string;
    name: string;
    type: string;
    image: string;
    playerVersion: PlayerVersionDetails | null;
  }>;
};

export type ALL_CLUBS = TypedDocumentNode<ALL_CLUBS_Data, ALL_CLUBS_Variables>;
export type ALL_LEAGUES = TypedDocumentNode<ALL_LEAGUES_Data, ALL_LEAGUES_Variables>;
export type ALL_NATIONS = TypedDocumentNode<ALL_NATIONS_Data, ALL_NATIONS_Variables>;
export type ALL_POSITIONS = TypedDocumentNode<ALL_POSITIONS_Data, ALL_POSITIONS_Variables>;
export type ALL_VERSIONS = TypedDocumentNode<ALL_VERSIONS_Data, ALL_VERSIONS_Variables>;
export type CLUBS_SEARCH = TypedDocumentNode<CLUBS_SEARCH_Data, CLUBS_SEARCH_Variables>;
export type FILTER_SEARCH = TypedDocumentNode<FILTER_SEARCH_Data, FILTER_SEARCH_Variables>;
export type LEAGUES_SEARCH = TypedDocumentNode<LEAGUES_SEARCH_Data, LEAGUES_SEARCH_Variables>;
export type NATIONS_SEARCH = TypedDocumentNode<NATIONS_SEARCH_Data, NATIONS_SEARCH_Variables>;
export type POSITIONS_SEARCH = TypedDocumentNode<POSITIONS_SEARCH_Data, POSITIONS_SEARCH_Variables>;
export type VERSIONS_SEARCH = TypedDocumentNode<VERSIONS_SEARCH_Data, VERSIONS_SEARCH_Variables>;

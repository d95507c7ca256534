// Made by `npm run generate` from documents/squads.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { SquadDetails, SquadList } from './squadFragments.ts';

export type CardInput = {
  playerId: string;
  season: string;
  position: string;
  squadPosition: string;
  chemistryStyle?: string | null;
  loyalty?: boolean | null;
  wlReward?: boolean | null;
  tradable?: boolean | null;
  firstOwner?: boolean | null;
};

export type COPY_SQUAD_Variables = { squadId: string; cards?: Array<CardInput | null> | CardInput | null };
export type COPY_SQUAD_Data = { copySquad: SquadDetails };

export type CREATE_SQUAD_Variables = {
  name: string;
  formation: string;
  cards?: Array<CardInput | null> | CardInput | null;
  updated: string;
  chemistry?: number | null;
  rating?: number | null;
  newChemistry?: boolean | null;
  managerNation?: string | null;
  managerLeague?: string | null;
};
export type CREATE_SQUAD_Data = { createSquad: SquadDetails };

export type DELETE_SQUAD_Variables = { squadId: string };
export type DELETE_SQUAD_Data = { deleteSquad: string };

export type EDIT_SQUAD_Variables = {
  squadId: string;
  name: string;
  formation: string;
  cards?: Array<CardInput | null> | CardInput | null;
  updated: string;
  chemistry?: number | null;
  rating?: number | null;
  managerNation?: string | null;
  managerLeague?: string | null;
};
export type EDIT_SQUAD_Data = { editSquad: SquadDetails };

export type LIKE_SQUAD_Variables = { squadId: string };
export type LIKE_SQUAD_Data = { like: boolean };

export type RECENT_SQUADS_QUERY_Variables = { first?: number | null; offset?: number | null };
export type RECENT_SQUADS_QUERY_Data = { squads: Array<SquadList> };

export type SEARCH_SQUADS_QUERY_Variables = { text: string; first?: number | null; offset?: number | null };
export type SEARCH_SQUADS_QUERY_Data = { squads: Array<SquadList> };

export type SQUADS_DETAILS_QUERY_Variables = { id: string };
export type SQUADS_DETAILS_QUERY_Data = { squad: Array<SquadDetails> };

export type USER_SQUADS_QUERY_Variables = { id: string; first?: number | null; offset?: number | null };
export type USER_SQUADS_QUERY_Data = { squads: Array<SquadList> };

export type COPY_SQUAD = TypedDocumentNode<COPY_SQUAD_Data, COPY_SQUAD_Variables>;
export type CREATE_SQUAD = TypedDocumentNode<CREATE_SQUAD_Data, CREATE_SQUAD_Variables>;
export type DELETE_SQUAD = TypedDocumentNode<DELETE_SQUAD_Data, DELETE_SQUAD_Variables>;
export type EDIT_SQUAD = TypedDocumentNode<EDIT_SQUAD_Data, EDIT_SQUAD_Variables>;
export type LIKE_SQUAD = TypedDocumentNode<LIKE_SQUAD_Data, LIKE_SQUAD_Variables>;
export type RECENT_SQUADS_QUERY = TypedDocumentNode<RECENT_SQUADS_QUERY_Data, RECENT_SQUADS_QUERY_Variables>;
export type SEARCH_SQUADS_QUERY = TypedDocumentNode<SEARCH_SQUADS_QUERY_Data, SEARCH_SQUADS_QUERY_Variables>;
export type SQUADS_DETAILS_QUERY = TypedDocumentNode<
  SQUADS_DETAILS_QUERY_Data,
  SQUADS_DETAILS_QUERY_Variables
>;
export type USER_SQUADS_QUERY = TypedDocumentNode<USER_SQUADS_QUERY_Data, USER_SQUADS_QUERY_Variables>;

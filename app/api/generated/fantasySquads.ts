// Made by `npm run generate` from documents/fantasySquads.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { FantasySquadDetails, FantasySquadList } from './squadFragments.ts';

export type FantasyCardInput = {
  playerId: string;
  season: string;
  position: string;
  squadPosition: string;
  wlReward?: boolean | null;
  tradable?: boolean | null;
  firstOwner?: boolean | null;
  purchasePrice?: number | null;
};

export type CREATE_FANTASY_SQUAD_Variables = {
  name: string;
  formation: string;
  cards?: Array<FantasyCardInput | null> | FantasyCardInput | null;
  updated: string;
  chemistry?: number | null;
  rating?: number | null;
  managerNation?: string | null;
  managerLeague?: string | null;
  coinsLeft?: number | null;
  boostsLeft?: number | null;
  currentPrice?: number | null;
  platform?: string | null;
};
export type CREATE_FANTASY_SQUAD_Data = { createSquad: FantasySquadDetails };

export type EDIT_FANTASY_SQUAD_Variables = {
  squadId: string;
  name: string;
  formation: string;
  cards?: Array<FantasyCardInput | null> | FantasyCardInput | null;
  updated: string;
  chemistry?: number | null;
  rating?: number | null;
  managerNation?: string | null;
  managerLeague?: string | null;
  coinsLeft?: number | null;
  boostsUsed?: number | null;
  currentPrice?: number | null;
};
export type EDIT_FANTASY_SQUAD_Data = { editSquad: FantasySquadDetails };

export type FANTASY_SQUADS_DETAILS_QUERY_Variables = { id: string };
export type FANTASY_SQUADS_DETAILS_QUERY_Data = { squad: Array<FantasySquadDetails> };

export type SEARCH_FANTASY_SQUADS_QUERY_Variables = {
  text?: string | null;
  first?: number | null;
  offset?: number | null;
};
export type SEARCH_FANTASY_SQUADS_QUERY_Data = { squads: Array<FantasySquadList> };

export type USER_FANTASY_SQUADS_QUERY_Variables = {
  id: string;
  first?: number | null;
  offset?: number | null;
};
export type USER_FANTASY_SQUADS_QUERY_Data = { squads: Array<FantasySquadList> };

export type CREATE_FANTASY_SQUAD = TypedDocumentNode<
  CREATE_FANTASY_SQUAD_Data,
  CREATE_FANTASY_SQUAD_Variables
>;
export type EDIT_FANTASY_SQUAD = TypedDocumentNode<EDIT_FANTASY_SQUAD_Data, EDIT_FANTASY_SQUAD_Variables>;
export type FANTASY_SQUADS_DETAILS_QUERY = TypedDocumentNode<
  FANTASY_SQUADS_DETAILS_QUERY_Data,
  FANTASY_SQUADS_DETAILS_QUERY_Variables
>;
export type SEARCH_FANTASY_SQUADS_QUERY = TypedDocumentNode<
  SEARCH_FANTASY_SQUADS_QUERY_Data,
  SEARCH_FANTASY_SQUADS_QUERY_Variables
>;
export type USER_FANTASY_SQUADS_QUERY = TypedDocumentNode<
  USER_FANTASY_SQUADS_QUERY_Data,
  USER_FANTASY_SQUADS_QUERY_Variables
>;

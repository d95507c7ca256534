// Made by `npm run generate` from documents/prices.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';

export type _PlayerFilter = {
  AND?: Array<_PlayerFilter> | null;
  OR?: Array<_PlayerFilter> | null;
  id_in?: Array<string> | null;
  season?: string | null;
  position_in?: Array<string> | null;
  altPositions_some?: _PositionFilter | null;
  nation_in?: Array<string> | null;
  league_in?: Array<string> | null;
  club_in?: Array<string> | null;
  version_in?: Array<string> | null;
  rating_gte?: number | null;
  rating_lte?: number | null;
  latestPsPrice_gte?: number | null;
  latestPsPrice_lte?: number | null;
  latestPcPrice_gte?: number | null;
  latestPcPrice_lte?: number | null;
  latestXboxPrice_gte?: number | null;
  latestXboxPrice_lte?: number | null;
};

export type _PositionFilter = { id_in: Array<string> };

export type DailyPrice = {
  __typename: 'Price';
  value: number;
  timestamp: { __typename: '_Neo4jDateTime'; formatted: string };
};

export type PLAYER_DAILY_PC_PRICE_QUERY_Variables = {
  playerId: string;
  season: string;
  startDate: string;
  endDate: string;
};
export type PLAYER_DAILY_PC_PRICE_QUERY_Data = { prices: Array<DailyPrice> };

export type PLAYER_DAILY_PS_PRICE_QUERY_Variables = {
  playerId: string;
  season: string;
  startDate: string;
  endDate: string;
};
export type PLAYER_DAILY_PS_PRICE_QUERY_Data = { prices: Array<DailyPrice> };

export type REFRESH_PLAYERS_PRICES_QUERY_Variables = { filter: _PlayerFilter };
export type REFRESH_PLAYERS_PRICES_QUERY_Data = {
  players: Array<{
    __typename: 'Player';
    id: string;
    season: string;
    latestPsPrice: number;
    latestPcPrice: number;
  }>;
};

export type DailyPriceFragment = TypedDocumentNode<DailyPrice>;
export type PLAYER_DAILY_PC_PRICE_QUERY = TypedDocumentNode<
  PLAYER_DAILY_PC_PRICE_QUERY_Data,
  PLAYER_DAILY_PC_PRICE_QUERY_Variables
>;
export type PLAYER_DAILY_PS_PRICE_QUERY = TypedDocumentNode<
  PLAYER_DAILY_PS_PRICE_QUERY_Data,
  PLAYER_DAILY_PS_PRICE_QUERY_Variables
>;
export type REFRESH_PLAYERS_PRICES_QUERY = TypedDocumentNode<
  REFRESH_PLAYERS_PRICES_QUERY_Data,
  REFRESH_PLAYERS_PRICES_QUERY_Variables
>;

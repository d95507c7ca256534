/*
 * Defines price queries: one rereads the latest prices of chosen players, the others return a
 * daily series for one player on one platform.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/prices.ts';

export const DailyPriceFragment: Typed.DailyPriceFragment = gql`
  fragment DailyPrice on Price {
    timestamp {
      formatted
    }
    value
  }
`;

/**
 * There is no paging or season variable, so the filter alone limits the rows. It is required here,
 * although the player search allows null. `id` and `season` are selected so that new prices can be
 * matched to loaded players.
 */
export const REFRESH_PLAYERS_PRICES_QUERY: Typed.REFRESH_PLAYERS_PRICES_QUERY = gql`
  query REFRESH_PLAYERS_PRICES_QUERY($filter: _PlayerFilter!) {
    players: Player(filter: $filter) {
      id
      season
      latestPsPrice
      latestPcPrice
    }
  }
`;

/**
 * Shares its variables, the alias `prices` and the row shape with the PC query, so a chart can
 * switch platform by switching document.
 */
export const PLAYER_DAILY_PS_PRICE_QUERY: Typed.PLAYER_DAILY_PS_PRICE_QUERY = gql`
  query PLAYER_DAILY_PS_PRICE_QUERY(
    $playerId: ID!
    $season: String!
    $startDate: String!
    $endDate: String!
  ) {
    prices: dailyPsPrice(playerId: $playerId, season: $season, startDate: $startDate, endDate: $endDate) {
      ...DailyPrice
    }
  }
  ${DailyPriceFragment}
`;

export const PLAYER_DAILY_PC_PRICE_QUERY: Typed.PLAYER_DAILY_PC_PRICE_QUERY = gql`
  query PLAYER_DAILY_PC_PRICE_QUERY(
    $playerId: ID!
    $season: String!
    $startDate: String!
    $endDate: String!
  ) {
    prices: dailyPcPrice(playerId: $playerId, season: $season, startDate: $startDate, endDate: $endDate) {
      ...DailyPrice
    }
  }
  ${DailyPriceFragment}
`;

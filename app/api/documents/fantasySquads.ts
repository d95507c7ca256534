import { gql } from '../gql.ts';
import type * as Typed from '../generated/fantasySquads.ts';
import { FantasySquadFragment, FantasySquadListFragment } from './squadFragments.ts';

export const USER_FANTASY_SQUADS_QUERY: Typed.USER_FANTASY_SQUADS_QUERY = gql`
  query FantasyUserSquads($id: ID!, $first: Int, $offset: Int) {
    squads: fantasySquads(userId: $id, first: $first, skip: $offset) {
      ...FantasySquadList
    }
  }
  ${FantasySquadListFragment}
`;

export const SEARCH_FANTASY_SQUADS_QUERY: Typed.SEARCH_FANTASY_SQUADS_QUERY = gql`
  query SEARCH_FANTASY_SQUADS_QUERY($text: String, $first: Int, $offset: Int) {
    squads: allFantasySquads(text: $text, first: $first, skip: $offset) {
      ...FantasySquadList
    }
  }
  ${FantasySquadListFragment}
`;

export const FANTASY_SQUADS_DETAILS_QUERY: Typed.FANTASY_SQUADS_DETAILS_QUERY = gql`
  query Squad($id: ID!) {
    squad: Squad(id: $id) {
      ...FantasySquadDetails
    }
  }
  ${FantasySquadFragment}
`;

export const CREATE_FANTASY_SQUAD: Typed.CREATE_FANTASY_SQUAD = gql`
  mutation CREATE_FANTASY_SQUAD_V2(
    $name: String!
    $formation: String!
    $cards: [FantasyCardInput]
    $updated: String!
    $chemistry: Int
    $rating: Int
    $managerNation: String
    $managerLeague: String
    $coinsLeft: Int
    $boostsLeft: Int
    $currentPrice: Int
    $platform: String
  ) {
    createSquad: createFantasySquadV2(
      name: $name
      formation: $formation
      cards: $cards
      updated: $updated
      chemistry: $chemistry
      rating: $rating
      managerNation: $managerNation
      managerLeague: $managerLeague
      coinsLeft: $coinsLeft
      boostsLeft: $boostsLeft
      currentPrice: $currentPrice
      platform: $platform
    ) {
      ...FantasySquadDetails
    }
  }
  ${FantasySquadFragment}
`;

export const EDIT_FANTASY_SQUAD: Typed.EDIT_FANTASY_SQUAD = gql`
  mutation EDIT_FANTASY_SQUAD_V2(
    $squadId: ID!
    $name: String!
    $formation: String!
    $cards: [FantasyCardInput]
    $updated: String!
    $chemistry: Int
    $rating: Int
    $managerNation: String
    $managerLeague: String
    $coinsLeft: Int
    $boostsUsed: Int
    $currentPrice: Int
  ) {
    editSquad: editFantasySquadV2(
      squadId: $squadId
      name: $name
      formation: $formation
      cards: $cards
      updated: $updated
      chemistry: $chemistry
      rating: $rating
      managerNation: $managerNation
      managerLeague: $managerLeague
      coinsLeft: $coinsLeft
      boostsUsed: $boostsUsed
      currentPrice: $currentPrice
    ) {
      ...FantasySquadDetails
    }
  }
  ${FantasySquadFragment}
`;

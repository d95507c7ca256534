/*
 * Defines the GraphQL operations for squads: paged lists, one squad's details, and the mutations
 * that create, edit, copy, delete and like. A document that spreads a fragment also interpolates
 * it, since the server needs the definition in the same request. Lists select SquadList, while the
 * details query and the create, edit and copy mutations share SquadDetails, so a saved squad comes
 * back in the shape a details read gives.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/squads.ts';
import { SquadFragment, SquadListFragment } from './squadFragments.ts';

/**
 * Callers pass `offset`, but the server's argument is `skip`: first 20 with offset 40 goes out as
 * first: 20, skip: 40.
 */
export const USER_SQUADS_QUERY: Typed.USER_SQUADS_QUERY = gql`
  query UserSquads($id: ID!, $first: Int, $offset: Int) {
    squads: userSquads(userId: $id, first: $first, skip: $offset) {
      ...SquadList
    }
  }
  ${SquadListFragment}
`;

export const RECENT_SQUADS_QUERY: Typed.RECENT_SQUADS_QUERY = gql`
  query RECENT_SQUADS_QUERY($first: Int, $offset: Int) {
    squads: recentCommunitySquads(first: $first, skip: $offset) {
      ...SquadList
    }
  }
  ${SquadListFragment}
`;

export const SEARCH_SQUADS_QUERY: Typed.SEARCH_SQUADS_QUERY = gql`
  query SEARCH_SQUADS_QUERY($text: String!, $first: Int, $offset: Int) {
    squads: communitySquadsByString(str: $text, first: $first, skip: $offset) {
      ...SquadList
    }
  }
  ${SquadListFragment}
`;

export const SQUADS_DETAILS_QUERY: Typed.SQUADS_DETAILS_QUERY = gql`
  query Squad($id: ID!) {
    squad: Squad(id: $id) {
      ...SquadDetails
    }
  }
  ${SquadFragment}
`;

/**
 * The alias keeps the result under `createSquad`, so moving to another server version leaves
 * callers' reads alone. `newChemistry` is accepted here but not by EDIT_SQUAD.
 */
export const CREATE_SQUAD: Typed.CREATE_SQUAD = gql`
  mutation CREATE_SQUAD_V4(
    $name: String!
    $formation: String!
    $cards: [CardInput]
    $updated: String!
    $chemistry: Int
    $rating: Int
    $newChemistry: Boolean
    $managerNation: String
    $managerLeague: String
  ) {
    createSquad: createSquadV4(
      name: $name
      formation: $formation
      cards: $cards
      updated: $updated
      chemistry: $chemistry
      rating: $rating
      newChemistry: $newChemistry
      managerNation: $managerNation
      managerLeague: $managerLeague
    ) {
      ...SquadDetails
    }
  }
  ${SquadFragment}
`;

export const EDIT_SQUAD: Typed.EDIT_SQUAD = gql`
  mutation EDIT_SQUAD_V3(
    $squadId: ID!
    $name: String!
    $formation: String!
    $cards: [CardInput]
    $updated: String!
    $chemistry: Int
    $rating: Int
    $managerNation: String
    $managerLeague: String
  ) {
    editSquad: editSquadV3(
      squadId: $squadId
      name: $name
      formation: $formation
      cards: $cards
      updated: $updated
      chemistry: $chemistry
      rating: $rating
      managerNation: $managerNation
      managerLeague: $managerLeague
    ) {
      ...SquadDetails
    }
  }
  ${SquadFragment}
`;

export const COPY_SQUAD: Typed.COPY_SQUAD = gql`
  mutation COPY_SQUAD_V3($squadId: ID!, $cards: [CardInput]) {
    copySquad: copySquadV3(squadId: $squadId, cards: $cards) {
      ...SquadDetails
    }
  }
  ${SquadFragment}
`;

/**
 * The answer is a bare value without a squad id, so Apollo's cache can't update lists that still
 * hold the squad.
 */
export const DELETE_SQUAD: Typed.DELETE_SQUAD = gql`
  mutation DELETE_SQUAD($squadId: ID!) {
    deleteSquad(squadId: $squadId)
  }
`;

export const LIKE_SQUAD: Typed.LIKE_SQUAD = gql`
  mutation LIKE_SQUAD($squadId: ID!) {
    like: likeSquad(squadId: $squadId)
  }
`;

/*
 * Holds the selections for squads and their cards, each in a list and a detail size, with fantasy
 * versions that add purchase and ranking data. A fantasy fragment spreads the plain one and adds
 * to it, so a change to CardList, Card or SquadList also reaches the fantasy side. Detail
 * fragments include the cards; SquadList does not.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/squadFragments.ts';
import { PlayerListFragment, PlayerListShortFragment } from './playerFragments.ts';
import { RewardFragment } from './rewards.ts';
import { UserListShortFragment } from './userFragments.ts';

/**
 * Uses the short player form to keep lists light; Card, for the detail view, takes the full
 * PlayerList.
 */
export const CardListFragment: Typed.CardListFragment = gql`
  fragment CardList on Card {
    id
    player {
      ...PlayerListShort
    }
    position
    squadPosition
    chemistryStyle
  }
  ${PlayerListShortFragment}
`;

export const CardFragment: Typed.CardFragment = gql`
  fragment Card on Card {
    id
    player {
      ...PlayerList
    }
    position
    loyalty
    wlReward
    tradable
    squadPosition
    chemistryStyle
  }
  ${PlayerListFragment}
`;

export const FantasyCardListFragment: Typed.FantasyCardListFragment = gql`
  fragment FantasyCardList on Card {
    ...CardList
    purchasePrice
    firstOwner
  }
  ${CardListFragment}
`;

export const FantasyCardFragment: Typed.FantasyCardFragment = gql`
  fragment FantasyCard on Card {
    ...Card
    purchasePrice
    firstOwner
  }
  ${CardFragment}
`;

export const SquadListFragment: Typed.SquadListFragment = gql`
  fragment SquadList on Squad {
    id
    name
    formation
    author {
      ...UserListShort
    }
    updated {
      formatted
    }
    mySquad
    copiesCount
    psPrice
    pcPrice
    xboxPrice
    rating
    chemistry
    newChemistry
    managerNation
    managerLeague
    friendLikes(first: 2, orderBy: [inAppRank_asc]) {
      username
      id
    }
    topUserLikes: likes(first: 2, orderBy: [inAppRank_asc]) {
      username
      id
    }
    comments(first: 2, orderBy: [created_desc]) {
      id
      text
      author {
        username
        id
      }
    }
    commentsCount
    likesCount
    meLikes
  }
  ${UserListShortFragment}
`;

/**
 * `bestPlayers` is the three cards with the highest purchase price among those whose
 * `squadPosition` starts with "pos". With prices 900, 700, 500 and 400 there, the 400 card is
 * dropped, and a dearer card in a position with another prefix does not count.
 */
export const FantasySquadListFragment: Typed.FantasySquadListFragment = gql`
  fragment FantasySquadList on Squad {
    ...SquadList
    currentRank
    currentPrice
    platform
    bestPlayers: cards(
      first: 3
      orderBy: [purchasePrice_desc]
      filter: { squadPosition_starts_with: "pos" }
    ) {
      ...FantasyCardList
    }
  }
  ${SquadListFragment}
  ${FantasyCardListFragment}
`;

/**
 * Rewards and packs are reduced to ids here, enough to refer to them but not to display them.
 */
export const SquadFragment: Typed.SquadFragment = gql`
  fragment SquadDetails on Squad {
    cards {
      ...Card
    }
    rewards {
      id
    }
    packs {
      id
    }
    ...SquadList
  }
  ${CardFragment}
  ${SquadListFragment}
`;

/**
 * Pack is spread directly but not interpolated: its definition arrives inside RewardFragment.
 * Removing that line would break `packs` as well as `rewards`.
 */
export const FantasySquadFragment: Typed.FantasySquadFragment = gql`
  fragment FantasySquadDetails on Squad {
    cards {
      ...FantasyCard
    }
    coinsLeft
    boostsLeft
    currentRank
    currentPrice
    platform
    packs {
      ...Pack
    }
    rewards {
      ...Reward
    }
    ...SquadList
  }
  ${FantasyCardFragment}
  ${RewardFragment}
  ${SquadListFragment}
`;

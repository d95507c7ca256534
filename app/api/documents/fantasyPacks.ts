import { gql } from '../gql.ts';
import type * as Typed from '../generated/fantasyPacks.ts';
import { FantasyCardFragment } from './squadFragments.ts';
import { PackFragment } from './rewards.ts';

/** Returns all cards. The unassigned ones have the slot "res". */
export const UNASSIGNED_CARDS: Typed.UNASSIGNED_CARDS = gql`
  query SQUAD_CARDS($squadId: ID!) {
    squad: Squad(id: $squadId) {
      id
      coinsLeft
      cards {
        ...FantasyCard
      }
    }
  }
  ${FantasyCardFragment}
`;

export const FANTASY_SQUAD_PACKS_QUERY: Typed.FANTASY_SQUAD_PACKS_QUERY = gql`
  query FantasySquadPacks($squadId: ID!, $first: Int, $offset: Int) {
    packs: squadPacks(squadId: $squadId, first: $first, skip: $offset) {
      ...Pack
    }
  }
  ${PackFragment}
`;

export const OPEN_PACK: Typed.OPEN_PACK = gql`
  mutation OPEN_PACK($packId: ID!, $squadId: ID!) {
    squad: openPack(packId: $packId, squadId: $squadId) {
      id
      coinsLeft
      packs {
        ...Pack
      }
      cards {
        ...FantasyCard
      }
    }
  }
  ${PackFragment}
  ${FantasyCardFragment}
`;

export const SELL_PLAYER: Typed.SELL_PLAYER = gql`
  mutation SELL_PLAYER($cardId: ID!, $squadId: ID!) {
    squad: sellCard(cardId: $cardId, squadId: $squadId) {
      id
      coinsLeft
      cards {
        ...FantasyCard
      }
    }
  }
  ${FantasyCardFragment}
`;

export const SELL_ALL: Typed.SELL_ALL = gql`
  mutation SELL_ALL($squadId: ID!) {
    squad: sellAllUnassignedCards(squadId: $squadId) {
      id
      coinsLeft
      cards {
        ...FantasyCard
      }
    }
  }
  ${FantasyCardFragment}
`;

export const SEND_TO_SQUAD: Typed.SEND_TO_SQUAD = gql`
  mutation SEND_TO_SQUAD($cardId: ID!, $squadId: ID!, $squadPosition: String!) {
    squad: sendCardToSquad(cardId: $cardId, squadId: $squadId, squadPosition: $squadPosition) {
      id
      coinsLeft
      cards {
        ...FantasyCard
      }
    }
  }
  ${FantasyCardFragment}
`;

export const REDEEM_REWARD: Typed.REDEEM_REWARD = gql`
  mutation REDEEM_REWARD($rewardId: ID!) {
    reward: redeemReward(rewardId: $rewardId) {
      id
    }
  }
`;

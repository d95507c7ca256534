/*
 * Defines the reward and pack selections; Reward brings the Pack definition along, so documents
 * using both need to interpolate only RewardFragment.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/rewards.ts';

export const PackFragment: Typed.PackFragment = gql`
  fragment Pack on Pack {
    id
    name
    image
    description
  }
`;

export const RewardFragment: Typed.RewardFragment = gql`
  fragment Reward on Reward {
    id
    name
    description
    coins
    boosts
    packs {
      ...Pack
    }
  }
  ${PackFragment}
`;

/*
 * Builds the user selections as a chain, each wider fragment spreading the one before:
 * UserListShort, UserList, UserDetails, CurrentUserDetails. Each template carries its inner
 * fragment's definition along, so a query interpolates just the outermost one it spreads. A field
 * added to UserListShort is therefore fetched by all the wider selections too.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/userFragments.ts';
import { PackFragment, RewardFragment } from './rewards.ts';

export const AchievementFragment: Typed.AchievementFragment = gql`
  fragment Achievement on Achievement {
    id
    type
    description
    division
    rank
    image
    created {
      formatted
    }
  }
`;

export const UserListShortFragment: Typed.UserListShortFragment = gql`
  fragment UserListShort on User {
    username
    name
    id
    avatarPath
    activeBadges {
      ...Achievement
    }
  }
  ${AchievementFragment}
`;

export const UserListFragment: Typed.UserListFragment = gql`
  fragment UserList on User {
    ...UserListShort
    meFollowingUser
    currentUser
    inAppRank
    dailyNodeRank
    weeklyNodeRank
    monthlyNodeRank
    summerNodeRank
  }
  ${UserListShortFragment}
`;

export const UserDetailsFragment: Typed.UserDetailsFragment = gql`
  fragment UserDetails on User {
    ...UserList
    bio
    created {
      formatted
    }
    xboxNickname
    psNickname
    pcNickname
    followersCount
    followingCount
    userFollowingMe
    likesCount
    nation
    club
    platform
    quizBestScore
    clubDetails {
      name
    }
    backgroundPath
  }
  ${UserListFragment}
`;

/**
 * Reward and Pack lie outside the chain, so they need their own interpolation here; without it the
 * spreads would name undefined fragments and the query would fail validation.
 */
export const CurrentUserDetailsFragment: Typed.CurrentUserDetailsFragment = gql`
  fragment CurrentUserDetails on User {
    ...UserDetails
    coins
    rewards {
      ...Reward
    }
    packs {
      ...Pack
    }
    emailVerified
  }
  ${UserDetailsFragment}
  ${RewardFragment}
  ${PackFragment}
`;

/*
 * Defines the GraphQL operations for user profiles, the signed-in user's packs, rewards and quiz
 * state, account changes and feedback. Queries for a user alias their result to `user`, whichever
 * server field finds it. Some mutations return full UserDetails, which lets Apollo's cache refresh
 * the profile; others return just an id or a bare value, so cached fields they affect need a
 * separate update or another read.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/users.ts';
import { PlayerListShortFragment } from './playerFragments.ts';
import { PackFragment, RewardFragment } from './rewards.ts';
import { AchievementFragment, CurrentUserDetailsFragment, UserDetailsFragment } from './userFragments.ts';

export const USER_DETAILS_BY_ID_QUERY: Typed.USER_DETAILS_BY_ID_QUERY = gql`
  query UserByID($id: ID!) {
    user: userById(id: $id) {
      ...UserDetails
    }
  }
  ${UserDetailsFragment}
`;

export const USER_DETAILS_BY_NAME_QUERY: Typed.USER_DETAILS_BY_NAME_QUERY = gql`
  query UserByName($username: String!) {
    user: userByUsername(username: $username) {
      ...UserDetails
    }
  }
  ${UserDetailsFragment}
`;

export const CURRENT_USER_QUERY: Typed.CURRENT_USER_QUERY = gql`
  query CURRENT_USER {
    user: currentUser {
      ...CurrentUserDetails
    }
  }
  ${CurrentUserDetailsFragment}
`;

/**
 * Selecting `id` lets Apollo's default cache merge these fields into the same user entry that
 * CURRENT_USER_QUERY fills. `quizEntersLeft` isn't part of CurrentUserDetails, so that query alone
 * doesn't supply it.
 */
export const CURRENT_USER_PACKS_AND_REWARDS_QUERY: Typed.CURRENT_USER_PACKS_AND_REWARDS_QUERY = gql`
  query CURRENT_USER_PACKS_AND_REWARDS_QUERY {
    user: currentUser {
      id
      coins
      packs {
        ...Pack
      }
      rewards {
        ...Reward
      }
      quizEntersLeft
    }
  }
  ${PackFragment}
  ${RewardFragment}
`;

export const CURRENT_USER_QUIZ_STATE: Typed.CURRENT_USER_QUIZ_STATE = gql`
  query CURRENT_USER_QUIZ_STATE {
    user: currentUser {
      id
      coins
      quizEntersLeft
      quizBestScore
      quizScoreBoostRatio
      hasQuizTimeFreeze
      hasQuizScoreBoost
    }
  }
`;

export const USER_ACHIEVEMENT_QUERY: Typed.USER_ACHIEVEMENT_QUERY = gql`
  query USER_ACHIEVEMENT_QUERY($id: ID!, $first: Int, $offset: Int) {
    achievements: userAchievements(userId: $id, first: $first, skip: $offset) {
      ...Achievement
    }
  }
  ${AchievementFragment}
`;

/**
 * `platform` is the one required variable, so it must be sent even when just the bio changes. A
 * nullable variable left out is absent from the call, whereas null is sent as an explicit null.
 * There is no alias, so callers read the result under `editCurrentUserV3`.
 */
export const UPDATE_USER_DETAILS: Typed.UPDATE_USER_DETAILS = gql`
  mutation UPDATE_USER_DETAILS_V3(
    $name: String
    $bio: String
    $avatarPath: String
    $backgroundPath: String
    $xboxNickname: String
    $psNickname: String
    $pcNickname: String
    $platform: String!
  ) {
    editCurrentUserV3(
      name: $name
      bio: $bio
      avatarPath: $avatarPath
      backgroundPath: $backgroundPath
      xboxNickname: $xboxNickname
      psNickname: $psNickname
      pcNickname: $pcNickname
      platform: $platform
    ) {
      ...UserDetails
    }
  }
  ${UserDetailsFragment}
`;

export const CHANGE_USERNAME: Typed.CHANGE_USERNAME = gql`
  mutation CHANGE_USERNAME($username: String!) {
    changeUsername(username: $username) {
      ...UserDetails
    }
  }
  ${UserDetailsFragment}
`;

/**
 * Returns a bare value rather than a user, so the cached `nation` doesn't change by itself.
 */
export const CHANGE_NATION: Typed.CHANGE_NATION = gql`
  mutation CHANGE_NATION($nation: ID!) {
    changeNation(nation: $nation)
  }
`;

export const CHANGE_CLUB: Typed.CHANGE_CLUB = gql`
  mutation CHANGE_CLUB($club: ID!) {
    changeClub(club: $club)
  }
`;

/**
 * Brings back the player drawn, not the user's remaining packs; a cached pack list has to be
 * refreshed separately, for instance with CURRENT_USER_PACKS_AND_REWARDS_QUERY.
 */
export const OPEN_USER_PACK: Typed.OPEN_USER_PACK = gql`
  mutation OPEN_USER_PACK($packId: ID!) {
    player: openUserPack(packId: $packId) {
      ...PlayerListShort
    }
  }
  ${PlayerListShortFragment}
`;

/**
 * Just the reward's id returns, so coins, packs and rewards already in the cache stay as they were
 * until read again.
 */
export const REDEEM_USER_REWARD: Typed.REDEEM_USER_REWARD = gql`
  mutation REDEEM_USER_REWARD($rewardId: ID!) {
    reward: redeemUserReward(rewardId: $rewardId) {
      id
    }
  }
`;

export const ADD_USER_INSTANCE: Typed.ADD_USER_INSTANCE = gql`
  mutation ADD_USER_INSTANCE_V2($id: ID!, $appVersion: String!) {
    addUserInstanceV2(id: $id, appVersion: $appVersion) {
      id
    }
  }
`;

/** What a guest would lose with the account. One of each is enough to know. */
export const CREATIONS_QUERY: Typed.CREATIONS_QUERY = gql`
  query CREATIONS_QUERY($id: ID!, $season: String!) {
    squads: userSquads(userId: $id, first: 1) {
      id
    }
    players: userPlayers(id: $id, first: 1) {
      id
    }
    designs: playerVersionMySearch(text: "", season: $season, first: 1) {
      id
    }
  }
`;

/**
 * `emailVerified` isn't selected in the answer, so the cached flag keeps its earlier value after
 * this succeeds.
 */
export const SET_USER_EMAIL_VERIFIED: Typed.SET_USER_EMAIL_VERIFIED = gql`
  mutation SET_USER_EMAIL_VERIFIED($verified: Boolean!) {
    setEmailVerified(verified: $verified) {
      id
    }
  }
`;

export const SET_USER_REGISTERED: Typed.SET_USER_REGISTERED = gql`
  mutation SET_USER_REGISTERED {
    setUserRegistered {
      id
    }
  }
`;

/**
 * Every field is optional, but the scores are GraphQL Ints: 4 is accepted, while 4.5 is rejected
 * before the mutation runs.
 */
export const LEAVE_FEEDBACK: Typed.LEAVE_FEEDBACK = gql`
  mutation LEAVE_FEEDBACK(
    $overall: Int
    $performance: Int
    $content: Int
    $stability: Int
    $functionality: Int
    $suggestion: String
    $version: String
  ) {
    addFeedback(
      overall: $overall
      performance: $performance
      content: $content
      stability: $stability
      functionality: $functionality
      suggestion: $suggestion
      version: $version
    ) {
      id
    }
  }
`;

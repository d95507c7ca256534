// Made by `npm run generate` from documents/userFragments.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { Pack, Reward } from './rewards.ts';

export type Achievement = {
  __typename: 'Achievement';
  id: string;
  type: string;
  description: string;
  division: number | null;
  rank: number | null;
  image: string;
  created: { __typename: '_Neo4jDateTime'; formatted: string };
};

export type CurrentUserDetails = {
  __typename: 'User';
  coins: number | null;
  emailVerified: boolean | null;
  rewards: Array<Reward>;
  packs: Array<Pack>;
} & UserDetails;

export type UserDetails = {
  __typename: 'User';
  bio: string;
  xboxNickname: string;
  psNickname: string;
  pcNickname: string;
  followersCount: number;
  followingCount: number;
  userFollowingMe: boolean;
  likesCount: number;
  nation: string | null;
  club: string | null;
  platform: string;
  quizBestScore: number;
  backgroundPath: string;
  created: { __typename: '_Neo4jDateTime'; formatted: string };
  clubDetails: { __typename: 'Club'; name: string } | null;
} & UserList;

export type UserList = {
  __typename: 'User';
  meFollowingUser: boolean;
  currentUser: boolean;
  inAppRank: number;
  dailyNodeRank: number;
  weeklyNodeRank: number;
  monthlyNodeRank: number;
  summerNodeRank: number;
} & UserListShort;

export type UserListShort = {
  __typename: 'User';
  username: string;
  name: string | null;
  id: string;
  avatarPath: string;
  activeBadges: Array<Achievement>;
};

export type AchievementFragment = TypedDocumentNode<Achievement>;
export type CurrentUserDetailsFragment = TypedDocumentNode<CurrentUserDetails>;
export type UserDetailsFragment = TypedDocumentNode<UserDetails>;
export type UserListFragment = TypedDocumentNode<UserList>;
export type UserListShortFragment = TypedDocumentNode<UserListShort>;

// Made by `npm run generate` from documents/users.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { PlayerListShort } from './playerFragments.ts';
import type { Pack, Reward } from './rewards.ts';
import type { Achievement, CurrentUserDetails, UserDetails } from './userFragments.ts';

export type ADD_USER_INSTANCE_Variables = { id: string; appVersion: string };
export type ADD_USER_INSTANCE_Data = { addUserInstanceV2: { __typename: 'User'; id: string } };

export type CHANGE_CLUB_Variables = { club: string };
export type CHANGE_CLUB_Data = { changeClub: string };

export type CHANGE_NATION_Variables = { nation: string };
export type CHANGE_NATION_Data = { changeNation: string };

export type CHANGE_USERNAME_Variables = { username: string };
export type CHANGE_USERNAME_Data = { changeUsername: UserDetails };

export type CREATIONS_QUERY_Variables = { id: string; season: string };
export type CREATIONS_QUERY_Data = {
  squads: Array<{ __typename: 'Squad'; id: string }>;
  players: Array<{ __typename: 'Player'; id: string }>;
  designs: Array<{ __typename: 'PlayerVersion'; id: string }>;
};

export type CURRENT_USER_PACKS_AND_REWARDS_QUERY_Variables = { [key: string]: never };
export type CURRENT_USER_PACKS_AND_REWARDS_QUERY_Data = {
  user: {
    __typename: 'User';
    id: string;
    coins: number | null;
    quizEntersLeft: number;
    packs: Array<Pack>;
    rewards: Array<Reward>;
  } | null;
};

export type CURRENT_USER_QUERY_Variables = { [key: string]: never };
export type CURRENT_USER_QUERY_Data = { user: CurrentUserDetails | null };

export type CURRENT_USER_QUIZ_STATE_Variables = { [key: string]: never };
export type CURRENT_USER_QUIZ_STATE_Data = {
  user: {
    __typename: 'User';
    id: string;
    coins: number | null;
    quizEntersLeft: number;
    quizBestScore: number;
    quizScoreBoostRatio: number;
    hasQuizTimeFreeze: boolean;
    hasQuizScoreBoost: boolean;
  } | null;
};

export type LEAVE_FEEDBACK_Variables = {
  overall?: number | null;
  performance?: number | null;
  content?: number | null;
  stability?: number | null;
  functionality?: number | null;
  suggestion?: string | null;
  version?: string | null;
};
export type LEAVE_FEEDBACK_Data = { addFeedback: { __typename: 'Feedback'; id: string } };

export type OPEN_USER_PACK_Variables = { packId: string };
export type OPEN_USER_PACK_Data = { player: PlayerListShort | null };

export type REDEEM_USER_REWARD_Variables = { rewardId: string };
export type REDEEM_USER_REWARD_Data = { reward: { __typename: 'Reward'; id: string } | null };

export type SET_USER_EMAIL_VERIFIED_Variables = { verified: boolean };
export type SET_USER_EMAIL_VERIFIED_Data = { setEmailVerified: { __typename: 'User'; id: string } };

export type SET_USER_REGISTERED_Variables = { [key: string]: never };
export type SET_USER_REGISTERED_Data = { setUserRegistered: { __typename: 'User'; id: string } };

export type UPDATE_USER_DETAILS_Variables = {
  name?: string | null;
  bio?: string | null;
  avatarPath?: string | null;
  backgroundPath?: string | null;
  xboxNickname?: string | null;
  psNickname?: string | null;
  pcNickname?: string | null;
  platform: string;
};
export type UPDATE_USER_DETAILS_Data = { editCurrentUserV3: UserDetails };

export type USER_ACHIEVEMENT_QUERY_Variables = { id: string; first?: number | null; offset?: number | null };
export type USER_ACHIEVEMENT_QUERY_Data = { achievements: Array<Achievement> };

export type USER_DETAILS_BY_ID_QUERY_Variables = { id: string };
export type USER_DETAILS_BY_ID_QUERY_Data = { user: UserDetails | null };

export type USER_DETAILS_BY_NAME_QUERY_Variables = { username: string };
export type USER_DETAILS_BY_NAME_QUERY_Data = { user: UserDetails | null };

export type ADD_USER_INSTANCE = TypedDocumentNode<ADD_USER_INSTANCE_Data, ADD_USER_INSTANCE_Variables>;
export type CHANGE_CLUB = TypedDocumentNode<CHANGE_CLUB_Data, CHANGE_CLUB_Variables>;
export type CHANGE_NATION = TypedDocumentNode<CHANGE_NATION_Data, CHANGE_NATION_Variables>;
export type CHANGE_USERNAME = TypedDocumentNode<CHANGE_USERNAME_Data, CHANGE_USERNAME_Variables>;
export type CREATIONS_QUERY = TypedDocumentNode<CREATIONS_QUERY_Data, CREATIONS_QUERY_Variables>;
export type CURRENT_USER_PACKS_AND_REWARDS_QUERY = TypedDocumentNode<
  CURRENT_USER_PACKS_AND_REWARDS_QUERY_Data,
  CURRENT_USER_PACKS_AND_REWARDS_QUERY_Variables
>;
export type CURRENT_USER_QUERY = TypedDocumentNode<CURRENT_USER_QUERY_Data, CURRENT_USER_QUERY_Variables>;
export type CURRENT_USER_QUIZ_STATE = TypedDocumentNode<
  CURRENT_USER_QUIZ_STATE_Data,
  CURRENT_USER_QUIZ_STATE_Variables
>;
export type LEAVE_FEEDBACK = TypedDocumentNode<LEAVE_FEEDBACK_Data, LEAVE_FEEDBACK_Variables>;
export type OPEN_USER_PACK = TypedDocumentNode<OPEN_USER_PACK_Data, OPEN_USER_PACK_Variables>;
export type REDEEM_USER_REWARD = TypedDocumentNode<REDEEM_USER_REWARD_Data, REDEEM_USER_REWARD_Variables>;
export type SET_USER_EMAIL_VERIFIED = TypedDocumentNode<
  SET_USER_EMAIL_VERIFIED_Data,
  SET_USER_EMAIL_VERIFIED_Variables
>;
export type SET_USER_REGISTERED = TypedDocumentNode<SET_USER_REGISTERED_Data, SET_USER_REGISTERED_Variables>;
export type UPDATE_USER_DETAILS = TypedDocumentNode<UPDATE_USER_DETAILS_Data, UPDATE_USER_DETAILS_Variables>;
export type USER_ACHIEVEMENT_QUERY = TypedDocumentNode<
  USER_ACHIEVEMENT_QUERY_Data,
  USER_ACHIEVEMENT_QUERY_Variables
>;
export type USER_DETAILS_BY_ID_QUERY = TypedDocumentNode<
  USER_DETAILS_BY_ID_QUERY_Data,
  USER_DETAILS_BY_ID_QUERY_Variables
>;
export type USER_DETAILS_BY_NAME_QUERY = TypedDocumentNode<
  USER_DETAILS_BY_NAME_QUERY_Data,
  USER_DETAILS_BY_NAME_QUERY_Variables
>;

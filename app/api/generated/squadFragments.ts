// Made by `npm run generate` from documents/squadFragments.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { PlayerList, PlayerListShort } from './playerFragments.ts';
import type { Pack, Reward } from './rewards.ts';
import type { UserListShort } from './userFragments.ts';

export type Card = {
  __typename: 'Card';
  id: string;
  position: string;
  loyalty: boolean;
  wlReward: boolean;
  tradable: boolean;
  squadPosition: string;
  chemistryStyle: string;
  player: PlayerList;
};

export type CardList = {
  __typename: 'Card';
  id: string;
  position: string;
  squadPosition: string;
  chemistryStyle: string;
  player: PlayerListShort;
};

export type FantasyCard = { __typename: 'Card'; purchasePrice: number | null; firstOwner: boolean } & Card;

export type FantasyCardList = {
  __typename: 'Card';
  purchasePrice: number | null;
  firstOwner: boolean;
} & CardList;

export type FantasySquadDetails = {
  __typename: 'Squad';
  coinsLeft: number | null;
  boostsLeft: number | null;
  currentRank: number | null;
  currentPrice: number | null;
  platform: string | null;
  cards: Array<FantasyCard>;
  packs: Array<Pack> | null;
  rewards: Array<Reward> | null;
} & SquadList;

export type FantasySquadList = {
  __typename: 'Squad';
  currentRank: number | null;
  currentPrice: number | null;
  platform: string | null;
  bestPlayers: Array<FantasyCardList>;
} & SquadList;

export type SquadDetails = {
  __typename: 'Squad';
  cards: Array<Card>;
  rewards: Array<{ __typename: 'Reward'; id: string }> | null;
  packs: Array<{ __typename: 'Pack'; id: string }> | null;
} & SquadList;

export type SquadList = {
  __typename: 'Squad';
  id: string;
  name: string;
  formation: string;
  mySquad: boolean;
  copiesCount: number;
  psPrice: number;
  pcPrice: number;
  xboxPrice: number;
  rating: number;
  chemistry: number;
  newChemistry: boolean;
  managerNation: string;
  managerLeague: string;
  commentsCount: number;
  likesCount: number;
  meLikes: boolean;
  author: UserListShort;
  updated: { __typename: '_Neo4jDateTime'; formatted: string };
  friendLikes: Array<{ __typename: 'User'; username: string; id: string }>;
  topUserLikes: Array<{ __typename: 'User'; username: string; id: string }>;
  comments: Array<{
    __typename: 'Post';
    id: string;
    text: string;
    author: { __typename: 'User'; username: string; id: string };
  }>;
};

export type CardFragment = TypedDocumentNode<Card>;
export type CardListFragment = TypedDocumentNode<CardList>;
export type FantasyCardFragment = TypedDocumentNode<FantasyCard>;
export type FantasyCardListFragment = TypedDocumentNode<FantasyCardList>;
export type FantasySquadFragment = TypedDocumentNode<FantasySquadDetails>;
export type FantasySquadListFragment = TypedDocumentNode<FantasySquadList>;
export type SquadFragment = TypedDocumentNode<SquadDetails>;
export type SquadListFragment = TypedDocumentNode<SquadList>;

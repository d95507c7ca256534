// Made by `npm run generate` from documents/fantasyPacks.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { Pack } from './rewards.ts';
import type { FantasyCard } from './squadFragments.ts';

export type FANTASY_SQUAD_PACKS_QUERY_Variables = {
  squadId: string;
  first?: number | null;
  offset?: number | null;
};
export type FANTASY_SQUAD_PACKS_QUERY_Data = { packs: Array<Pack> };

export type OPEN_PACK_Variables = { packId: string; squadId: string };
export type OPEN_PACK_Data = {
  squad: {
    __typename: 'Squad';
    id: string;
    coinsLeft: number | null;
    packs: Array<Pack> | null;
    cards: Array<FantasyCard>;
  };
};

export type REDEEM_REWARD_Variables = { rewardId: string };
export type REDEEM_REWARD_Data = { reward: { __typename: 'Reward'; id: string } | null };

export type SELL_ALL_Variables = { squadId: string };
export type SELL_ALL_Data = {
  squad: { __typename: 'Squad'; id: string; coinsLeft: number | null; cards: Array<FantasyCard> };
};

export type SELL_PLAYER_Variables = { cardId: string; squadId: string };
export type SELL_PLAYER_Data = {
  squad: { __typename: 'Squad'; id: string; coinsLeft: number | null; cards: Array<FantasyCard> };
};

export type SEND_TO_SQUAD_Variables = { cardId: string; squadId: string; squadPosition: string };
export type SEND_TO_SQUAD_Data = {
  squad: { __typename: 'Squad'; id: string; coinsLeft: number | null; cards: Array<FantasyCard> };
};

export type UNASSIGNED_CARDS_Variables = { squadId: string };
export type UNASSIGNED_CARDS_Data = {
  squad: Array<{ __typename: 'Squad'; id: string; coinsLeft: number | null; cards: Array<FantasyCard> }>;
};

export type FANTASY_SQUAD_PACKS_QUERY = TypedDocumentNode<
  FANTASY_SQUAD_PACKS_QUERY_Data,
  FANTASY_SQUAD_PACKS_QUERY_Variables
>;
export type OPEN_PACK = TypedDocumentNode<OPEN_PACK_Data, OPEN_PACK_Variables>;
export type REDEEM_REWARD = TypedDocumentNode<REDEEM_REWARD_Data, REDEEM_REWARD_Variables>;
export type SELL_ALL = TypedDocumentNode<SELL_ALL_Data, SELL_ALL_Variables>;
export type SELL_PLAYER = TypedDocumentNode<SELL_PLAYER_Data, SELL_PLAYER_Variables>;
export type SEND_TO_SQUAD = TypedDocumentNode<SEND_TO_SQUAD_Data, SEND_TO_SQUAD_Variables>;
export type UNASSIGNED_CARDS = TypedDocumentNode<UNASSIGNED_CARDS_Data, UNASSIGNED_CARDS_Variables>;

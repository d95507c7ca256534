// Made by `npm run generate` from documents/rewards.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';

export type Pack = { __typename: 'Pack'; id: string; name: string; image: string; description: string };

export type Reward = {
  __typename: 'Reward';
  id: string;
  name: string;
  description: string;
  coins: number;
  boosts: number;
  packs: Array<Pack>;
};

export type PackFragment = TypedDocumentNode<Pack>;
export type RewardFragment = TypedDocumentNode<Reward>;

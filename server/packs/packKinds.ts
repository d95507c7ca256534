/*
 * Describes each kind of pack as a list of draws, where a draw asks for a number of cards in a
 * rating range and may ask for one design. openPack carries out the draws in list order, and the
 * resolvers take a pack's name and description from the same table.
 */
import type { packKeys } from '../pictures/pictureUrls.ts';

export type PackKind = (typeof packKeys)[number];

interface Draw {
  count: number;
  /**
   * Both ends count: [75, 81] can give a 75 as well as an 81.
   */
  ratings: [lowest: number, highest: number];
  /** If set, only cards of this design are drawn. */
  version?: string;
}

/**
 * Keyed by PackKind, so a key added to packKeys doesn't compile until it has an entry here.
 */
export const packKinds: Record<PackKind, { name: string; description: string; draws: Draw[] }> = {
  bronze: {
    name: 'Bronze Pack',
    description: 'Three bronze players. Every club starts somewhere.',
    draws: [{ count: 3, ratings: [40, 64] }],
  },
  silver: {
    name: 'Silver Pack',
    description: 'Four silver players to fill the bench.',
    draws: [{ count: 4, ratings: [65, 74] }],
  },
  gold: {
    name: 'Gold Pack',
    description: 'Four gold players, one of them rated 82 or more.',
    draws: [
      { count: 1, ratings: [82, 86] },
      { count: 3, ratings: [75, 81] },
    ],
  },
  rare_gold: {
    name: 'Rare Gold Pack',
    description: 'Five gold players, one of them rated 85 or more.',
    draws: [
      { count: 1, ratings: [85, 89] },
      { count: 4, ratings: [79, 84] },
    ],
  },
  special: {
    name: 'In Form Pack',
    description: 'One in-form player and two gold players.',
    draws: [
      { count: 1, ratings: [75, 92], version: 'if_gold_rare' },
      { count: 2, ratings: [80, 85] },
    ],
  },
  icon: {
    name: 'Icon Pack',
    description: 'One of the greats of the game.',
    draws: [{ count: 1, ratings: [40, 99], version: 'icon_gold_rare' }],
  },
};

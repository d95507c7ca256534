/*
 * Holds the table of colour schemes for cards, keyed by name, and the type that its entries must
 * satisfy. It is pure data: the drawing code reads the colours and picks a motif by name. The
 * metal tiers share frame, accent and ink through small base objects, while the other entries
 * state their own colours or borrow a metal frame. The names of motifs are derived from the motif
 * table through a type-only import, so a misspelt one fails type checking and the import costs
 * nothing at run time.
 */
import type { motifs } from './motifs.ts';

/**
 * `readonly` is required because `as const` turns the colour lists into readonly tuples, which
 * don't fit a mutable type.
 */
type Three = readonly [string, string, string];

/** `plain` and `season` use the season's own pattern, weakened or at full strength. The others replace it. */
type Motif = 'plain' | 'season' | keyof typeof motifs;

/** The colours and the motif of a card, independent of the shape that a season gives it. */
export interface Look {
  /** Dark, middle, light. */
  frame: Three;
  /** Behind the face: dark, middle, light. */
  field: Three;
  /** Behind name and stats: top, bottom. */
  panel: readonly [string, string];
  /**
   * Colours the glows, the raised parts of the patterns and many motif lines. On `ivory` and
   * `blossom` it is darker than the field, so the lines there stand out as dark ones.
   */
  accent: string;
  /**
   * Also decides how the layers treat the card: light ink such as `#f8df8c` means a dark card with
   * a stronger veil (0.8 instead of 0.45) and a weaker sheen. A change from dark to light
   * therefore alters more than the ink itself.
   */
  ink: string;
  /**
   * The test for dark cards doesn't read this one. In each entry of the table it is dark or light
   * together with `ink`.
   */
  topInk: string;
  /**
   * On light looks `plain` also lowers the sheen, from 0.3 to 0.12.
   */
  motif: Motif;
}

/**
 * Shared beyond the tiers: a change to `gold` also recolours `sapphire`, `midnight`, `crimson`,
 * `ivory` and `emerald`, and `silver` is used by `graphite` and `nebula`.
 */
const frames = {
  bronze: ['#5b2d12', '#bd7742', '#ffdcb8'],
  silver: ['#4a5463', '#aeb8c6', '#ffffff'],
  gold: ['#74490a', '#dcaa35', '#fff5c4'],
} as const;

const bronze = { frame: frames.bronze, accent: '#ffe3c6', ink: '#2a1305', topInk: '#2a1305' };
const silver = { frame: frames.silver, accent: '#ffffff', ink: '#1a222e', topInk: '#1a222e' };
const gold = { frame: frames.gold, accent: '#fffadc', ink: '#33220a', topInk: '#33220a' };
/**
 * Unlike the three above, this needs `as const`: otherwise `motif` would widen to `string` and the
 * colour lists to `string[]`, and the table would fail its `satisfies` check.
 */
const black = {
  field: ['#050507', '#17171d', '#3a3a44'],
  panel: ['#17171c', '#050507'],
  motif: 'season',
} as const;

// prettier-ignore
export const looks = {
  bronze:      { ...bronze, field: ['#a8734a', '#c4926a', '#dcb48f'], panel: ['#d6aa84', '#b47f55'], motif: 'plain' },
  bronzeRare:  { ...bronze, field: ['#a55c26', '#d88f53', '#fbcfa0'], panel: ['#eeb684', '#bf7840'], motif: 'season' },
  silver:      { ...silver, field: ['#a2a9b3', '#c0c6ce', '#dadee4'], panel: ['#d5d9df', '#a9b0ba'], motif: 'plain' },
  silverRare:  { ...silver, field: ['#76859d', '#b9c5d6', '#f7faff'], panel: ['#e9eef6', '#97a4b8'], motif: 'season' },
  gold:        { ...gold,   field: ['#c9a850', '#dfc474', '#efdc9e'], panel: ['#ead592', '#c9a851'], motif: 'plain' },
  goldRare:    { ...gold,   field: ['#b97c10', '#eabb3c', '#ffeda0'], panel: ['#fbe18a', '#d09a25'], motif: 'season' },
  blackBronze: { ...black, frame: frames.bronze, accent: '#f08f45', ink: '#f5c59c', topInk: '#f5c59c' },
  blackSilver: { ...black, frame: frames.silver, accent: '#b9c5d6', ink: '#e8edf5', topInk: '#e8edf5' },
  blackGold:   { ...black, frame: frames.gold,   accent: '#ffb833', ink: '#f8df8c', topInk: '#f8df8c' },
  sapphire:    { frame: frames.gold, field: ['#06114a', '#123bb8', '#2f8bff'], panel: ['#0d2379', '#050c36'], accent: '#6fe3ff', ink: '#fdeaa6', topInk: '#fff3c4', motif: 'shards' },
  midnight:    { frame: frames.gold, field: ['#02041a', '#0b1554', '#2340b8'], panel: ['#0a1244', '#020414'], accent: '#f3cd66', ink: '#f8df8c', topInk: '#fff0b8', motif: 'stars' },
  crimson:     { frame: frames.gold, field: ['#2b0209', '#8b0b1f', '#dc2438'], panel: ['#5d0615', '#220207'], accent: '#ffb866', ink: '#ffe6a8', topInk: '#fff0c8', motif: 'season' },
  ivory:       { frame: frames.gold, field: ['#dcd2bb', '#f4efe2', '#ffffff'], panel: ['#fbf8ef', '#e0d5ba'], accent: '#c99a2e', ink: '#4d3a10', topInk: '#4d3a10', motif: 'marble' },
  violet:      { frame: ['#3a1670', '#b48bf5', '#fdf0ff'], field: ['#1d0748', '#5a1cb4', '#b03fe0'], panel: ['#35106f', '#150533'], accent: '#ffd84d', ink: '#ffffff', topInk: '#fff2a8', motif: 'comic' },
  prism:       { frame: ['#241065', '#8a63ff', '#b8f8ff'], field: ['#13053a', '#5a17b0', '#ec3fa6'], panel: ['#2b0c66', '#0e0329'], accent: '#7df9ff', ink: '#ffffff', topInk: '#d6fdff', motif: 'shards' },
  ember:       { frame: ['#3d0b04', '#f4641f', '#ffe39a'], field: ['#100304', '#4b0b0b', '#c22f0c'], panel: ['#300807', '#0d0203'], accent: '#ffb02e', ink: '#ffedd2', topInk: '#ffffff', motif: 'flames' },
  aurora:      { frame: ['#04393a', '#22c7a9', '#e6fff6'], field: ['#020f22', '#07384e', '#0c7f83'], panel: ['#062c3c', '#020d1a'], accent: '#6dffc9', ink: '#e6fff9', topInk: '#ffffff', motif: 'aurora' },
  volt:        { frame: ['#26380a', '#a4dc1e', '#f6ffc9'], field: ['#040807', '#0e2018', '#23512a'], panel: ['#0e1c13', '#030605'], accent: '#c8ff2e', ink: '#dfff85', topInk: '#f1ffc4', motif: 'bolts' },
  frost:       { frame: ['#34679a', '#a3d3f5', '#ffffff'], field: ['#7db8ea', '#bfe3fb', '#ffffff'], panel: ['#ecf8ff', '#a6d1f3'], accent: '#ffffff', ink: '#0b2a52', topInk: '#0b2a52', motif: 'shards' },
  graphite:    { frame: frames.silver, field: ['#0c0e15', '#222838', '#4b5675'], panel: ['#1e2331', '#0a0c12'], accent: '#a9b8dc', ink: '#ffffff', topInk: '#ffffff', motif: 'season' },
  arcade:      { frame: ['#4a0a52', '#ff4fc3', '#ffe3f8'], field: ['#0b0326', '#3a0a66', '#b3207f'], panel: ['#210745', '#090220'], accent: '#39e6ff', ink: '#ffffff', topInk: '#ffffff', motif: 'grid' },
  blossom:     { frame: ['#8a3d52', '#eba3b0', '#fff3f1'], field: ['#f09ab6', '#fcd0dc', '#fff6f4'], panel: ['#fff0f2', '#f5b9ca'], accent: '#e2507f', ink: '#561029', topInk: '#561029', motif: 'petals' },
  emerald:     { frame: frames.gold, field: ['#01170f', '#05452e', '#0f8a58'], panel: ['#053523', '#01140d'], accent: '#e9c968', ink: '#fbe9ac', topInk: '#fff4cc', motif: 'marble' },
  nebula:      { frame: frames.silver, field: ['#07031c', '#2b0f5e', '#7a2fb5'], panel: ['#1b0a42', '#060216'], accent: '#ff9be6', ink: '#ffffff', topInk: '#ffffff', motif: 'stars' },
  lagoon:      { frame: ['#075166', '#2fc4dd', '#eaffff'], field: ['#031c3d', '#064f86', '#0a94b8'], panel: ['#063a66', '#021631'], accent: '#8ff3ff', ink: '#ffffff', topInk: '#ffffff', motif: 'season' },
  citrus:      { frame: ['#8a3a00', '#ff9d1f', '#fff3c9'], field: ['#ff9a2b', '#ffc93d', '#fff3a3'], panel: ['#ffe680', '#ffab33'], accent: '#ffffff', ink: '#3d1600', topInk: '#3d1600', motif: 'comic' },
} as const satisfies Record<string, Look>;

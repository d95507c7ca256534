/*
 * Lists the shirts that can be drawn and assigns one to each club. A kit is known by its index in
 * `kits`, which is also the number in a face's URL, so reordering the lists changes the shirts
 * behind existing URLs.
 */
import { Random } from '../../base/Random.ts';

export type KitPattern =
  'plain' | 'stripes' | 'pinstripes' | 'hoops' | 'halves' | 'sash' | 'sleeves' | 'chevron';

export interface Kit {
  main: string;
  second: string;
  pattern: KitPattern;
}

const colourPairs = [
  ['#c8142b', '#ffffff'],
  ['#1c44a8', '#ffffff'],
  ['#0b7a4f', '#ffffff'],
  ['#16181f', '#f2c23c'],
  ['#7a1b3c', '#8ecdf0'],
  ['#f6b511', '#17233f'],
  ['#55289b', '#ffffff'],
  ['#0d7d93', '#fdf0c8'],
  ['#ea5a14', '#13203a'],
  ['#f5f6f8', '#b3122a'],
  ['#f5f6f8', '#15224a'],
  ['#6db8ec', '#ffffff'],
  ['#14234d', '#e23b4a'],
  ['#b5121f', '#16181f'],
  ['#124a33', '#f1d264'],
  ['#f08fb4', '#1b1b24'],
] as const;

const patterns: KitPattern[] = ['stripes', 'sleeves', 'hoops', 'sash', 'pinstripes', 'halves', 'chevron'];

/**
 * Three kits for each pair of colours. The offset of 3 among seven patterns never gives the same
 * pattern twice: pair 5 gets 'halves' and 'sleeves'.
 */
const clubKits = colourPairs.flatMap(([main, second], index): Kit[] => [
  { main, second, pattern: 'plain' },
  { main, second, pattern: patterns[index % patterns.length]! },
  { main, second, pattern: patterns[(index + 3) % patterns.length]! },
]);

/**
 * The extra kit must stay last, because `kitNumberOf` uses `clubKits.length` as its index.
 */
export const kits: Kit[] = [...clubKits, { main: '#f6f0de', second: '#c1952f', pattern: 'pinstripes' }];

const clubsOfLegends = ['114605', '112658'];

/** The number of the colours that a club's shirts and crest share. */
export function kitNumberOf(club: string | number): number {
  if (clubsOfLegends.includes(String(club))) return clubKits.length;
  return new Random(`kit ${club}`).int(0, clubKits.length - 1);
}

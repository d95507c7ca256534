import { oval, star } from '../drawing/svg.ts';
import type { Glyph } from './glyph.ts';

const ball = (x: number, y: number) => oval(x, y, 3.8);
const head = (x: number, y: number) => oval(x, y, 2.8);

/** In the order of the icons' numbers. */
// prettier-ignore
export const playstyleGlyphs: Record<string, Glyph> = {
  'Finesse Shot': { lines: 'M11 22C2 17 2 7 11 5.5M14 17C9 15 8.5 11.5 12 10.5', solid: ball(18, 6) },
  'Chip Shot': { lines: 'M3 17C4 1 15 0 18 9M11 14V21', solid: ball(19, 15) },
  'Power Shot': { lines: 'M3 12 8 7M5 19 11 13M12 21 17 16', solid: oval(16.5, 7.5, 5.6) },
  'Dead Ball': { lines: 'M3 16Q12 24 21 16', solid: oval(12, 9, 6) },
  'Power Header': { lines: 'M4 21Q10 14.5 16 21', solid: oval(9, 10, 4.6) + ball(19, 5) },
  'Incisive Pass': { lines: 'M12 22V3M7 7.5 12 2.5 17 7.5', solid: head(4.5, 14) + head(19.5, 14) },
  'Pinged Pass': { lines: 'M2 12H12M5 6.5H13M5 17.5H13', solid: oval(18.5, 12, 4.4) },
  'Long Ball Pass': { lines: 'M3.5 13C6 1 17 1 20 16M15.5 13.5 20 17.5 22.5 12', solid: head(3.5, 17.5) },
  'Tiki Taka': { lines: 'M4.5 5.5H19.5L12 19Z', solid: oval(4.5, 5.5, 3.4) + oval(19.5, 5.5, 3.4) + oval(12, 19, 3.4) },
  'Whipped Pass': { lines: 'M19 16C23 6 14 3 4 7M7 2.5 3 7.5 9 10', solid: ball(14, 19) },
  Jockey: { lines: 'M6 7 2 12 6 17M18 7 22 12 18 17', solid: oval(12, 12, 4.2) },
  Block: { lines: 'M18 3V21M11 3.5 13 6M11 20.5 13 18', solid: oval(8.5, 12, 4.8) },
  Intercept: { lines: 'M2 9H7M17 9H22M12 22V15', solid: 'M12 2 17 16 12 13.5 7 16Z' },
  Anticipate: { lines: 'M2 11Q12 -1 22 11 12 23 2 11Z', solid: oval(12, 11, 3.2) },
  'Slide Tackle': { lines: 'M5.5 10 9 16 21 19M9 16 14 12.5M5.5 10 2 15', solid: head(5, 5) + oval(20, 11.5, 3) },
  Bruiser: { lines: 'M6 12H18', solid: 'M4 4.5H8.5V19.5H4ZM15.5 4.5H20V19.5H15.5ZM.5 8H3V16H.5ZM21 8H23.5V16H21Z' },
  Technical: { lines: 'M6 3C22 3 22 9 12 10S2 17 8 18.5', solid: ball(15, 19) },
  Rapid: { lines: 'M4 4 11 12 4 20M13 4 20 12 13 20' },
  Flair: { solid: star([10, 13], 10, 4, 0.33) + star([19.5, 5], 4.5, 4, 0.36) },
  'First Touch': { lines: 'M4.5 3V11A7.5 7.5 0 0 0 19.5 11V3', solid: ball(12, 9.5) },
  Trickster: { lines: 'M12 12C14 10 16 14 13 16 8 18 5 12 8.5 8.5 14 3 22 9 19.5 16 18 20 14 22 10 21.5', solid: head(4, 4.5) },
  'Press Proven': { lines: 'M3 3 6.5 6.5M21 3 17.5 6.5M3 21 6.5 17.5M21 21 17.5 17.5', solid: oval(12, 12, 5) },
  'Quick Step': { solid: 'M15 1 3.5 14H10.5L8.5 23 20.5 9.5H13.2Z' },
  Relentless: { lines: 'M12 12C8 4.5 2 6.5 2 12S8 19.5 12 12 22 6.5 22 12 16 19.5 12 12Z' },
  Trivela: { lines: 'M11 22C23 18 22 6 12.5 5.5M8 16 12 13', solid: ball(6, 6) },
  Acrobatic: { lines: 'M8 15 13 12 14 4M13 12 21 13M8 15 10 21M8 15 4 10', solid: head(4, 18.5) + head(20, 4) },
  'Long Throw': { lines: 'M5 5 8 13H16L19 5M12 13V22', solid: ball(12, 5) },
  Aerial: { lines: 'M5 15 12 10.5 19 15M7 21 12 17.5 17 21', solid: oval(12, 4, 3.4) },
  'Far Throw': { lines: 'M3 20Q4 9 12 7M9 20Q10 15 15 13.5', solid: oval(18.5, 6, 4.4) },
  Footwork: { solid: 'M2 6Q5.5 9 9 5L13 9.5 20 11.7Q22.5 12.6 22.5 16H2ZM3 17.2H7L6.3 20.5H3.7ZM10 17.2H14L13.3 20.5H10.7ZM17 17.2H21L20.3 20.5H17.7Z' },
  'Cross Claimer': { lines: 'M4 4C2 11 6 14 9 15V21M20 4C22 11 18 14 15 15V21', solid: oval(12, 6.5, 4.4) },
  'Rush Out': { lines: 'M3 10V3H21V10M12 8V21M6.5 16 12 21.5 17.5 16' },
  'Far Reach': { lines: 'M4 20 20 4M12.5 3.5H20.5V11.5M3.5 12.5V20.5H11.5' },
  'Quick Reflexes': { lines: 'M2 12H6.5L10 3.5 14.5 20.5 17.5 12H22' },
};

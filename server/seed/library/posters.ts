import {
  posterLine,
  posterPanel,
  type Frame,
  type Poster,
  type PosterLayer,
} from '../../pictures/scenes/Poster.ts';
import type { StickerKey } from '../../pictures/pictureUrls.ts';

export interface SampleTemplate extends Poster {
  id: string;
  name: string;
  access: 'private' | 'community' | 'store';
  /** The author has shared it with everybody. */
  gift?: true;
  /** An index in `regulars`. */
  author: number;
  /** Stored in the format of the app's first versions. */
  old?: true;
}

export const CARD_RATIO = 644 / 900;

const WHITE = '#FFFFFF';
const GOLD = '#FFD66B';
const INK = '#09090D';

/** A text centred at `middle`. */
function words(text: string, y: number, size: number, color = WHITE, middle = 180, width = 340): PosterLayer {
  const height = text.split('\n').length * size * posterLine.height;
  return { kind: 'text', text, size, color, frame: [middle - width / 2, y, width, height] };
}

const cardFrame = (middle: number, y: number, width: number): Frame => [
  middle - width / 2,
  y,
  width,
  width / CARD_RATIO,
];

const card = (star: number, middle: number, y: number, width: number, tilt = 0): PosterLayer => ({
  kind: 'card',
  star,
  frame: cardFrame(middle, y, width),
  tilt,
});

const sticker = (key: StickerKey, x: number, y: number, size: number, tilt = 0): PosterLayer => ({
  kind: 'sticker',
  sticker: key,
  frame: [x, y, size, size],
  tilt,
});

const crest = (club: string, middle: number, y: number, size: number): PosterLayer => ({
  kind: 'crest',
  club,
  frame: [middle - size / 2, y, size, size],
});

const shade = (y: number, height: number): PosterLayer => ({
  kind: 'shape',
  shape: 'rect',
  color: INK,
  opacity: 0.7,
  frame: [0, y, posterPanel.width, height],
});

/** Newest first. Together they contain every kind of layer. */
// prettier-ignore
export const sampleTemplates: SampleTemplate[] = [
  {
    id: 'player-of-the-week', name: 'Player of the week', access: 'store', gift: true, author: 0, background: 22,
    layers: [words('PLAYER OF THE WEEK', 18, 34, GOLD), card(0, 180, 76, 220)],
  },
  {
    id: 'head-to-head', name: 'Head to head', access: 'store', gift: true, author: 5, background: 19,
    layers: [shade(24, 68), words('WHO STARTS?', 24, 44), card(1, 92, 112, 168, -5), card(2, 268, 112, 168, 5), words('VS', 346, 52, '#C8FF3D')],
  },
  {
    id: 'team-of-the-week', name: 'Team of the week', access: 'store', gift: true, author: 2, background: 13,
    layers: [words('TEAM OF THE WEEK', 10, 34, GOLD), { kind: 'squad', frame: [10, 68, 340, 372] }],
  },
  {
    id: 'concept-card', name: 'Concept card', access: 'store', gift: true, author: 5, background: 9,
    layers: [
      { kind: 'editableCard', star: 3, frame: cardFrame(180, 24, 240) },
      shade(376, 54),
      words('MY CONCEPT', 378, 32),
    ],
  },
  {
    id: 'full-time', name: 'Full time', access: 'community', author: 1, background: 12,
    layers: [
      { kind: 'shape', shape: 'rounded-rect', color: INK, opacity: 0.85, frame: [20, 130, 320, 180] },
      { kind: 'shape', shape: 'rect', color: '#6C47FF', frame: [115, 112, 130, 36] },
      words('FULL TIME', 113, 22, WHITE, 180, 130),
      crest('2010', 76, 178, 84),
      crest('2017', 284, 178, 84),
      words('3 - 1', 180, 52, WHITE, 180, 120),
    ],
  },
  {
    id: 'top-three', name: 'Top three', access: 'store', author: 0, background: 6,
    layers: [words('MY TOP THREE', 26, 42), card(4, 62, 196, 112, -6), card(5, 298, 196, 112, 6), card(0, 180, 140, 146)],
  },
  {
    id: 'champions', name: 'Champions', access: 'community', author: 3, background: 17,
    layers: [
      sticker('trophy', 60, 90, 240),
      sticker('star', 24, 70, 72, -14),
      sticker('star', 266, 70, 72, 14),
      sticker('crown', 135, 14, 90),
      shade(346, 76),
      words('CHAMPIONS', 345, 50, GOLD),
    ],
  },
  {
    id: 'quote', name: 'Quote of the day', access: 'community', author: 6, background: 15,
    layers: [words('FIRST TO ARRIVE.\nLAST TO LEAVE.', 140, 42), words('EVERY CAPTAIN, EVER', 282, 16, GOLD)],
  },
  {
    id: 'transfer', name: 'Done deal', access: 'private', author: 0, background: 7,
    layers: [card(2, 130, 96, 210, -4), crest('2017', 286, 196, 104), shade(16, 68), words('DONE DEAL', 16, 44)],
  },
  {
    id: 'matchday', name: 'Matchday classic', access: 'community', author: 8, background: 0, old: true,
    layers: [words('MATCHDAY', 22, 56), words('', 120, 28), sticker('ball', 105, 250, 150)],
  },
];

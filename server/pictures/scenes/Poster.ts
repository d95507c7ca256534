import type { Size, StickerKey } from '../pictureUrls.ts';

/** Posters use the coordinates of the editor panel on a phone, in points. */
export const posterPanel: Size = { width: 360, height: 450 };

/** The metrics of the poster's font, as shares of the font size. */
export const posterLine = { height: 1.48, baseline: 1.19 };

export type Frame = [x: number, y: number, width: number, height: number];

export type PosterLayer = { frame: Frame; /** In degrees. */ tilt?: number } & (
  | { kind: 'text'; text: string; size: number; color: string }
  | { kind: 'shape'; shape: 'rect' | 'rounded-rect'; color: string; opacity?: number }
  | { kind: 'sticker'; sticker: StickerKey }
  | { kind: 'crest'; club: string }
  /** `star` is an index in the poster's cast. */
  | { kind: 'card' | 'editableCard'; star: number }
  | { kind: 'squad' }
);

/** A template of the editor. Its preview and its document are both made from this. */
export interface Poster {
  /** The number of an editor background. */
  background: number;
  /** From bottom to top. */
  layers: PosterLayer[];
}

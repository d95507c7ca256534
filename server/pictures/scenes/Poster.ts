import type { Size, StickerKey } from '../pictureAddresses.ts';

/** Posters are laid out on a phone's editor panel, in its points. */
export const posterPanel: Size = { width: 360, height: 450 };

/** Of the poster's font, as shares of its size. */
export const posterLine = { height: 1.48, baseline: 1.19 };

export type Frame = [x: number, y: number, width: number, height: number];

export type PosterLayer = { frame: Frame; /** In degrees. */ tilt?: number } & (
  | { kind: 'text'; text: string; size: number; color: string }
  | { kind: 'shape'; shape: 'rect' | 'rounded-rect'; color: string; opacity?: number }
  | { kind: 'sticker'; sticker: StickerKey }
  | { kind: 'crest'; club: string }
  /** `star` counts in the poster's cast. */
  | { kind: 'card' | 'editableCard'; star: number }
  | { kind: 'squad' }
);

/** A template of the editor: one description for its preview and for its document. */
export interface Poster {
  /** The number of an editor background. */
  background: number;
  /** The lowest first. */
  layers: PosterLayer[];
}

// The elements that a card's layout consists of. All measures are in points of the card's own panel.
import type { Size } from '../../../core/geometry';
import { cardFontTitles } from '../fonts/fontTable';
import type { Point, Rect } from '../geometry';
import { PlayerItemTag as Tag } from './PlayerItemTag';

// The letters of these fonts are large, and their capitals aren't centred in the line. `scale` and `lift` (a
// fraction of the font size) correct this, as on the ready-made cards.
const older = { title: cardFontTitles.older, scale: 0.85, lift: -0.03 };
const display = { title: cardFontTitles.condensed, scale: 0.92, lift: 0.05 };

/** `item` is the weight. */
export const cardFonts = {
  condensedMedium: { ...older, item: 2 },
  condensedBold: { ...older, item: 3 },
  eafc24Medium: { ...display, item: 1 },
  eafc24Bold: { ...display, item: 2 },
  eafc24NameBold: { ...display, title: cardFontTitles.name, item: 3 },
};

/** In the order on the card. */
export const statTags = [
  { stat: 'pace', value: Tag.PaceValue, label: Tag.PaceText },
  { stat: 'shooting', value: Tag.ShootingValue, label: Tag.ShootingText },
  { stat: 'passing', value: Tag.PassValue, label: Tag.PassText },
  { stat: 'dribbling', value: Tag.DribblingValue, label: Tag.DribblingText },
  { stat: 'defending', value: Tag.DefenceValue, label: Tag.DefenceText },
  { stat: 'physical', value: Tag.PhysicalValue, label: Tag.PhysicalText },
] as const;

export type PictureRole = 'art' | 'image' | 'nation' | 'club' | 'league' | 'chemistry' | 'firstOwner';

interface PictureElement {
  kind: 'image';
  role: PictureRole;
  frame: Rect;
}

/** One line of text in a column that begins at x. The line's height is the font size. */
export interface TextElement extends Point {
  kind: 'text';
  tag: Tag;
  font: keyof typeof cardFonts;
  size: number;
  width: number;
  /** Without it, the text is centred in its column. */
  flushLeft?: boolean;
}

interface ShapeElement {
  kind: 'shape';
  type: 'line' | 'overlay';
  tag?: Tag;
  frame: Rect;
}

export type CardElement = PictureElement | TextElement | ShapeElement;

export interface CardLayout {
  /** Width over height. */
  ratio: number;
  /** From back to front. */
  elements(card: Size, squareFace: boolean, season: string): CardElement[];
}

export const picture = (
  role: PictureRole,
  x: number,
  y: number,
  width: number,
  height = width,
): CardElement => ({ kind: 'image', role, frame: { x, y, width, height } });

export const text = (
  tag: Tag,
  font: TextElement['font'],
  size: number,
  column: Pick<TextElement, 'x' | 'width' | 'flushLeft'>,
  y: number,
): CardElement => ({ kind: 'text', tag, font, size, ...column, y });

export const bar = (frame: Rect, tag?: Tag): CardElement => ({ kind: 'shape', type: 'overlay', frame, tag });

/** The line itself is drawn 2 points thick. Its frame is thicker, so that a finger can move it. */
const LINE_FRAME = 20;

const line = (tag: Tag, frame: Rect): CardElement => ({ kind: 'shape', type: 'line', frame, tag });

export const lineAcross = (tag: Tag, middle: number, top: number, width: number) =>
  line(tag, { x: middle - width / 2, y: top + 1 - LINE_FRAME / 2, width, height: LINE_FRAME });

export const lineDown = (tag: Tag, middle: number, top: number, height: number) =>
  line(tag, { x: middle - LINE_FRAME / 2, y: top, width: LINE_FRAME, height });

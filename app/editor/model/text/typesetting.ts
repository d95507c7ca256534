// Every text is laid out at the same font size, and then scaled to its own. Skia rounds widths and line
// heights, so a text that is laid out at its own size would wrap differently on a panel of another size.
import type { Size } from '../../../core/geometry';
import type { FontItem } from '../fonts/FontItem';
import { getBestWidthTextLayout, measureSkiaTextLayout, textForCase } from './textLayout';

export const LAYOUT_FONT_SIZE = 28;

export function withSize(font: FontItem, size: number): FontItem {
  const copy = font.clone();
  copy.setSize(size);
  return copy;
}

export const layoutFont = (font: FontItem): FontItem => withSize(font, LAYOUT_FONT_SIZE);

/** Points of the panel per unit of the layout. */
export const layoutScale = (font: FontItem): number => font.size / LAYOUT_FONT_SIZE;

/**
 * A width in units of the layout. A measured width is an integer, and must be the same one after any scaling.
 */
export function layoutWidth(points: number, scale: number): number {
  'worklet';
  return Math.max(1, Math.ceil(points / scale - 0.01));
}

const inPoints = ({ width, height }: Size, scale: number) => ({
  width: width * scale,
  height: height * scale,
});

/** The size of a text's lines. `text` is as typed. */
export async function measureText(
  text: string,
  font: FontItem,
  width: number,
  maxLines?: number,
): Promise<Size> {
  const scale = layoutScale(font);
  const shown = textForCase(text, font.textCase);
  return inPoints(
    await measureSkiaTextLayout(shown, layoutFont(font), layoutWidth(width, scale), maxLines),
    scale,
  );
}

/** The size of a text in the font `next`, with the same font size and number of lines. */
export async function measureInFont(
  text: string,
  font: FontItem,
  width: number,
  next: FontItem,
): Promise<Size> {
  const scale = layoutScale(font);
  return inPoints(
    await getBestWidthTextLayout(text, layoutFont(font), layoutWidth(width, scale), layoutFont(next)),
    scale,
  );
}

// Every text is laid out at one font size and then scaled to its own. The engine rounds widths and line heights, so
// at its own size a text would wrap in other places on a panel of another size.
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

/** Panel points for each unit of the layout. */
export const layoutScale = (font: FontItem): number => font.size / LAYOUT_FONT_SIZE;

/** A measured width is a whole number of units, and must be that again after any scaling. */
export function layoutWidth(points: number, scale: number): number {
  'worklet';
  return Math.max(1, Math.ceil(points / scale - 0.01));
}

const inPoints = ({ width, height }: Size, scale: number) => ({
  width: width * scale,
  height: height * scale,
});

/** The size of the lines of a text as typed. */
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

/** Its size in another font of the same size, with as many lines as it has now. */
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

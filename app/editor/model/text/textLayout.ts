import {
  FontSlant,
  Skia,
  TextAlign,
  type SkPaint,
  type SkParagraph,
  type SkParagraphStyle,
  type SkTextShadow,
  type SkTextStyle,
  type SkTypefaceFontProvider,
} from '@shopify/react-native-skia';

import type { Size } from '../../../core/geometry';
import { capitalize } from '../../../core/text/format';
import type { FontItem, TextAlignment, TextCase } from '../fonts/FontItem';
import { faceChain } from '../fonts/typefaces';
import type { Shadow } from '../layers';

const WIDTH_SEARCH_STEPS = 10;

const alignments = new Map<string, TextAlign>([
  ['auto', TextAlign.Start],
  ['right', TextAlign.Right],
  ['center', TextAlign.Center],
  ['justify', TextAlign.Justify],
]);

export const convertTextAlign = (alignment: TextAlignment): TextAlign =>
  alignments.get(alignment) ?? TextAlign.Left;

export function textForCase(text: string, textCase: TextCase): string {
  if (textCase === 'upper') return text.toUpperCase();
  if (textCase === 'lower') return text.toLowerCase();
  return textCase === 'capitalize' ? capitalize(text) : text;
}

const makeSkiaShadow = ({ color, offsetX, offsetY, blur }: Shadow): SkTextShadow => ({
  color: Skia.Color(color),
  offset: { x: offsetX, y: offsetY },
  blurRadius: blur,
});

function makeSkiaTextStyle(font: FontItem, maxLines?: number, shadow?: Shadow) {
  const textStyle: SkTextStyle = {
    fontFamilies: faceChain(font.fontFamily, font.entry.standIn),
    fontSize: font.size,
    color: Skia.Color('black'),
    ...(font.useItalic && { fontStyle: { slant: FontSlant.Italic } }),
    ...(shadow?.opacity ? { shadows: [makeSkiaShadow(shadow)] } : {}),
  };
  const paragraphStyle: SkParagraphStyle = {
    textAlign: convertTextAlign(font.alignment),
    ...(maxLines ? { maxLines } : {}),
  };
  return { paragraphStyle, textStyle };
}

export interface ParagraphLook {
  maxLines?: number;
  /** Always drawn in its full colour. An opacity of 0 turns it off. */
  shadow?: Shadow;
  /** Paints the letters: the fill or the outline. */
  foreground?: SkPaint;
}

/**
 * Builds every paragraph, to measure it as well as to draw it, so that both wrap alike.
 * `provider` is the result of `font.getSkiaFont(text)`. The caller applies `textForCase` before.
 */
export function buildParagraph(
  text: string,
  font: FontItem,
  provider: SkTypefaceFontProvider,
  { maxLines, shadow, foreground }: ParagraphLook = {},
): SkParagraph {
  const { paragraphStyle, textStyle } = makeSkiaTextStyle(font, maxLines, shadow);
  const builder = Skia.ParagraphBuilder.Make(paragraphStyle, provider);
  const paragraph = builder.pushStyle(textStyle, foreground).addText(text).build();
  // In the browser the builder must be freed. On phones it has no `dispose`.
  builder.dispose?.();
  return paragraph;
}

/** Frees the paragraph after `read`: in the browser, Skia's objects are not garbage-collected. */
async function withParagraph<Result>(
  text: string,
  liveFont: FontItem,
  maxLines: number | undefined,
  read: (paragraph: SkParagraph) => Result,
): Promise<Result> {
  // The user may choose another weight while this one loads.
  const font = liveFont.clone();
  const paragraph = buildParagraph(text, font, await font.getSkiaFont(text), { maxLines });
  try {
    return read(paragraph);
  } finally {
    paragraph.dispose();
  }
}

function linesAt(paragraph: SkParagraph, width: number): number {
  paragraph.layout(width);
  return paragraph.getLineMetrics().length;
}

const sizeOf = (paragraph: SkParagraph): Size => ({
  // An empty paragraph's longest line is hugely negative.
  width: Math.ceil(Math.max(0, paragraph.getLongestLine())),
  height: paragraph.getHeight(),
});

/** The size of the lines, which may be narrower than `width`. The caller applies `textForCase` before. */
export function measureSkiaTextLayout(
  text: string,
  font: FontItem,
  width: number,
  maxLines?: number,
): Promise<Size> {
  return withParagraph(text, font, maxLines, (paragraph) => {
    paragraph.layout(width);
    return sizeOf(paragraph);
  });
}

/** The size of a text, as typed, in a new font, at a width that keeps its number of lines. */
export async function getBestWidthTextLayout(
  text: string,
  oldFont: FontItem,
  width: number,
  newFont: FontItem,
): Promise<Size> {
  const target = await withParagraph(textForCase(text, oldFont.textCase), oldFont, undefined, (paragraph) =>
    linesAt(paragraph, width),
  );
  return withParagraph(textForCase(text, newFont.textCase), newFont, undefined, (paragraph) => {
    let tried = width;
    let lines = linesAt(paragraph, tried);
    for (let step = 0; step < WIDTH_SEARCH_STEPS; step++) {
      tried *= target > lines ? 0.9 : 1.1;
      lines = linesAt(paragraph, tried);
      if (lines === target) break;
    }
    return sizeOf(paragraph);
  });
}

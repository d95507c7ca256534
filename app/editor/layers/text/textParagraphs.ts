// All sizes here are in the units of the text layout (`LAYOUT_FONT_SIZE`).
import {
  BlendMode,
  FilterMode,
  MipmapMode,
  PaintStyle,
  type SkImage,
  Skia,
  type SkPaint,
  type SkParagraph,
  type SkShader,
  type SkTypefaceFontProvider,
  StrokeJoin,
  TileMode,
} from '@shopify/react-native-skia';
import { useMemo } from 'react';

import type { Size } from '../../../core/geometry';
import { gradientVectors } from '../../canvas/drawing/gradientVectors';
import { useDisposal } from '../../canvas/drawing/useDisposal';
import type { Background, Gradient } from '../../model/backgrounds';
import { alphaOf } from '../../model/colors';
import type { Rect } from '../../model/geometry';
import { type Border, MAX_BORDER_WIDTH, type Shadow, type TextDraggable } from '../../model/layers';
import { buildParagraph, textForCase } from '../../model/text/textLayout';
import { LAYOUT_FONT_SIZE, layoutFont, layoutScale } from '../../model/text/typesetting';

const MAX_OUTLINE_WIDTH = 0.1 * LAYOUT_FONT_SIZE;
const HIGHLIGHT_MARGIN = LAYOUT_FONT_SIZE / 8;
const HIGHLIGHT_RADIUS = 0.1 * LAYOUT_FONT_SIZE + HIGHLIGHT_MARGIN;

/** A fill with its loaded picture, if it has one. */
export interface LoadedFill {
  fill: Background;
  image: SkImage | null;
}

type Lettering = Pick<TextDraggable, 'text' | 'font' | 'maxLines' | 'border' | 'shadow'>;

const stopsOf = ({ start, end, colors = [start, end] }: Gradient) => colors;

const shadowInUnits = (shadow: Shadow, scale: number): Shadow => ({
  ...shadow,
  offsetX: shadow.offsetX / scale,
  offsetY: shadow.offsetY / scale,
  blur: shadow.blur / scale,
});

function shaderOf({ fill, image }: LoadedFill, { width, height }: Size): SkShader {
  if (fill.type === 'solidColor') return Skia.Shader.MakeColor(Skia.Color(fill.color));
  if (fill.type === 'gradientColor') {
    const { direction } = fill.gradient;
    const [from, to] = gradientVectors({ x: 0, y: 0, width, height }, direction).map(({ x, y }) =>
      Skia.Point(x, y),
    );
    const stops = stopsOf(fill.gradient).map((color) => Skia.Color(color));
    return Skia.Shader.MakeLinearGradient(from!, to!, stops, null, TileMode.Clamp);
  }
  const stretch = Skia.Matrix().scale(width / image!.width(), height / image!.height());
  return image!.makeShaderOptions(
    TileMode.Repeat,
    TileMode.Repeat,
    FilterMode.Linear,
    MipmapMode.None,
    stretch,
  );
}

/** Uses a shader even for a plain colour. Emoji ignore shaders, but a transparent colour would hide them. */
function fillPaint(loaded: LoadedFill, size: Size): SkPaint {
  const paint = Skia.Paint();
  const shader = shaderOf(loaded, size);
  paint.setShader(shader);
  shader.dispose();
  return paint;
}

function strokePaint({ color, width }: Border): SkPaint {
  const paint = Skia.Paint();
  paint.setColor(Skia.Color(color));
  paint.setStyle(PaintStyle.Stroke);
  paint.setStrokeJoin(StrokeJoin.Round);
  // Twice the width, since the letters cover the inner half of the stroke.
  paint.setStrokeWidth((2 * MAX_OUTLINE_WIDTH * width) / MAX_BORDER_WIDTH);
  return paint;
}

function eraserPaint(): SkPaint {
  const paint = Skia.Paint();
  paint.setBlendMode(BlendMode.DstOut);
  return paint;
}

function isOpaque(fill: Background): boolean {
  if ('source' in fill) return true;
  const colors = fill.type === 'solidColor' ? [fill.color] : stopsOf(fill.gradient);
  return colors.every((color) => alphaOf(color) === 1);
}

export interface TextParagraphs {
  /**
   * Drawn first, under the letters. In many fonts the strokes of a letter overlap, and an outline on top
   * would show inside the letters.
   */
  outline?: SkParagraph;
  /** Removes the outline under translucent letters, which would let it show through. */
  eraser?: SkParagraph;
  letters: SkParagraph;
}

/** Builds the paragraphs of a text. They are memoized, so moving the layer rebuilds none. */
export function useTextParagraphs(
  { text, font, maxLines, border, shadow }: Lettering,
  provider: SkTypefaceFontProvider,
  fill: LoadedFill,
  { width, height }: Size,
): TextParagraphs {
  const paragraphs = useMemo((): TextParagraphs => {
    const build = (foreground: SkPaint, cast?: Shadow) => {
      const look = { maxLines, foreground, shadow: cast && shadowInUnits(cast, layoutScale(font)) };
      const paragraph = buildParagraph(textForCase(text, font.textCase), layoutFont(font), provider, look);
      foreground.dispose();
      return paragraph;
    };
    const paint = fillPaint(fill, { width, height });
    if (!border?.width) return { letters: build(paint, shadow) };
    return {
      outline: build(strokePaint(border), shadow),
      eraser: isOpaque(fill.fill) ? undefined : build(eraserPaint()),
      letters: build(paint),
    };
  }, [text, font, maxLines, border, shadow, provider, fill, width, height]);

  useDisposal(paragraphs, () => Object.values(paragraphs).forEach((paragraph) => paragraph?.dispose()));
  return paragraphs;
}

/** The area that a highlight's gradient or picture is stretched over. */
export const highlightRect = ({ width, height }: Size): Rect => ({
  x: -HIGHLIGHT_MARGIN,
  y: -HIGHLIGHT_MARGIN,
  width: width + 2 * HIGHLIGHT_MARGIN,
  height: height + 2 * HIGHLIGHT_MARGIN,
});

/** A rounded box around each line, all in one path: a translucent colour isn't darker where they overlap. */
export function highlightPath(paragraph: SkParagraph, layoutWidth: number): string {
  'worklet';
  const r = HIGHLIGHT_RADIUS;
  const arc = `a${r} ${r} 0 0 1`;
  let path = 'M0 0';
  paragraph.layout(layoutWidth);
  for (const { left, width, height, baseline, ascent } of paragraph.getLineMetrics()) {
    if (width <= 0) continue;
    const across = Math.max(0, width + 2 * (HIGHLIGHT_MARGIN - r));
    const down = height + 2 * (HIGHLIGHT_MARGIN - r);
    path +=
      `M${left + (width - across) / 2} ${baseline - ascent - HIGHLIGHT_MARGIN}h${across}${arc} ${r} ${r}v${down}${arc} ${-r} ${r}` +
      `h${-across}${arc} ${-r} ${-r}v${-down}${arc} ${r} ${-r}Z`;
  }
  return path;
}

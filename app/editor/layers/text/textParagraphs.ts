// All sizes here are in the units of the layout.
import {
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
import { useEffect, useMemo } from 'react';

import type { Size } from '../../../core/geometry';
import { gradientVectors } from '../../canvas/drawing/gradientVectors';
import type { Background } from '../../model/backgrounds';
import { MAX_BORDER_WIDTH, type TextDraggable } from '../../model/layers';
import { buildParagraph, type ParagraphLook, textForCase } from '../../model/text/textLayout';
import { LAYOUT_FONT_SIZE, layoutFont, layoutScale } from '../../model/text/typesetting';

const WIDEST_OUTLINE = 0.1 * LAYOUT_FONT_SIZE;
const HIGHLIGHT_MARGIN = LAYOUT_FONT_SIZE / 8;
const HIGHLIGHT_RADIUS = 0.1 * LAYOUT_FONT_SIZE + HIGHLIGHT_MARGIN;
/** The canvas draws a little behind React, and fails on a paragraph that is gone. */
const DISPOSE_AFTER_MS = 2000;

/** A fill whose picture, if it has one, is loaded. */
export interface LoadedFill {
  fill: Background;
  image: SkImage | null;
}

type Lettering = Pick<TextDraggable, 'text' | 'font' | 'maxLines' | 'border' | 'shadow'>;

function shaderOf({ fill, image }: LoadedFill, { width, height }: Size): SkShader | undefined {
  if (fill.type === 'gradientColor') {
    const { start, end, colors = [start, end], direction } = fill.gradient;
    const [from, to] = gradientVectors({ x: 0, y: 0, width, height }, direction).map(({ x, y }) =>
      Skia.Point(x, y),
    );
    const stops = colors.map((color) => Skia.Color(color));
    return Skia.Shader.MakeLinearGradient(from!, to!, stops, null, TileMode.Clamp);
  }
  if (!image) return undefined;
  const stretch = Skia.Matrix().scale(width / image.width(), height / image.height());
  return image.makeShaderOptions(
    TileMode.Repeat,
    TileMode.Repeat,
    FilterMode.Linear,
    MipmapMode.None,
    stretch,
  );
}

function fillPaint(loaded: LoadedFill, size: Size): SkPaint {
  const paint = Skia.Paint();
  if (loaded.fill.type === 'solidColor') paint.setColor(Skia.Color(loaded.fill.color));
  const shader = shaderOf(loaded, size);
  if (shader) paint.setShader(shader);
  shader?.dispose();
  return paint;
}

function strokePaint(color: string, width: number): SkPaint {
  const paint = Skia.Paint();
  paint.setColor(Skia.Color(color));
  paint.setStyle(PaintStyle.Stroke);
  paint.setStrokeJoin(StrokeJoin.Round);
  paint.setStrokeWidth((WIDEST_OUTLINE * width) / MAX_BORDER_WIDTH);
  return paint;
}

/** The filled letters, and their outline. Moving the layer builds neither again. */
export function useTextParagraphs(
  { text, font, maxLines, border, shadow }: Lettering,
  provider: SkTypefaceFontProvider,
  fill: LoadedFill,
  { width, height }: Size,
): { letters: SkParagraph; outline: SkParagraph | undefined } {
  const paragraphs = useMemo(() => {
    const build = (foreground: SkPaint, look?: ParagraphLook) => {
      const paragraph = buildParagraph(textForCase(text, font.textCase), layoutFont(font), provider, {
        ...look,
        maxLines,
        foreground,
      });
      foreground.dispose();
      return paragraph;
    };
    const scale = layoutScale(font);
    const inUnits = shadow && {
      ...shadow,
      offsetX: shadow.offsetX / scale,
      offsetY: shadow.offsetY / scale,
      blur: shadow.blur / scale,
    };
    return {
      letters: build(fillPaint(fill, { width, height }), { shadow: inUnits }),
      outline: border?.width ? build(strokePaint(border.color, border.width)) : undefined,
    };
  }, [text, font, maxLines, border, shadow, provider, fill, width, height]);

  useEffect(
    () => () => {
      setTimeout(
        () => Object.values(paragraphs).forEach((paragraph) => paragraph?.dispose()),
        DISPOSE_AFTER_MS,
      );
    },
    [paragraphs],
  );
  return paragraphs;
}

/** A rounded box around each line. They are one path, so a clear colour isn't darker where they overlap. */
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

import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { create, type Font } from 'fontkit';

import { fill, stroke, type Point } from './svg.ts';

const { resolve } = createRequire(import.meta.url);
const open = (file: string) => create(readFileSync(resolve(`@expo-google-fonts/${file}.ttf`))) as Font;

const fonts = {
  plain: open('oswald/500Medium/Oswald_500Medium'),
  bold: open('oswald/700Bold/Oswald_700Bold'),
  poster: open('exo-2/900Black_Italic/Exo2_900Black_Italic'),
};

export interface TextStyle {
  size: number;
  fill: string;
  font?: keyof typeof fonts;
  /** 0 starts the text at the point, 1 ends it there. Centred by default. */
  anchor?: number;
  /** Letter spacing as a share of the font size. */
  spacing?: number;
  opacity?: number;
  outline?: { colour: string; width: number };
  /** Reduces the font size of a text that would be wider. */
  maxWidth?: number;
}

/** Draws letters as paths, so that no picture depends on installed fonts. The point is on the baseline. */
export function text(words: string, [x, y]: Point, style: TextStyle): string {
  const font = fonts[style.font ?? 'bold'];
  const { glyphs, positions } = font.layout(words);
  const gap = (style.spacing ?? 0) * font.unitsPerEm;
  const width = positions.reduce((sum, { xAdvance }) => sum + xAdvance + gap, -gap);
  const scale = Math.min(style.size / font.unitsPerEm, (style.maxWidth ?? Infinity) / width);
  let pen = x - width * scale * (style.anchor ?? 0.5);
  let shapes = '';
  for (const [index, glyph] of glyphs.entries()) {
    shapes += glyph.path.transform(scale, 0, 0, -scale, pen, y).toSVG();
    pen += (positions[index]!.xAdvance + gap) * scale;
  }
  const rim = style.outline ? stroke(shapes, style.outline.colour, style.outline.width * 2) : '';
  return rim + fill(shapes, style.fill, style.opacity);
}

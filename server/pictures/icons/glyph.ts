import { fill, group, stroke, type Drawing } from '../drawing/svg.ts';

/** A sign on a grid of 24: bold lines and solid shapes only, so that it reads at 16 pixels. */
export interface Glyph {
  lines?: string;
  solid?: string;
}

/** White on clear ground: cards tint it. A shape inside a solid shape is a hole. */
export function drawGlyph({ lines, solid }: Glyph, lineWidth = 2.2): Drawing {
  const body = group(
    { fillRule: 'evenodd' },
    lines ? stroke(lines, '#ffffff', lineWidth) : '',
    solid ? fill(solid, '#ffffff') : '',
  );
  return { width: 24, height: 24, body };
}

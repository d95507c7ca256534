import { fill, group, stroke, type Drawing } from '../drawing/svg.ts';

/** An icon on a grid of 24. It has only bold lines and solid shapes, so that it is clear at 16 pixels. */
export interface Glyph {
  lines?: string;
  solid?: string;
}

/** White on a transparent background, since cards tint it. A shape inside a solid shape is a hole. */
export function drawGlyph({ lines, solid }: Glyph, lineWidth = 2.2): Drawing {
  const body = group(
    { fillRule: 'evenodd' },
    lines ? stroke(lines, '#ffffff', lineWidth) : '',
    solid ? fill(solid, '#ffffff') : '',
  );
  return { width: 24, height: 24, body };
}

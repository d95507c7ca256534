import { mix } from '../drawing/colours.ts';
import type { Defs } from '../drawing/Defs.ts';
import { around, fill, group, mirrored, polygon, repeat, stroke, tag, type Point } from '../drawing/svg.ts';
import type { Size } from '../pictureUrls.ts';
import type { Look } from './looks.ts';
import type { SeasonShape } from './seasonShapes.ts';

/** Polished metal: a gradient that alternates between light and shade. */
export function metal(defs: Defs, [dark, middle, light]: Look['frame'], from: Point, to: Point): string {
  const shade = mix(dark, middle, 0.4);
  return defs.linear(from, to, [middle, light, middle, shade, middle, light, middle, shade, middle]);
}

/** Clip it to the outline. The inner half of each stroke then forms one step of the moulding. */
export function moulding(defs: Defs, outline: string, look: Look, thickness: number, size: Size): string {
  const step = (depth: number, paint: string, strokeOpacity = 1) =>
    tag('path', {
      d: outline,
      fill: 'none',
      stroke: paint,
      strokeWidth: depth * 2,
      strokeOpacity,
      strokeMiterlimit: 8,
    });
  const [dark, , light] = look.frame;
  return [
    repeat(4, (index) => step(thickness + 3 + index * 3.5, dark, 0.1)),
    step(thickness, dark),
    step(thickness - 1.8, metal(defs, look.frame, [size.width, 0], [0, size.height])),
    step(thickness * 0.62, dark, 0.75),
    step(thickness * 0.54, light),
    step(thickness * 0.54 - 1.4, metal(defs, look.frame, [0, 0], [size.width, size.height])),
    step(1.6, dark, 0.8),
  ].join('');
}

function cutStone(look: Look, tips: number, radius: number, waist: number): string {
  const corner = (index: number) => around([0, 0], index % 2 ? radius * waist : radius, index / tips / 2);
  const [dark, middle, light] = look.frame;
  const facet = (index: number) => polygon([[0, 0], corner(index), corner(index + 1)]);
  return (
    stroke(repeat(tips * 2, facet), dark, 5) +
    repeat(tips * 2, (index) => fill(facet(index), index % 2 ? light : middle))
  );
}

export function jewel(kind: NonNullable<SeasonShape['jewel']>, look: Look, [x, y]: Point): string {
  const feathers = 'M10 -4Q48 2 88 -6Q74 12 52 13Q44 22 28 21Q20 27 6 22Z';
  const wing =
    stroke(feathers, look.frame[0], 5) +
    fill(feathers, look.frame[1]) +
    fill('M10 -4Q48 2 88 -6Q56 11 10 8Z', look.frame[2]);
  const shapes = {
    gem: cutStone(look, 2, 27, 0.8),
    star: cutStone(look, 5, 31, 0.48),
    wings: mirrored(0, wing) + cutStone(look, 4, 30, 0.46),
  };
  return group({ transform: `translate(${x} ${y})` }, shapes[kind]);
}

import type { Size } from '../pictureUrls.ts';

export type Point = readonly [x: number, y: number];

/** SVG markup with the size of its coordinate system. */
export interface Drawing extends Size {
  body: string;
}

type Attributes = Record<string, string | number | undefined>;

export const round = (value: number) => Math.round(value * 100) / 100;

/** Converts attribute names from camel case: `strokeWidth` becomes stroke-width. */
export function tag(name: string, attributes: Attributes, ...children: string[]): string {
  let opening = name;
  for (const [key, value] of Object.entries(attributes)) {
    if (value === undefined) continue;
    const spelled = /Units$|^viewBox$|^stdDeviation$/.test(key)
      ? key
      : key.replace(/[A-Z]/g, '-$&').toLowerCase();
    opening += ` ${spelled}="${typeof value === 'number' ? round(value) : value}"`;
  }
  return `<${opening}>${children.join('')}</${name}>`;
}

export const group = (attributes: Attributes, ...children: string[]) => tag('g', attributes, ...children);

/** Uses `fillOpacity`, since `opacity` makes the renderer create a layer, which is slow. */
export const fill = (d: string, paint: string, fillOpacity?: number) =>
  tag('path', { d, fill: paint, fillOpacity });

export const stroke = (d: string, paint: string, strokeWidth: number, strokeOpacity?: number) =>
  tag('path', {
    d,
    fill: 'none',
    stroke: paint,
    strokeWidth,
    strokeOpacity,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  });

export const line = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}`;

export const polygon = (points: readonly Point[]) => `${line(points)}Z`;

export const box = (x: number, y: number, width: number, height: number) =>
  `M${round(x)} ${round(y)}h${round(width)}v${round(height)}h${round(-width)}Z`;

export function roundedBox(x: number, y: number, width: number, height: number, radius: number): string {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx * radius} ${dy * radius}`;
  const [across, down] = [round(width - 2 * radius), round(height - 2 * radius)];
  return `M${round(x + radius)} ${round(y)}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}Z`;
}

export function oval(x: number, y: number, radiusX: number, radiusY = radiusX): string {
  const half = `a${round(radiusX)} ${round(radiusY)} 0 1 1`;
  return `M${round(x - radiusX)} ${round(y)}${half} ${round(2 * radiusX)} 0${half} ${round(-2 * radiusX)} 0Z`;
}

/** The point at `distance` from a centre. `turn` is the angle: clockwise, from 0 (up) to 1. */
export const around = ([x, y]: Point, distance: number, turn: number): Point => [
  x + distance * Math.sin(turn * 2 * Math.PI),
  y - distance * Math.cos(turn * 2 * Math.PI),
];

export const times = <Item>(count: number, make: (index: number) => Item): Item[] =>
  Array.from({ length: count }, (_, index) => make(index));

export const repeat = (count: number, draw: (index: number) => string) => times(count, draw).join('');

export const star = (centre: Point, radius: number, tips = 5, waist = 0.45) =>
  polygon(times(tips * 2, (index) => around(centre, index % 2 ? radius * waist : radius, index / tips / 2)));

/** The markup and its mirror image at the vertical axis `x`. */
export const mirrored = (x: number, markup: string) =>
  markup + group({ transform: `matrix(-1 0 0 1 ${2 * x} 0)` }, markup);

/** Places a drawing inside another, `width` wide and with its top left corner at the point. */
export const place = (drawing: Drawing, [x, y]: Point, width: number) =>
  group({ transform: `translate(${round(x)} ${round(y)}) scale(${width / drawing.width})` }, drawing.body);

/** A complete SVG file, `width` pixels wide. */
export function svgDocument(drawing: Drawing, width = drawing.width): string {
  const height = Math.round((width * drawing.height) / drawing.width);
  const viewBox = `0 0 ${drawing.width} ${drawing.height}`;
  return tag('svg', { xmlns: 'http://www.w3.org/2000/svg', width, height, viewBox }, drawing.body);
}

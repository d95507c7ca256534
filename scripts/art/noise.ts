// Noise functions for textures. Each returns the same value for the same point on every machine.
import { channels } from '../../server/pictures/drawing/colours.ts';

export type Rgb = number[];

export const clamp = (value: number) => Math.min(1, Math.max(0, value));
export const fraction = (value: number) => value - Math.floor(value);
/** A sine wave between 0 and 1, with period 1. */
export const wave = (value: number) => 0.5 + 0.5 * Math.sin(value * 2 * Math.PI);

/** Smoothstep: rises from 0 at `from` to 1 at `to`. */
export function ease(from: number, to: number, value: number): number {
  const share = clamp((value - from) / (to - from));
  return share * share * (3 - 2 * share);
}

/** White noise: a random value from 0 to 1 for each square of a grid. */
export function grain(x: number, y: number, seed = 0): number {
  let mixed = Math.imul(Math.floor(x), 374761393) + Math.imul(Math.floor(y), 668265263) + seed * 144665;
  mixed = Math.imul(mixed ^ (mixed >>> 13), 1274126177);
  mixed = Math.imul(mixed ^ (mixed >>> 16), 2246822507);
  return ((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32;
}

/** Smooth noise around 0.5, with about one hill in each square. */
export function hills(x: number, y: number, seed = 0): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const slope = (column: number, row: number) => {
    const angle = grain(column, row, seed) * 2 * Math.PI;
    return Math.cos(angle) * (x - column) + Math.sin(angle) * (y - row);
  };
  const fade = (share: number) => share ** 3 * (share * (share * 6 - 15) + 10);
  const [across, down] = [fade(x - left), fade(y - top)];
  const upper = slope(left, top) * (1 - across) + slope(left + 1, top) * across;
  const lower = slope(left, top + 1) * (1 - across) + slope(left + 1, top + 1) * across;
  return 0.5 + upper * (1 - down) + lower * down;
}

/** Fractal noise: a sum of layers, each with hills half as large. */
export function clouds(x: number, y: number, seed = 0, layers = 5): number {
  let sum = 0.5;
  for (let layer = 0; layer < layers; layer++) {
    const zoom = 2.03 ** layer;
    sum += (0.7 * (hills(x * zoom + layer * 7.3, y * zoom + layer * 3.1, seed) - 0.5)) / zoom;
  }
  return sum;
}

/** Fractal noise with distorted coordinates (domain warping). */
export const swirls = (x: number, y: number, seed: number, stir: number, layers = 5) =>
  clouds(x + stir * clouds(x, y, seed + 1, layers), y + stir * clouds(x, y, seed + 2, layers), seed, layers);

/** Voronoi cells: the point's position in its cell, distance from the edge, and the cell's random value. */
export function cell(x: number, y: number, seed = 0) {
  let nearest = { dx: 0, dy: 0, distance: Infinity, chance: 0 };
  let second = Infinity;
  for (let index = 0; index < 9; index++) {
    const [column, row] = [Math.floor(x) + (index % 3) - 1, Math.floor(y) + Math.floor(index / 3) - 1];
    const [dx, dy] = [x - column - grain(column, row, seed), y - row - grain(column, row, seed + 1)];
    const distance = Math.sqrt(dx * dx + dy * dy);
    second = Math.min(second, Math.max(distance, nearest.distance));
    if (distance < nearest.distance) nearest = { dx, dy, distance, chance: grain(column, row, seed + 2) };
  }
  return { ...nearest, edge: second - nearest.distance };
}

export const blend = (from: Rgb, to: Rgb, share: number): Rgb =>
  from.map((value, index) => value + (to[index]! - value) * clamp(share));

/** A gradient from 0 to 1 through a list of colours such as "#000000 #ffffff". */
export function palette(list: string): (share: number) => Rgb {
  const colours = list.split(' ').map(channels);
  return (share) => {
    const place = Math.min(clamp(share), 0.9999) * (colours.length - 1);
    return blend(colours[Math.floor(place)]!, colours[Math.floor(place) + 1]!, fraction(place));
  };
}

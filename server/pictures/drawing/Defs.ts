import { createHash } from 'node:crypto';

import { group, tag, type Drawing, type Point } from './svg.ts';
import type { Size } from '../pictureUrls.ts';

/** A transparent gradient stop. `offset`, from 0 to 1, is for stops that aren't evenly spaced. */
export const stop = (stopColor: string, stopOpacity: number, offset?: number) => ({
  stopColor,
  stopOpacity,
  offset,
});

export type Stop = string | ReturnType<typeof stop>;

const stopTags = (stops: readonly Stop[]) =>
  stops.map((given, index) => {
    const { offset = index / (stops.length - 1), ...paint } =
      typeof given === 'string' ? stop(given, 1) : given;
    return tag('stop', { ...paint, offset });
  });

/** Collects the gradients, clips and masks of one drawing. */
export class Defs {
  readonly #tags = new Map<string, string>();

  linear([x1, y1]: Point, [x2, y2]: Point, stops: readonly Stop[]): string {
    return this.#define(
      'linearGradient',
      { x1, y1, x2, y2, gradientUnits: 'userSpaceOnUse' },
      stopTags(stops),
    );
  }

  down(top: number, bottom: number, stops: readonly Stop[]): string {
    return this.linear([0, top], [0, bottom], stops);
  }

  radial([cx, cy]: Point, r: number, stops: readonly Stop[]): string {
    return this.#define('radialGradient', { cx, cy, r, gradientUnits: 'userSpaceOnUse' }, stopTags(stops));
  }

  /** Fades from the centre of the filled shape to transparent at its edge. */
  glow(colour: string, opacity: number): string {
    const stops: Stop[] = [
      stop(colour, opacity),
      stop(colour, opacity * 0.62),
      stop(colour, opacity * 0.2),
      stop(colour, 0),
    ];
    return this.#define('radialGradient', {}, stopTags(stops));
  }

  /** Slow on large shapes: use at most one in a picture. */
  blur(stdDeviation: number): string {
    return this.#define('filter', { colorInterpolationFilters: 'sRGB' }, [
      tag('feGaussianBlur', { stdDeviation }),
    ]);
  }

  clip(outline: string, ...children: string[]): string {
    return group({ clipPath: this.#define('clipPath', {}, [tag('path', { d: outline })]) }, ...children);
  }

  /** The children are visible where `shape` is white. */
  mask(shape: string, ...children: string[]): string {
    return group({ mask: this.#define('mask', {}, [shape]) }, ...children);
  }

  finish({ width, height }: Size, ...children: string[]): Drawing {
    return { width, height, body: tag('defs', {}, ...this.#tags.values()) + children.join('') };
  }

  // The id is a hash of the content, so that ids don't clash when one drawing is placed inside another.
  #define(name: string, attributes: Record<string, string | number>, children: string[]): string {
    const hash = createHash('md5').update(tag(name, attributes, ...children));
    const id = `d${hash.digest('hex').slice(0, 10)}`;
    this.#tags.set(id, tag(name, { id, ...attributes }, ...children));
    return `url(#${id})`;
  }
}

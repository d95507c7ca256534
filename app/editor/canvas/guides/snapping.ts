import type { Point, Rect } from '../../model/geometry';
import type { Anchor } from './anchors';

/** In points per second, at right angles to the line. A faster layer doesn't snap. */
const VELOCITY_THRESHOLD = 50;
/** In radians per second. */
const ROTATION_VELOCITY_THRESHOLD = Math.PI / 4;
const ROTATION_THRESHOLD = Math.PI / 36;
const QUARTER_TURN = Math.PI / 2;

/**
 * The distance at which a layer snaps, in points. Slow moves are deliberate, so their distance is smaller.
 */
function rangeByVelocity(velocity: number): number {
  'worklet';
  const speed = Math.abs(velocity);
  if (speed < 10) return 2;
  if (speed < 25) return 3;
  return speed < VELOCITY_THRESHOLD ? 5 : 0;
}

/**
 * The distance between a line and the near edge, else the far edge, else the centre, if it is within `range`.
 */
function anchorOffset(start: number, length: number, at: number, range: number): number | undefined {
  'worklet';
  const near = start - at;
  if (Math.abs(near) < range) return near;
  if (Math.abs(near + length) < range) return near + length;
  return Math.abs(near + length / 2) < range ? near + length / 2 : undefined;
}

function findSnapLine(lines: Anchor[], start: number, length: number, velocity: number) {
  'worklet';
  const range = rangeByVelocity(velocity);
  let best: { line: Anchor; offset: number } | undefined;
  for (const line of lines) {
    const offset = anchorOffset(start, length, line.at, range);
    if (offset !== undefined && (!best || offset < best.offset)) best = { line, offset };
  }
  return best;
}

export interface Snap {
  /** Subtract it from the layer's position to put the layer exactly on the lines. */
  offset: Point;
  /** At most one vertical and one horizontal line, in this order. */
  lines: Anchor[];
}

/** Snaps the box of a moving layer to the lines of the panel and of the other layers. */
export function snapMove(layerId: string, box: Rect, velocity: Point, anchors: Anchor[]): Snap {
  'worklet';
  const vertical = anchors.filter((line) => line.vertical && line.layerId !== layerId);
  const horizontal = anchors.filter((line) => !line.vertical && line.layerId !== layerId);
  const across = findSnapLine(vertical, box.x, box.width, velocity.x);
  const down = findSnapLine(horizontal, box.y, box.height, velocity.y);
  return {
    offset: { x: across?.offset ?? 0, y: down?.offset ?? 0 },
    lines: [across, down].flatMap((hit) => (hit ? [hit.line] : [])),
  };
}

/** The quarter turn that a slowly rotated layer snaps to. It has as many full turns as `rotation`. */
export function snapRotation(rotation: number, velocity: number): number | undefined {
  'worklet';
  if (Math.abs(velocity) >= ROTATION_VELOCITY_THRESHOLD) return undefined;
  // Adding 0 turns -0 into 0.
  const nearest = Math.round(rotation / QUARTER_TURN) * QUARTER_TURN + 0;
  return Math.abs(rotation - nearest) < ROTATION_THRESHOLD ? nearest : undefined;
}

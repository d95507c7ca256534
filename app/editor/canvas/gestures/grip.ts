import type { Point, Transform } from '../../model/geometry';
import { scaled } from './liveTransform';

/** The fingers on a layer, and the transform that they have given it, before any snapping. */
export interface Grip extends Pick<Transform, 'x' | 'y' | 'scale' | 'rotation'> {
  fingers: Point[];
  /** In ms. */
  time: number;
  /** In points a second. */
  velocity: Point;
  /** In radians a second. */
  spin: number;
}

/** In ms. Speeds are averaged over about this time, because the speed between two events is mostly noise. */
const SMOOTHING = 60;

export function gripAt({ x, y, scale, rotation }: Transform, fingers: Point[], time: number): Grip {
  'worklet';
  return { x, y, scale, rotation, fingers, time, velocity: { x: 0, y: 0 }, spin: 0 };
}

function speed(before: number, moved: number, elapsed: number): number {
  'worklet';
  return (before * SMOOTHING + moved * 1000) / (SMOOTHING + elapsed);
}

function between([a, b]: Point[]): Point {
  'worklet';
  return { x: b!.x - a!.x, y: b!.y - a!.y };
}

/** One finger moves the layer. Two fingers scale and rotate it about its centre. */
export function moveGrip(grip: Grip, fingers: Point[], time: number): Grip {
  'worklet';
  const elapsed = time - grip.time;
  if (fingers.length === 1) {
    const dx = fingers[0]!.x - grip.fingers[0]!.x;
    const dy = fingers[0]!.y - grip.fingers[0]!.y;
    const velocity = { x: speed(grip.velocity.x, dx, elapsed), y: speed(grip.velocity.y, dy, elapsed) };
    return { ...grip, fingers, time, x: grip.x + dx, y: grip.y + dy, velocity };
  }
  const from = between(grip.fingers);
  const to = between(fingers);
  const factor = Math.hypot(to.x, to.y) / Math.hypot(from.x, from.y);
  // Two fingers in one place have neither a distance nor a direction.
  if (!(factor > 0 && factor < Infinity)) return { ...grip, fingers, time };
  const turn = Math.atan2(from.x * to.y - from.y * to.x, from.x * to.x + from.y * to.y);
  const spin = speed(grip.spin, turn, elapsed);
  return { ...grip, fingers, time, scale: scaled(grip.scale, factor), rotation: grip.rotation + turn, spin };
}

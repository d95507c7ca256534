import { limitedValue, type Point, type Rect, rotate, type Transform } from '../../model/geometry';

/** Where a layer is on the screen, also during a gesture. */
export interface LiveTransform extends Transform {
  id: string;
  frame: Rect;
  /** How far the bars have moved the frame's top edge down and its right edge to the right. */
  top: number;
  right: number;
  /** Counts the changes on a canvas. It tells whether the record or the gesture is newer. */
  step: number;
}

export type Edge = 'top' | 'bottom' | 'left' | 'right';

const MIN_SCALE = 0.002;
const MAX_SCALE = 20;
/** At zero a layer would disappear, and stretching it again would have no effect. */
const MIN_STRETCH = 0.05;
/** Both in units of the frame and in points of the panel. */
const MIN_SIDE = 20;

export function atRest(id: string, frame: Rect, trans: Transform, step: number): LiveTransform {
  'worklet';
  return { ...trans, dragging: false, id, frame, top: 0, right: 0, step };
}

/** Copies the fields of the transform, without the others. */
export function transformOf({ x, y, scale, rotation, scaleX, scaleY }: Transform): Transform {
  return { x, y, scale, rotation, dragging: false, scaleX, scaleY };
}

export function resizedFrame({ frame, top, right }: LiveTransform): Rect {
  'worklet';
  return { x: frame.x, y: frame.y + top, width: frame.width + right, height: frame.height - top };
}

export function scaled(scale: number, factor: number): number {
  'worklet';
  return limitedValue(scale * factor, MAX_SCALE, MIN_SCALE);
}

/** How far a finger has moved outwards, at right angles to an edge of the rotated layer. */
function outwards(edge: Edge, moved: Point, rotation: number): number {
  'worklet';
  const { x, y } = rotate(moved.x, moved.y, -rotation);
  return { top: -y, bottom: y, left: -x, right: x }[edge];
}

function stretched(stretch: number, side: number, pull: number): number {
  'worklet';
  const wanted = (stretch * (side + pull)) / side;
  return Math.abs(wanted) >= MIN_STRETCH ? wanted : MIN_STRETCH * Math.sign(wanted || stretch);
}

/** A dot stretches the layer about its centre, and mirrors it when the finger passes the opposite edge. */
export function pullDot(from: LiveTransform, edge: Edge, moved: Point): Partial<LiveTransform> {
  'worklet';
  // In units of the frame: a photo's frame is thousands of units wide, and only its scale makes it small.
  const pull = outwards(edge, moved, from.rotation) / from.scale;
  return edge === 'left' || edge === 'right'
    ? { scaleX: stretched(from.scaleX, from.frame.width, pull) }
    : { scaleY: stretched(from.scaleY, from.frame.height, pull) };
}

/** A bar changes the frame's size. The opposite edge stays in its place on the screen. */
export function pullBar(from: LiveTransform, edge: Edge, moved: Point): Partial<LiveTransform> {
  'worklet';
  const across = edge === 'right';
  const side = across ? from.frame.width : from.frame.height;
  const seen = from.scale * Math.abs(across ? from.scaleX : from.scaleY);
  const pull = Math.max(outwards(edge, moved, from.rotation) / seen, MIN_SIDE / Math.min(1, seen) - side);
  // The layer is rotated and scaled about its centre, which moves with the edge.
  const middle = across ? { x: pull / 2, y: 0 } : { x: 0, y: -pull / 2 };
  const shown = rotate(middle.x * seen, middle.y * seen, from.rotation);
  const place = { x: from.x + shown.x - middle.x, y: from.y + shown.y - middle.y };
  return across ? { right: pull, ...place } : { top: -pull, ...place };
}

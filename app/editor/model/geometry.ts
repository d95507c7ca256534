// All in panel points: the origin is the panel's top left corner, y grows downwards.
// The worklets among these also run on the UI thread, inside gestures.
import type { Size } from '../../core/geometry';

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point, Size {}

/** Where a layer stands relative to its frame: moved, then turned and scaled about the frame's centre. */
export interface Transform extends Point {
  scale: number;
  /** In radians. */
  rotation: number;
  /** Part of the saved form, and false in every record. */
  dragging: boolean;
  /** Stretches on top of `scale`; a negative one mirrors. */
  scaleX: number;
  scaleY: number;
}

const COPY_OFFSET = 20;

export function identityTransform(): Transform {
  'worklet';
  return { x: 0, y: 0, scale: 1, rotation: 0, dragging: false, scaleX: 1, scaleY: 1 };
}

export function limitedValue(value: number, max: number, min: number): number {
  'worklet';
  return Math.min(max, Math.max(min, value));
}

/** The rect scaled about its centre, then moved. Mirroring doesn't change it. */
export function offsetRect(
  r: Rect,
  dx: number,
  dy: number,
  scale: number,
  scaleX: number,
  scaleY: number,
): Rect {
  'worklet';
  const width = r.width * scale * Math.abs(scaleX);
  const height = r.height * scale * Math.abs(scaleY);
  return { x: r.x + dx + (r.width - width) / 2, y: r.y + dy + (r.height - height) / 2, width, height };
}

/** The box of a frame under a transform, leaving its rotation aside. */
export function transformRect(r: Rect, t: Transform): Rect {
  'worklet';
  return offsetRect(r, t.x, t.y, t.scale, t.scaleX, t.scaleY);
}

export function rotate(x: number, y: number, rotation: number): Point {
  'worklet';
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}

function coverSpan(start: number, length: number, boundsStart: number, boundsLength: number): number {
  'worklet';
  if (length < boundsLength) return (boundsLength - length) / 2;
  return limitedValue(start, boundsStart, boundsStart + boundsLength - length);
}

/**
 * Keeps a zoomed and panned picture over its viewport, and centres it along a side that is too short for that.
 * It is not `safe` when both are.
 */
export function safeRect(
  rect: Rect,
  x: number,
  y: number,
  scale: number,
  bounds: Rect,
): { rect: Rect; safe: boolean } {
  'worklet';
  const moved = offsetRect(rect, x, y, scale, 1, 1);
  return {
    rect: {
      ...moved,
      x: coverSpan(moved.x, moved.width, bounds.x, bounds.width),
      y: coverSpan(moved.y, moved.height, bounds.y, bounds.height),
    },
    safe: moved.width >= bounds.width || moved.height >= bounds.height,
  };
}

/** A frame of this size with the centre of the given one. */
export function newFrame(frame: Rect, { width, height }: Size): Rect {
  return { x: frame.x + (frame.width - width) / 2, y: frame.y + (frame.height - height) / 2, width, height };
}

export function centerRect(container: Size, size: Size): Rect {
  return newFrame({ x: 0, y: 0, width: container.width, height: container.height }, size);
}

/** Where the copy of a layer goes, so that both can be seen. */
export function cloneItemFrame(frame: Rect): Rect {
  return offsetRect(frame, COPY_OFFSET, COPY_OFFSET, 1, 1, 1);
}

/** Shrinks a size until its longer side is `max`; it never enlarges. The height comes first. */
export function fitRect(height: number, width: number, max: number): Size {
  if (Math.max(width, height) <= max) return { width, height };
  const ratio = height / width;
  return ratio > 1 ? { width: max / ratio, height: max } : { width: max, height: max * ratio };
}

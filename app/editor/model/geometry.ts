// All values are in points of the panel. The origin is its top left corner, and y grows downwards.
// The functions that are worklets also run on the UI thread, inside gestures.
import type { Size } from '../../core/geometry';

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point, Size {}

/** How a layer is moved from its frame, then rotated and scaled about the frame's centre. */
export interface Transform extends Point {
  scale: number;
  /** In radians. */
  rotation: number;
  /** Part of the saved format. Always false in a record. */
  dragging: boolean;
  /** Multiplied with `scale`. A negative value mirrors the layer. */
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

/** The box of a transformed frame, without its rotation. */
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
 * Moves a zoomed and panned picture so that it covers its viewport. If a side is too short for that, the
 * picture is centred along it. If both sides are too short, `safe` is false.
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

/** The frame for a copy of a layer, shifted so that both can be seen. */
export function cloneItemFrame(frame: Rect): Rect {
  return offsetRect(frame, COPY_OFFSET, COPY_OFFSET, 1, 1, 1);
}

/** Shrinks a size until its longer side is `max`, and never enlarges it. The height is the first argument. */
export function fitRect(height: number, width: number, max: number): Size {
  if (Math.max(width, height) <= max) return { width, height };
  const ratio = height / width;
  return ratio > 1 ? { width: max / ratio, height: max } : { width: max, height: max * ratio };
}

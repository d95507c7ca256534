// Whatever was done to a layer, a finger can still catch it and press its buttons.
import type { Size } from '../../../core/geometry';
import {
  limitedValue,
  type Point,
  type Rect,
  rotate,
  type Transform,
  transformRect,
} from '../../model/geometry';
import { type LiveTransform, resizedFrame } from './liveTransform';

export type Corner = 'delete' | 'copy';

/** In points. Less would leave no room for a finger between the handles. */
const MIN_SIDE = 30;
export const BUTTON_SIDE = 40;
/** How far a button's centre lies off the frame's corner, or at least inside the panel. */
export const BUTTON_DISTANCE = 15;

/** How far past its edges a small layer takes touches, in the units of its frame. */
export function touchMargin(frame: Rect, trans: Transform): Point {
  const shown = transformRect(frame, trans);
  const margin = (own: number, seen: number) =>
    seen > 0 && seen < MIN_SIDE ? (own * (MIN_SIDE / seen - 1)) / 2 : 0;
  return { x: margin(frame.width, shown.width), y: margin(frame.height, shown.height) };
}

/** The box of the selection's frame, before it is turned. */
export function borderBox(live: LiveTransform): Rect {
  'worklet';
  const box = transformRect(resizedFrame(live), live);
  const width = Math.max(box.width, MIN_SIDE);
  const height = Math.max(box.height, MIN_SIDE);
  return { x: box.x + (box.width - width) / 2, y: box.y + (box.height - height) / 2, width, height };
}

function buttonCentre(live: LiveTransform, corner: Corner): Point {
  'worklet';
  const { x, y, width, height } = borderBox(live);
  const across = width / 2 + BUTTON_DISTANCE;
  const way = rotate(corner === 'delete' ? -across : across, -height / 2 - BUTTON_DISTANCE, live.rotation);
  return { x: x + width / 2 + way.x, y: y + height / 2 + way.y };
}

function onPanel({ x, y }: Point, { width, height }: Size): Point {
  'worklet';
  return {
    x: limitedValue(x, width - BUTTON_DISTANCE, BUTTON_DISTANCE),
    y: limitedValue(y, height - BUTTON_DISTANCE, BUTTON_DISTANCE),
  };
}

/** The move, along the turned frame, that keeps a button on the panel. Where both would meet, copy gives way. */
export function buttonShift(live: LiveTransform, corner: Corner, panel: Size): Point {
  'worklet';
  const own = buttonCentre(live, corner);
  const kept = onPanel(own, panel);
  if (corner === 'copy') {
    const other = onPanel(buttonCentre(live, 'delete'), panel);
    if (Math.hypot(kept.x - other.x, kept.y - other.y) < BUTTON_SIDE) return { x: 0, y: 0 };
  }
  return rotate(kept.x - own.x, kept.y - own.y, -live.rotation);
}

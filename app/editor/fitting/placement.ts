import type { Size } from '../../core/geometry';
import type { PanZoom } from '../canvas/gestures/usePanZoom';
import { limitedValue } from '../model/geometry';

/** A picture's position in a frame of any size. `x` and `y` are offsets from the centre, in frame widths. */
export interface Placement {
  x: number;
  y: number;
  /** At 1 the whole picture just fits. */
  scale: number;
}

export const FITTED: Placement = { x: 0, y: 0, scale: 1 };

/** The placement in which the picture just covers the frame. */
export function covering(picture: Size, frame: Size): Placement {
  const shape = (picture.width * frame.height) / (picture.height * frame.width);
  return { ...FITTED, scale: Math.max(shape, 1 / shape) };
}

export const MIN_SCALE = 0.6;
export const MAX_SCALE = 2;

/** Returns the placement after a gesture on a frame that is `frameWidth` points wide. */
export function moved({ x, y, scale }: Placement, change: PanZoom, frameWidth: number): Placement {
  'worklet';
  return {
    x: x + change.dx / frameWidth,
    y: y + change.dy / frameWidth,
    scale: limitedValue(scale * change.scale, MAX_SCALE, MIN_SCALE),
  };
}

export function transformOf({ x, y, scale }: Placement, { width, height }: Size) {
  'worklet';
  return [
    { translateX: x * width + ((1 - scale) * width) / 2 },
    { translateY: y * width + ((1 - scale) * height) / 2 },
    { scale },
  ];
}

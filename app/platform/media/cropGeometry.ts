import type { PickerSettings, PixelRect, PixelSize } from './PickedMedia';

/** A corner's direction from the middle of the frame. */
export interface Corner {
  x: -1 | 1;
  y: -1 | 1;
}

export interface CropLimits {
  picture: PixelSize;
  /** Width divided by height, for a frame with a fixed shape. */
  ratio?: number;
  smallestSide: number;
}

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

export function fixedRatio({ width, height, freeStyleCropEnabled }: PickerSettings): number | undefined {
  return width && height && !freeStyleCropEnabled ? width / height : undefined;
}

/** Returns the largest possible frame, centred. */
export function firstFrame(picture: PixelSize, ratio?: number): PixelRect {
  const width = ratio ? Math.min(picture.width, picture.height * ratio) : picture.width;
  const height = ratio ? width / ratio : picture.height;
  return { x: (picture.width - width) / 2, y: (picture.height - height) / 2, width, height };
}

export function moveFrame(frame: PixelRect, dx: number, dy: number, picture: PixelSize): PixelRect {
  return {
    ...frame,
    x: clamp(frame.x + dx, 0, picture.width - frame.width),
    y: clamp(frame.y + dy, 0, picture.height - frame.height),
  };
}

/** Moves one corner. The opposite corner stays in place. */
export function dragCorner(
  frame: PixelRect,
  corner: Corner,
  dx: number,
  dy: number,
  limits: CropLimits,
): PixelRect {
  const { picture, ratio, smallestSide } = limits;
  const anchorX = corner.x > 0 ? frame.x : frame.x + frame.width;
  const anchorY = corner.y > 0 ? frame.y : frame.y + frame.height;
  const roomX = corner.x > 0 ? picture.width - anchorX : anchorX;
  const roomY = corner.y > 0 ? picture.height - anchorY : anchorY;
  let width = frame.width + dx * corner.x;
  let height = frame.height + dy * corner.y;
  if (ratio) {
    // The point on the frame's diagonal that is nearest to the finger.
    const onDiagonal = (width * ratio * ratio + height * ratio) / (ratio * ratio + 1);
    width = clamp(onDiagonal, smallestSide * Math.max(1, ratio), Math.min(roomX, roomY * ratio));
    height = width / ratio;
  } else {
    width = clamp(width, smallestSide, roomX);
    height = clamp(height, smallestSide, roomY);
  }
  return {
    x: corner.x > 0 ? anchorX : anchorX - width,
    y: corner.y > 0 ? anchorY : anchorY - height,
    width,
    height,
  };
}

/** Rounds a frame to whole pixels inside the picture. Phones reject a crop that is half a pixel too large. */
export function wholePixels(frame: PixelRect, picture: PixelSize): PixelRect {
  const width = clamp(Math.round(frame.width), 1, picture.width);
  const height = clamp(Math.round(frame.height), 1, picture.height);
  return moveFrame({ x: Math.round(frame.x), y: Math.round(frame.y), width, height }, 0, 0, picture);
}

/** Scales a size down to fit into the box, but never up. */
export function fitInside(size: PixelSize, box: Partial<PixelSize>): PixelSize {
  const scale = Math.min(1, (box.width ?? Infinity) / size.width, (box.height ?? Infinity) / size.height);
  return {
    width: Math.max(1, Math.round(size.width * scale)),
    height: Math.max(1, Math.round(size.height * scale)),
  };
}

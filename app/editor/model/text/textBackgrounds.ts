// The margins between a text and the shape behind it.
import type { Rect } from '../geometry';

/** The insets are fractions of the text's box, on each side; the offsets are fractions of the whole frame. */
const margins = (insetX: number, insetY: number, offsetX = 0, offsetY = 0) => ({
  insetX,
  insetY,
  offsetX,
  offsetY,
});

const marginsOf = {
  RoundedRect: margins(0.1, 0.1),
  ComicBubble: margins(0.3, 0.7, 0, -0.08),
  ComicCloud: margins(0.4, 0.9, 0, 0.02),
  ComicBubbleRound: margins(0.3, 1.6, 0.05, -0.08),
  ComicBubbleRoundFlip: margins(0.3, 1.6, -0.05, -0.08),
  SpeechBubble: margins(0.2, 0.5, 0, -0.06),
  ChatBox: margins(0.2, 0.5, 0, -0.11),
};

export type BackgroundShapeId = keyof typeof marginsOf;

export interface BackgroundShape {
  id: BackgroundShapeId;
  /** Mirrors the shape. It has no effect on shapes with a fixed direction, such as "ComicBubbleRound". */
  flip?: boolean;
}

export const backgroundShapeIds = Object.keys(marginsOf) as BackgroundShapeId[];

/** In the order of the menu. */
export const SkiaBackgrounds: BackgroundShape[] = [
  { id: 'RoundedRect' },
  { id: 'ComicBubble' },
  { id: 'ComicBubble', flip: true },
  { id: 'ComicCloud' },
  { id: 'ComicBubbleRound' },
  { id: 'ComicBubbleRoundFlip' },
  { id: 'SpeechBubble' },
  { id: 'ChatBox' },
  { id: 'ChatBox', flip: true },
];

/** The text's box in a layer's frame. */
export function contentFrame(frame: Rect, shape: BackgroundShape | undefined): Rect {
  if (!shape) return frame;
  const { insetX, insetY, offsetX, offsetY } = marginsOf[shape.id];
  const [width, height] = [frame.width / (1 + 2 * insetX), frame.height / (1 + 2 * insetY)];
  return {
    x: frame.x + insetX * width + offsetX * frame.width,
    y: frame.y + insetY * height + offsetY * frame.height,
    width,
    height,
  };
}

/** The exact inverse of `contentFrame`. Otherwise a text would move a little with each edit. */
export function frameAround(box: Rect, shape: BackgroundShape | undefined): Rect {
  if (!shape) return box;
  const { insetX, insetY, offsetX, offsetY } = marginsOf[shape.id];
  const [width, height] = [box.width * (1 + 2 * insetX), box.height * (1 + 2 * insetY)];
  return {
    x: box.x - insetX * box.width - offsetX * width,
    y: box.y - insetY * box.height - offsetY * height,
    width,
    height,
  };
}

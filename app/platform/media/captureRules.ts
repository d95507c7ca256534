import type { PixelSize } from './PickedMedia';

export interface CaptureSettings {
  /** "png" when absent. Where the view is clear a PNG is clear too. */
  format?: 'jpg' | 'png';
  /** From 0 to 1; a PNG loses nothing anyway. */
  quality?: number;
  /** In pixels. One of the two keeps the view's shape; with neither the picture is as sharp as a phone's screen. */
  width?: number;
  height?: number;
  /** The names of `NotCaptured` views to leave out, besides those that have none. */
  without?: string[];
}

export function capturedSize(
  view: PixelSize,
  { width, height }: CaptureSettings,
  density: number,
): PixelSize {
  if (view.width === 0 || view.height === 0) throw new Error('The view to capture is not shown');
  const scale = width ? width / view.width : height ? height / view.height : density;
  return {
    width: Math.round(width ?? view.width * scale),
    height: Math.round(height ?? view.height * scale),
  };
}

export type PictureState = 'loading' | 'missing' | 'shown';

const PATIENCE_MS = 15_000;
const LOOK_AGAIN_MS = 30;

/** Looks again and again until all pictures are shown. A file with a hole in it must not pass for a success. */
export async function untilShown(look: () => PictureState[]): Promise<void> {
  const end = Date.now() + PATIENCE_MS;
  do {
    await new Promise((resolve) => setTimeout(resolve, LOOK_AGAIN_MS));
    const states = look();
    if (states.includes('missing')) throw new Error('A picture of the view could not be loaded');
    if (!states.includes('loading')) return;
  } while (Date.now() < end);
  throw new Error('A picture of the view did not arrive in time');
}

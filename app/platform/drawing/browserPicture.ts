import type { SkImage } from '@shopify/react-native-skia';

import { readPixels } from './takePixels';

/** Copies an image to a canvas, because the browser's encoder is several times as fast as Skia's. */
export function canvasOf(image: SkImage): HTMLCanvasElement {
  const { size, pixels } = readPixels(image);
  const canvas = Object.assign(document.createElement('canvas'), size);
  canvas.getContext('2d')!.putImageData(new ImageData(new Uint8ClampedArray(pixels), size.width), 0, 0);
  return canvas;
}

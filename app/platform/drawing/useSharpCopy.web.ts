import type { SkPicture } from '@shopify/react-native-skia';

import { pictureOn } from './browserCanvas';
import { rasterize } from './drawStill';
import { takePixels } from './takePixels';
import type * as Phones from './useSharpCopy';

function addressOf(picture: SkPicture, box: HTMLElement, scale: number): string {
  const image = rasterize(picture, { width: box.offsetWidth, height: box.offsetHeight, scale });
  const { size, pixels } = takePixels(image);
  // The browser's encoder is several times as fast as the engine's.
  const canvas = Object.assign(document.createElement('canvas'), size);
  canvas.getContext('2d')!.putImageData(new ImageData(new Uint8ClampedArray(pixels), size.width), 0, 0);
  return canvas.toDataURL();
}

export const useSharpCopy: typeof Phones.useSharpCopy = (box, canvas) => (scale) => {
  const picture = canvas.current && pictureOn(canvas.current.getNativeId());
  if (!picture) throw new Error('The canvas to capture has not been drawn');
  return addressOf(picture, box.current as unknown as HTMLElement, scale);
};

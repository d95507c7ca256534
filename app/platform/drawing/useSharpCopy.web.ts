import type { SkPicture } from '@shopify/react-native-skia';

import { pictureOn } from './browserCanvas';
import { canvasOf } from './browserPicture';
import { rasterize } from './drawStill';
import type * as Phones from './useSharpCopy';

function urlOf(picture: SkPicture, box: HTMLElement, scale: number): string {
  const image = rasterize(picture, { width: box.offsetWidth, height: box.offsetHeight, scale });
  const canvas = canvasOf(image);
  image.dispose();
  return canvas.toDataURL();
}

export const useSharpCopy: typeof Phones.useSharpCopy = (box, canvas) => (scale) => {
  const picture = canvas.current && pictureOn(canvas.current.getNativeId());
  if (!picture) throw new Error('The canvas to capture has not been drawn');
  return urlOf(picture, box.current as unknown as HTMLElement, scale);
};

import { type ISkiaViewApi, type SkPicture } from '@shopify/react-native-skia';
import { useLayoutEffect } from 'react';

import { rasterize } from './drawStill';
import { takePixels } from './takePixels';
import type * as Phones from './useSharpCopy';

/** The recording that each live canvas shows. Skia offers only its pixels, as few as the screen has. */
const shown = new Map<number, SkPicture | undefined>();

declare const SkiaViewApi: ISkiaViewApi;
const { setJsiProperty } = SkiaViewApi;
SkiaViewApi.setJsiProperty = (id, name, value) => {
  if (name === 'picture' && shown.has(id)) shown.set(id, value as SkPicture);
  setJsiProperty.call(SkiaViewApi, id, name, value);
};

/** Skia declares its sRGB pixels to be P3, which would show every colour louder than it is posted. */
function keepTrueColors(canvas: HTMLCanvasElement | null): void {
  const context = canvas?.getContext('webgl2');
  if (!context) return;
  context.drawingBufferColorSpace = 'srgb';
  Object.defineProperty(context, 'drawingBufferColorSpace', {
    get: () => 'srgb',
    set() {},
    configurable: true,
  });
}

function addressOf(picture: SkPicture, box: HTMLElement, scale: number): string {
  const image = rasterize(picture, { width: box.offsetWidth, height: box.offsetHeight, scale });
  const { size, pixels } = takePixels(image);
  // The browser's encoder is several times as fast as the engine's.
  const canvas = Object.assign(document.createElement('canvas'), size);
  canvas.getContext('2d')!.putImageData(new ImageData(new Uint8ClampedArray(pixels), size.width), 0, 0);
  return canvas.toDataURL();
}

export const useSharpCopy: typeof Phones.useSharpCopy = (box, canvas) => {
  useLayoutEffect(() => {
    const id = canvas.current!.getNativeId();
    shown.set(id, undefined);
    keepTrueColors((box.current as unknown as HTMLElement).querySelector('canvas'));
    return () => void shown.delete(id);
  }, [box, canvas]);

  return (scale) => {
    const picture = canvas.current && shown.get(canvas.current.getNativeId());
    if (!picture) throw new Error('The canvas to capture has not been drawn');
    return addressOf(picture, box.current as unknown as HTMLElement, scale);
  };
};

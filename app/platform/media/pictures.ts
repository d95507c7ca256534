import {
  ImageManipulator,
  type ImageManipulatorContext,
  type ImageRef,
  SaveFormat,
} from 'expo-image-manipulator';
import { Platform } from 'react-native';

import { jpegOnWhite } from '../drawing/jpegOnWhite';
import { mediaTypeOf, withFileScheme } from '../files/fileNames';
import { imageCache } from '../files/imageCache';
import { fitInside } from './cropGeometry';
import { photoTypes, type PickedMedia, type PixelRect, type PixelSize } from './PickedMedia';

export interface Redrawing {
  /** The part of the picture to keep; without it, all. */
  crop?: PixelRect;
  size: PixelSize;
  format: 'jpg' | 'png';
  /** From 0 to 1; a PNG loses nothing anyway. */
  quality: number;
}

const isPhoto = (uri: string) => photoTypes.includes(mediaTypeOf(uri) ?? '');

/** Of other pictures Android would skip pixels, and thin lines would break up. */
const shrinksWellAtDecoding = (uri: string) =>
  Platform.OS === 'android' ? mediaTypeOf(uri) === 'image/jpeg' : isPhoto(uri);

/** At its full size, a camera's photo can take 200 MB. With `longestSide` it is decoded to that size, if it can be. */
async function open(uri: string, longestSide?: number) {
  const path = withFileScheme(await imageCache.pathFor(uri));
  const bounded = longestSide !== undefined && shrinksWellAtDecoding(uri);
  return ImageManipulator.manipulate(path, bounded ? { maxWidth: longestSide, maxHeight: longestSide } : {});
}

async function sizeOf(context: ImageManipulatorContext): Promise<PixelSize> {
  const image = await context.renderAsync();
  const size = { width: image.width, height: image.height };
  image.release();
  return size;
}

async function resize(context: ImageManipulatorContext, size: PixelSize): Promise<ImageRef> {
  // Android makes each new pixel of four old ones, however much a step shrinks: thin lines would break up.
  if (Platform.OS === 'android') {
    let { width, height } = await sizeOf(context);
    while (width >= 2 * size.width && height >= 2 * size.height) {
      [width, height] = [Math.floor(width / 2), Math.floor(height / 2)];
      context.resize({ width, height });
    }
  }
  return context.resize(size).renderAsync();
}

/** Both see a photo upright, whichever way the camera was held. */
export const pictures = {
  /** Rejects for a file that is no picture. With `longestSide`, answers the size of a copy that is no longer. */
  async measure(uri: string, longestSide?: number): Promise<PixelSize> {
    const context = await open(uri, longestSide);
    const size = await sizeOf(context).finally(() => context.release());
    return fitInside(size, { width: longestSide, height: longestSide });
  },

  /** Makes a new stored file. */
  async redraw(uri: string, { crop, size, format, quality }: Redrawing): Promise<PickedMedia> {
    const context = await open(uri, crop ? undefined : Math.max(size.width, size.height));
    if (crop) context.crop({ originX: crop.x, originY: crop.y, width: crop.width, height: crop.height });
    const image = await resize(context, size).finally(() => context.release());
    const mayBeClear = format === 'jpg' && !isPhoto(uri);
    const saveAs = format === 'png' || mayBeClear ? SaveFormat.PNG : SaveFormat.JPEG;
    const saved = await image.saveAsync({ format: saveAs, compress: quality }).finally(() => image.release());
    if (mayBeClear) return jpegOnWhite(saved.uri, quality);
    return {
      path: saved.uri,
      mime: format === 'jpg' ? 'image/jpeg' : 'image/png',
      width: saved.width,
      height: saved.height,
    };
  },
};

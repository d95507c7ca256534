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
  /** The part of the picture to keep. The default is the whole picture. */
  crop?: PixelRect;
  size: PixelSize;
  format: 'jpg' | 'png';
  /** From 0 to 1. Ignored for PNG. */
  quality: number;
}

const isPhoto = (uri: string) => photoTypes.includes(mediaTypeOf(uri) ?? '');

/**
 * Whether the decoder can shrink the picture without loss. For other formats Android skips pixels, which
 * breaks thin lines.
 */
const shrinksWellAtDecoding = (uri: string) =>
  Platform.OS === 'android' ? mediaTypeOf(uri) === 'image/jpeg' : isPhoto(uri);

/**
 * Opens a picture. A photo from the camera can take 200 MB at full size, so `longestSide` decodes it to a
 * smaller size, if the format allows that.
 */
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
  // Android computes each new pixel from only four old ones, so a large step would break thin lines.
  if (Platform.OS === 'android') {
    let { width, height } = await sizeOf(context);
    while (width >= 2 * size.width && height >= 2 * size.height) {
      [width, height] = [Math.floor(width / 2), Math.floor(height / 2)];
      context.resize({ width, height });
    }
  }
  return context.resize(size).renderAsync();
}

/** Measures and converts pictures. Both functions apply the rotation that a camera stores in its photos. */
export const pictures = {
  /**
   * Rejects if the file is no picture. With `longestSide`, returns the size of a copy that is shrunk to it.
   */
  async measure(uri: string, longestSide?: number): Promise<PixelSize> {
    const context = await open(uri, longestSide);
    const size = await sizeOf(context).finally(() => context.release());
    return fitInside(size, { width: longestSide, height: longestSide });
  },

  /** Stores the result as a new file. */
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

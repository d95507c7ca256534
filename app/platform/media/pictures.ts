import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import { jpegOnWhite } from '../drawing/jpegOnWhite';
import { mediaTypeOf, withFileScheme } from '../files/fileNames';
import { imageCache } from '../files/imageCache';
import { photoTypes, type PickedMedia, type PixelRect, type PixelSize } from './PickedMedia';

export interface Redrawing {
  /** The part of the picture to keep; without it, all. */
  crop?: PixelRect;
  size: PixelSize;
  format: 'jpg' | 'png';
  /** From 0 to 1; a PNG loses nothing anyway. */
  quality: number;
}

/** Both see a photo upright, whichever way the camera was held. */
export interface Pictures {
  /** Rejects for a file that is no picture. */
  measure(uri: string): Promise<PixelSize>;
  /** Makes a new stored file. */
  redraw(uri: string, redrawing: Redrawing): Promise<PickedMedia>;
}

const open = async (uri: string) =>
  ImageManipulator.manipulate(withFileScheme(await imageCache.pathFor(uri)));

export const pictures: Pictures = {
  async measure(uri) {
    const context = await open(uri);
    const image = await context.renderAsync().finally(() => context.release());
    const size = { width: image.width, height: image.height };
    image.release();
    return size;
  },

  async redraw(uri, { crop, size, format, quality }) {
    const context = await open(uri);
    if (crop) context.crop({ originX: crop.x, originY: crop.y, width: crop.width, height: crop.height });
    const image = await context
      .resize(size)
      .renderAsync()
      .finally(() => context.release());
    const mayBeClear = format === 'jpg' && !photoTypes.includes(mediaTypeOf(uri) ?? '');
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

import { AlphaType, ColorType, Skia } from '@shopify/react-native-skia';

import { hasScheme } from '../files/fileNames';
import { imageCache } from '../files/imageCache';
import { blobOf } from '../files/storedFiles';
import { fitInside } from '../media/cropGeometry';
import { canvasOf } from './browserPicture';
import type { SystemCodec } from './systemCodec';

/**
 * In bytes and in pixels. Skia needs a frame or two for anything smaller, but a large photo would freeze the
 * page for seconds.
 */
const LARGE_FILE = 500_000;
const LARGE_IMAGE = 500_000;

/**
 * Converts a canvas's pixels for Skia, which may shrink the picture later. Without this, transparent pixels
 * would darken the edges beside them.
 */
function premultiply(pixels: Uint8ClampedArray): void {
  for (let at = 0; at < pixels.length; at += 4) {
    const alpha = pixels[at + 3]! / 255;
    if (alpha < 1) for (let part = at; part < at + 3; part++) pixels[part]! *= alpha;
  }
}

export const systemCodec: SystemCodec = {
  async open(url, longestSide) {
    // Imported pictures have a bare path. All of them are small.
    const file = hasScheme(url) && (await blobOf(await imageCache.pathFor(url)));
    if (!file || file.size < LARGE_FILE) return undefined;
    const photo = await createImageBitmap(file).catch(() => undefined);
    if (!photo) return undefined;
    const { width, height } = fitInside(photo, { width: longestSide, height: longestSide });
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const context = canvas.getContext('2d', { willReadFrequently: true })!;
    context.imageSmoothingQuality = 'high';
    context.drawImage(photo, 0, 0, width, height);
    photo.close();
    const { data } = context.getImageData(0, 0, width, height);
    premultiply(data);
    const info = { width, height, colorType: ColorType.RGBA_8888, alphaType: AlphaType.Premul };
    return (
      Skia.Image.MakeImage(info, Skia.Data.fromBytes(new Uint8Array(data.buffer)), 4 * width) ?? undefined
    );
  },

  async encode(image, mime, quality) {
    if (image.width() * image.height() < LARGE_IMAGE) return undefined;
    const canvas = canvasOf(image);
    return new Promise((resolve) => canvas.toBlob((blob) => resolve(blob ?? undefined), mime, quality));
  },
};

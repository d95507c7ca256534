import { AlphaType, ColorType, Skia } from '@shopify/react-native-skia';

import { hasScheme } from '../files/fileNames';
import { imageCache } from '../files/imageCache';
import { blobOf } from '../files/storedFiles';
import { fitInside } from '../media/cropGeometry';
import { canvasOf } from './browserPicture';
import type { SystemCodec } from './systemCodec';

/** What is smaller, the engine does within a frame or two. With a large photo it would hold the page for seconds. */
const LARGE_FILE = 500_000;
const LARGE_IMAGE = 500_000;

/** The engine shrinks pictures in this form. In the canvas's own, clear pixels would darken the edge beside them. */
function premultiply(pixels: Uint8ClampedArray): void {
  for (let at = 0; at < pixels.length; at += 4) {
    const alpha = pixels[at + 3]! / 255;
    if (alpha < 1) for (let part = at; part < at + 3; part++) pixels[part]! *= alpha;
  }
}

export const systemCodec: SystemCodec = {
  async open(address, longestSide) {
    // An imported picture has a bare path, and is small.
    const file = hasScheme(address) && (await blobOf(await imageCache.pathFor(address)));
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

import { AlphaType, ColorType, Skia } from '@shopify/react-native-skia';

import { hasScheme } from '../files/fileNames';
import { imageCache } from '../files/imageCache';
import { blobOf } from '../files/storedFiles';
import type { PhotoWorker } from './photoWorker';

/** What is smaller, the engine does within a frame or two. */
const LARGE_FILE = 500_000;
const LARGE_IMAGE = 500_000;

interface Pixels {
  pixels: Uint8Array;
  width: number;
  height: number;
}

/** Undefined where the browser can't do it beside the page, or doesn't know the file's format there. */
async function ask<Answer>(request: object, transfer: Transferable[] = []): Promise<Answer | undefined> {
  if (typeof OffscreenCanvas === 'undefined') return undefined;
  // A new one each time, because it would keep the memory that a large photo takes.
  const worker = new Worker('/photoWorker.js');
  const answer = await new Promise<Answer | undefined>((resolve) => {
    worker.onmessage = ({ data }) => resolve(data);
    worker.onerror = () => resolve(undefined);
    worker.postMessage(request, transfer);
  });
  worker.terminate();
  return answer;
}

export const photoWorker: PhotoWorker = {
  async unpack(address, longestSide) {
    // An imported picture has a bare path, and is small.
    const file = hasScheme(address) && (await blobOf(await imageCache.pathFor(address)));
    const photo = file && file.size > LARGE_FILE && (await ask<Pixels>({ file, longestSide }));
    if (!photo) return undefined;
    const { pixels, width, height } = photo;
    const info = { width, height, colorType: ColorType.RGBA_8888, alphaType: AlphaType.Premul };
    return Skia.Image.MakeImage(info, Skia.Data.fromBytes(pixels), 4 * width) ?? undefined;
  },

  async pack(image, type, quality) {
    const size = { width: image.width(), height: image.height() };
    if (size.width * size.height < LARGE_IMAGE) return undefined;
    const as = { colorType: ColorType.RGBA_8888, alphaType: AlphaType.Unpremul };
    const pixels = image.readPixels(0, 0, { ...size, ...as });
    return pixels ? ask({ pixels, ...size, type, quality }, [pixels.buffer]) : undefined;
  },
};

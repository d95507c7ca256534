import { FilterMode, MipmapMode, type SkImage, Skia } from '@shopify/react-native-skia';

import { mediaTypeOf } from '../files/fileNames';
import { files } from '../files/files';
import { imageCache } from '../files/imageCache';
import { LruCache } from '../LruCache';
import { pictures } from '../media/pictures';
import { pictureName, type PictureSource } from '../pictures/pictureName';
import { readData } from './readData';
import { systemCodec } from './systemCodec';
import { useLoaded } from './useLoaded';

/** Enough for the large card. At full size, a camera's photo takes 160 MB and is too large for some GPUs. */
const MAX_SIDE = 3072;
const MAX_CACHED_PIXELS = 40_000_000;

/** For pictures that are shown much smaller than they are. Without mipmaps they look grainy. */
export const smoothSampling = { filter: FilterMode.Linear, mipmap: MipmapMode.Linear };

// Dropped images are not disposed of, because a canvas may still use them. Garbage collection frees them.
const images = new LruCache<SkImage>(MAX_CACHED_PIXELS, (image) => image.width() * image.height());

export const forgetImages = (): void => images.clear();

/** Reads only the file's header. Skia decodes the pixels when it first draws them. */
const open = async (name: string | number) => Skia.Image.MakeImageFromEncoded(await readData(name));

/** Uses the system's decoder, which also knows formats that Skia doesn't. */
async function openSmallerCopy(url: string, longestSide: number): Promise<SkImage | null> {
  const file = await imageCache.pathFor(url);
  const { path } = await pictures.redraw(file, {
    size: await pictures.measure(file, longestSide),
    format: mediaTypeOf(url) === 'image/jpeg' ? 'jpg' : 'png',
    quality: 0.95,
  });
  return open(path).finally(() => files.remove(path));
}

async function decode(name: string | number, longestSide: number): Promise<SkImage> {
  let image = (typeof name === 'string' && (await systemCodec.open(name, longestSide))) || (await open(name));
  if (typeof name === 'string' && (!image || Math.max(image.width(), image.height()) > longestSide)) {
    image?.dispose();
    image = await openSmallerCopy(name, longestSide);
  }
  if (!image) throw new Error('The file is no picture');
  return image;
}

/**
 * Loads an imported, stored or remote picture for Skia. A picture whose longer side exceeds `longestSide` is
 * shrunk. All callers share the image, so never dispose of it.
 */
export function loadImage(source: PictureSource, longestSide = MAX_SIDE): Promise<SkImage> {
  const name = pictureName(source);
  if (name === undefined) return Promise.reject(new Error('The picture has no URL'));
  return images.get(`${longestSide} ${name}`, () => decode(name, longestSide));
}

/**
 * Returns null while the picture loads, which Skia's `Image` accepts. Inside a scene, captures and still
 * drawings wait for the picture.
 */
export function useLoadedImage(
  source: PictureSource | null | undefined,
  longestSide?: number,
): SkImage | null {
  const name = pictureName(source);
  const key = name === undefined ? undefined : `picture ${name} ${longestSide}`;
  return useLoaded(key, () => loadImage(name!, longestSide)) ?? null;
}

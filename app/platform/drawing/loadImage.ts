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

/** Enough for the large card. A camera's photo would take 160 MB, and more than some graphics cards accept. */
const MAX_SIDE = 3072;
const MAX_CACHED_PIXELS = 40_000_000;

/** For a picture that is shown much smaller than it is, which would else be grainy. */
export const smoothSampling = { filter: FilterMode.Linear, mipmap: MipmapMode.Linear };

// What falls out is not disposed of, because a canvas may still draw it: it goes with its last user.
const images = new LruCache<SkImage>(MAX_CACHED_PIXELS, (image) => image.width() * image.height());

export const forgetImages = (): void => images.clear();

/** Reads only the head of the file: the pixels are unpacked when they are first drawn. */
const open = async (name: string | number) => Skia.Image.MakeImageFromEncoded(await readData(name));

/** By the system's decoder, which also knows formats that the engine doesn't. */
async function openSmallerCopy(address: string, longestSide: number): Promise<SkImage | null> {
  const file = await imageCache.pathFor(address);
  const { path } = await pictures.redraw(file, {
    size: await pictures.measure(file, longestSide),
    format: mediaTypeOf(address) === 'image/jpeg' ? 'jpg' : 'png',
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
 * An imported, stored or remote picture for the drawing engine. One with a longer side comes smaller than its file.
 * All callers share it, so nobody disposes of it.
 */
export function loadImage(source: PictureSource, longestSide = MAX_SIDE): Promise<SkImage> {
  const name = pictureName(source);
  if (name === undefined) return Promise.reject(new Error('The picture has no address'));
  return images.get(`${longestSide} ${name}`, () => decode(name, longestSide));
}

/** Null until it is there, which Skia's `Image` takes. Inside a scene, captures and still drawings wait for it. */
export function useLoadedImage(
  source: PictureSource | null | undefined,
  longestSide?: number,
): SkImage | null {
  const name = pictureName(source);
  const key = name === undefined ? undefined : `picture ${name} ${longestSide}`;
  return useLoaded(key, () => loadImage(name!, longestSide)) ?? null;
}

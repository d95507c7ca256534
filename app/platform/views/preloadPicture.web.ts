import { files } from '../files/files';
import type { preloadPicture as phoneHalf } from './preloadPicture';

/** The browser has a picture ready only while an element holds it. */
async function hold(uri: string): Promise<HTMLImageElement> {
  const image = Object.assign(new Image(), { src: await files.resolve(uri) });
  await image.decode();
  return image;
}

export const preloadPicture: typeof phoneHalf = (uri) => hold(uri).catch(() => undefined);

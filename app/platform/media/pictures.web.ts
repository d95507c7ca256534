import { blobOf } from '../files/storedFiles';
import { canvasFile } from './canvasFile';
import { fitInside } from './cropGeometry';
import type * as Phones from './pictures';

// Loads the picture from its bytes. A canvas with a picture from another origin can't be read.
async function load(uri: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = URL.createObjectURL(await blobOf(uri));
  await image.decode().finally(() => URL.revokeObjectURL(image.src));
  return image;
}

const sizeOf = (image: HTMLImageElement) => ({ width: image.naturalWidth, height: image.naturalHeight });

export const pictures: typeof Phones.pictures = {
  measure: async (uri, longestSide) =>
    fitInside(sizeOf(await load(uri)), { width: longestSide, height: longestSide }),

  async redraw(uri, redrawing) {
    const image = await load(uri);
    return canvasFile(image, { ...redrawing, crop: redrawing.crop ?? { x: 0, y: 0, ...sizeOf(image) } });
  },
};

import sharp, { type Sharp } from 'sharp';

/** An uncompressed photo: three bytes per pixel, row by row. */
export interface Photo {
  rgb: Uint8Array;
  width: number;
  height: number;
}

/** Decodes and rotates a photo, limits its sides to `maxSide`, and fills transparent parts with white. */
export async function readPhoto(file: Uint8Array, maxSide: number): Promise<Photo> {
  const { data, info } = await sharp(file, { autoOrient: true })
    .resize(maxSide, maxSide, { fit: 'inside', withoutEnlargement: true })
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { rgb: data, width: info.width, height: info.height };
}

export function sharpOf({ rgb, width, height }: Photo): Sharp {
  return sharp(rgb, { raw: { width, height, channels: 3 } });
}

import sharp, { type Sharp } from 'sharp';

/** Three bytes a pixel, row by row. */
export interface Photo {
  rgb: Uint8Array;
  width: number;
  height: number;
}

/** Upright, on white where it was clear, and no larger than `largestSide`. */
export async function readPhoto(file: Uint8Array, largestSide: number): Promise<Photo> {
  const { data, info } = await sharp(file, { autoOrient: true })
    .resize(largestSide, largestSide, { fit: 'inside', withoutEnlargement: true })
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .raw()
    .toBuffer({ resolveWithObject: true });
  return { rgb: data, width: info.width, height: info.height };
}

export function sharpOf({ rgb, width, height }: Photo): Sharp {
  return sharp(rgb, { raw: { width, height, channels: 3 } });
}

import { Skia } from '@shopify/react-native-skia';

import type { PixelSize } from '../media/PickedMedia';
import { readData } from './readData';
import { takePixels } from './takePixels';

export interface PixelReader extends PixelSize {
  /** "#RRGGBB" of the nearest pixel, or an empty string outside the picture and where it is transparent. */
  colorAt(x: number, y: number): string;
}

/** Decodes a picture file once, so that colours can be read synchronously. */
export async function loadPixelReader(uri: string): Promise<PixelReader> {
  const image = Skia.Image.MakeImageFromEncoded(await readData(uri));
  if (!image) throw new Error('The file is no picture');
  const { size, pixels } = takePixels(image);

  return {
    ...size,
    colorAt(x, y) {
      const [column, row] = [Math.round(x), Math.round(y)];
      if (!(column >= 0 && column < size.width && row >= 0 && row < size.height)) return '';
      const start = (row * size.width + column) * 4;
      if (pixels[start + 3] === 0) return '';
      const digits = [...pixels.subarray(start, start + 3)].map((value) =>
        value.toString(16).padStart(2, '0'),
      );
      return `#${digits.join('').toUpperCase()}`;
    },
  };
}

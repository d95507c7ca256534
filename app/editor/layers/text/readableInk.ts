import { createPicture, FilterMode, MipmapMode } from '@shopify/react-native-skia';

import { rasterize } from '../../../platform/drawing/drawStill';
import { loadImage } from '../../../platform/drawing/loadImage';
import { takePixels } from '../../../platform/drawing/takePixels';
import { lightnessOf } from '../../model/colors';

/** On a darker ground white letters can be read better than black ones. */
const DARKEST_UNDER_BLACK = 0.46;

/** So many samples across and down are enough. */
const GRID = { x: 0, y: 0, width: 16, height: 16 };

/** Black, or white where the middle of the picture is dark. */
export async function readableInk(picture: string): Promise<'black' | 'white'> {
  const image = await loadImage(picture);
  const [width, height] = [image.width() / 2, image.height() / 2];
  const middle = { x: width / 2, y: height / 2, width, height };
  const samples = createPicture((canvas) =>
    canvas.drawImageRectOptions(image, middle, GRID, FilterMode.Linear, MipmapMode.None),
  );
  const { pixels } = takePixels(rasterize(samples, { ...GRID, background: 'white' }));
  samples.dispose();

  const meanOf = (part: number) => {
    let sum = 0;
    for (let at = part; at < pixels.length; at += 4) sum += pixels[at]!;
    return Math.round(sum / (GRID.width * GRID.height));
  };
  const ground = `rgb(${[0, 1, 2].map(meanOf).join(', ')})`;
  return lightnessOf(ground) < DARKEST_UNDER_BLACK ? 'white' : 'black';
}

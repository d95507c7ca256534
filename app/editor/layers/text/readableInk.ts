import { createPicture, FilterMode, MipmapMode } from '@shopify/react-native-skia';

import { rasterize } from '../../../platform/drawing/drawStill';
import { loadImage } from '../../../platform/drawing/loadImage';
import { takePixels } from '../../../platform/drawing/takePixels';
import { lightnessOf } from '../../model/colors';

/** Below this lightness of the background, white letters are easier to read than black ones. */
const MIN_LIGHTNESS_FOR_BLACK = 0.46;

/** The picture's middle, scaled down to these pixels, gives the mean colour. */
const GRID = { x: 0, y: 0, width: 16, height: 16 };

/** Returns the colour for letters on this picture: white if its middle is dark, otherwise black. */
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
  const background = `rgb(${[0, 1, 2].map(meanOf).join(', ')})`;
  return lightnessOf(background) < MIN_LIGHTNESS_FOR_BLACK ? 'white' : 'black';
}

import { createPicture, FilterMode, MipmapMode } from '@shopify/react-native-skia';

import { rasterize } from '../../../platform/drawing/drawStill';
import { loadImage } from '../../../platform/drawing/loadImage';
import { takePixels } from '../../../platform/drawing/takePixels';

/** Of 255. On a darker ground white letters are easier to read. */
const DARK = 150;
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
  const { pixels } = takePixels(rasterize(samples, { ...GRID, ground: 'white' }));
  samples.dispose();

  let light = 0;
  for (let at = 0; at < pixels.length; at += 4) {
    light += 0.299 * pixels[at]! + 0.587 * pixels[at + 1]! + 0.114 * pixels[at + 2]!;
  }
  return light / (GRID.width * GRID.height) < DARK ? 'white' : 'black';
}

import { createPicture, FilterMode, MipmapMode } from '@shopify/react-native-skia';

import { rasterize } from '../../../platform/drawing/drawStill';
import { loadImage } from '../../../platform/drawing/loadImage';
import { takePixels } from '../../../platform/drawing/takePixels';

/** Of 255. On a darker ground black letters can't be read. */
const DARK = 110;

/** Black, or white where the middle of the picture is dark. */
export async function readableInk(picture: string): Promise<'black' | 'white'> {
  const image = await loadImage(picture);
  const [width, height] = [image.width() / 2, image.height() / 2];
  const middle = { x: width / 2, y: height / 2, width, height };
  const pixel = { x: 0, y: 0, width: 1, height: 1 };
  const shrunk = createPicture((canvas) =>
    canvas.drawImageRectOptions(image, middle, pixel, FilterMode.Linear, MipmapMode.Linear),
  );
  const [red = 0, green = 0, blue = 0, alpha = 0] = takePixels(rasterize(shrunk, pixel)).pixels;
  shrunk.dispose();
  return alpha > 0 && 0.299 * red + 0.587 * green + 0.114 * blue < DARK ? 'white' : 'black';
}

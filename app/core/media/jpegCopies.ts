import { captureDensity } from '../../platform/media/captureDensity';
import { fitInside } from '../../platform/media/cropGeometry';
import type { PickedMedia } from '../../platform/media/PickedMedia';
import { pictures } from '../../platform/media/pictures';
import { windowSquare } from './pickerParams';

// Each makes a new file, which is never larger than the picture.

/** The copy that is shared or saved. */
export async function convertImageToJPG(url: string, box = windowSquare): Promise<string> {
  const size = fitInside(await pictures.measure(url), box);
  return (await pictures.redraw(url, { size, format: 'jpg', quality: 0.9 })).path;
}

/** The picture of a post as it is uploaded. Its size is given in points. */
export async function convertImageToJpg<Image extends PickedMedia>(image: Image): Promise<Image> {
  const pixels = (points: number) => Math.round(points * captureDensity);
  const file = await pictures.measure(image.path);
  // A capture may be a part of a point larger than its size says, and shrinking it by a pixel or two would blur it.
  const fits = file.width <= pixels(image.width + 1) && file.height <= pixels(image.height + 1);
  const size = fits ? file : fitInside(file, { width: pixels(image.width), height: pixels(image.height) });
  return { ...image, ...(await pictures.redraw(image.path, { size, format: 'jpg', quality: 0.8 })) };
}

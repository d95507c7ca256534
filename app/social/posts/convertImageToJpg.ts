import { captureDensity } from '../../platform/media/captureDensity';
import { fitInside } from '../../platform/media/cropGeometry';
import type { PickedMedia } from '../../platform/media/PickedMedia';
import { pictures } from '../../platform/media/pictures';

/** The picture of a post as it is uploaded. Its size is given in points; the file is never enlarged. */
export async function convertImageToJpg<Image extends PickedMedia>(image: Image): Promise<Image> {
  const pixels = (points: number) => Math.round(points * captureDensity);
  const file = await pictures.measure(image.path);
  // A capture may be a part of a point larger than its size says, and shrinking it by a pixel or two would blur it.
  const fits = file.width <= pixels(image.width + 1) && file.height <= pixels(image.height + 1);
  const size = fits ? file : fitInside(file, { width: pixels(image.width), height: pixels(image.height) });
  return { ...image, ...(await pictures.redraw(image.path, { size, format: 'jpg', quality: 0.8 })) };
}

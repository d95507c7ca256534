import { captureDensity } from '../../platform/media/captureDensity';
import { fitInside } from '../../platform/media/cropGeometry';
import type { PickedMedia } from '../../platform/media/PickedMedia';
import { pictures } from '../../platform/media/pictures';
import { windowSquare } from './pickerParams';

// Two functions whose names differ only in letter case. Each makes a new JPEG file, never larger than the
// picture: `convertImageToJPG` to share or save it, `convertImageToJpg` to upload it with a post.

/** Returns the path of a copy to share or save. */
export async function convertImageToJPG(url: string, box = windowSquare): Promise<string> {
  const size = fitInside(await pictures.measure(url), box);
  return (await pictures.redraw(url, { size, format: 'jpg', quality: 0.9 })).path;
}

/** Returns the copy of a post's picture that is uploaded. The size of `image` is in points. */
export async function convertImageToJpg<Image extends PickedMedia>(image: Image): Promise<Image> {
  const pixels = (points: number) => Math.round(points * captureDensity);
  const file = await pictures.measure(image.path);
  // A capture may be a fraction of a point larger than its size says. Shrinking it slightly would blur it.
  const fits = file.width <= pixels(image.width + 1) && file.height <= pixels(image.height + 1);
  const size = fits ? file : fitInside(file, { width: pixels(image.width), height: pixels(image.height) });
  return { ...image, ...(await pictures.redraw(image.path, { size, format: 'jpg', quality: 0.8 })) };
}

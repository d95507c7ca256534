import { captureDensity } from '../../platform/media/captureDensity';
import { fitInside } from '../../platform/media/cropGeometry';
import type { PickedMedia } from '../../platform/media/PickedMedia';
import { pictures } from '../../platform/media/pictures';

/** The picture of a post as it is uploaded. Its size is given in points; the file is never enlarged. */
export async function convertImageToJpg<Image extends PickedMedia>(image: Image): Promise<Image> {
  const box = {
    width: Math.round(image.width * captureDensity),
    height: Math.round(image.height * captureDensity),
  };
  const size = fitInside(await pictures.measure(image.path), box);
  return { ...image, ...(await pictures.redraw(image.path, { size, format: 'jpg', quality: 0.8 })) };
}

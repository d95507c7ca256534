import { calculateViewSize } from '../../../core/geometry';
import { memoizeAsync } from '../../../core/media/memoizeAsync';
import { saveAsset } from '../../../core/media/uploads';
import { sessionUserId } from '../../../platform/backend/signIn/session';
import { newUuid } from '../../../platform/device/uuid';
import type { PickedMedia } from '../../../platform/media/PickedMedia';
import { pictures } from '../../../platform/media/pictures';

const THUMBNAIL_SIDE = 100;

/** A file name that needs no escaping in a URL. The title as the user typed it belongs in the record. */
export const uniqueFileName = (title: string): string => `${title.replace(/[^\w-]/g, '')}_${newUuid()}`;

function makeThumbnail({ path, width, height }: PickedMedia) {
  const fitted = calculateViewSize(THUMBNAIL_SIDE, THUMBNAIL_SIDE, width / height);
  const pixels = (length: number) => Math.max(1, Math.round(length));
  const size = { width: pixels(fitted.width), height: pixels(fitted.height) };
  return pictures.redraw(path, { size, format: 'jpg', quality: 0.8 });
}

interface NewAsset {
  image: PickedMedia;
  group: string;
  title: string;
}

/** Uploads a photo and its thumbnail to the folder of an asset group. Memoized: a retry uploads no copy. */
export const uploadAsset = memoizeAsync(
  ({ image, group, title }: NewAsset) => JSON.stringify([sessionUserId(), image.path, group, title]),
  async ({ image, group, title }) => {
    const thumbnail = await makeThumbnail(image);
    const name = `${uniqueFileName(title)}.${/^image\/(\w+)/.exec(image.mime)?.[1] ?? 'png'}`;
    const [imagePath, thumbImagePath] = await Promise.all([
      saveAsset(image, name, group),
      saveAsset(thumbnail, name, group, true),
    ]);
    return { name, width: image.width, height: image.height, imagePath, thumbImagePath };
  },
);

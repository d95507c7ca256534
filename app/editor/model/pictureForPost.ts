import type { PostPictures } from '../../feed/create/createPostRoutes';
import { files } from '../../platform/files/files';
import type { HistoryStore } from './HistoryStore';

/**
 * The post's picture and its thumbnail. The files stay the same as long as the panel does: a retry with other
 * files would count as another post.
 */
export async function pictureForPost({ store, post }: HistoryStore): Promise<PostPictures> {
  const { paneSize, background } = store;
  const panel = JSON.stringify([paneSize, background.background, background.removeLogo]);
  const last = post.picture;
  if (last?.panel === panel && (await isStored(last))) return last;

  const { uri, width, height, thumbUri } = await store.shareScreen('png', true);
  const mime = 'image/png';
  const thumbSize = { width: Math.trunc(width / 3), height: Math.trunc(height / 3) };
  post.picture = {
    panel,
    image: { path: uri, width, height, mime },
    thumbImage: { path: thumbUri, ...thumbSize, mime },
  };
  return post.picture;
}

/** The system may have emptied the app's cache. */
async function isStored({ image, thumbImage }: PostPictures): Promise<boolean> {
  return (await files.exists(image.path)) && (await files.exists(thumbImage.path));
}

import { fileStorage, type StorageRef } from '../../platform/backend/fileStorage';
import { sessionUserId } from '../../platform/backend/signIn/session';
import { files } from '../../platform/files/files';
import { memoizeAsync } from './memoizeAsync';
import { decodePostContent, encodePostContent } from './postContent';
import {
  assetRef,
  newAvatarRef,
  newCleanImgRef,
  newPostRef,
  newStoreRef,
  playerVersionRef,
  type CardArtSize,
} from './storageRefs';

interface Media {
  path: string;
}

const upload = async (ref: StorageRef, path: string) => fileStorage.upload(ref, await files.read(path));

/**
 * Uploads each file only once per user. When a post with several files is sent again, only the missing ones
 * are uploaded, and their URLs in the post stay the same, so the server recognises the retry. A stored file
 * never changes.
 */
const uploadOnce = (newRef: () => StorageRef, bytesOf = files.read) =>
  memoizeAsync(
    (content: string) => `${sessionUserId()} ${content}`,
    async (content) => {
      const ref = newRef();
      return fileStorage.upload(ref, await bytesOf(content));
    },
  );

// Each of these resolves to the download URL of the stored file.

export const saveImage = uploadOnce(newPostRef);
export const savePost = ({ path }: Media) => saveImage(path);
export const saveCleanImageWithPath = uploadOnce(newCleanImgRef);
export const savePostContent = uploadOnce(newStoreRef, async (text) => encodePostContent(text));
export const saveAvatar = async ({ path }: Media) => upload(newAvatarRef(), path);

export const saveAsset = ({ path }: Media, name: string, group: string, thumbnail = false) =>
  upload(assetRef(group, name, thumbnail), path);

export const savePlayerVersion = ({ path }: Media, season: string, id: string, size: CardArtSize) =>
  upload(playerVersionRef(season, id, size), path);

export const downloadPostContent = async (url: string) => decodePostContent(await files.read(url));

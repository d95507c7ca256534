import { fileStorage, type StorageRef } from '../../platform/backend/fileStorage';
import { files } from '../../platform/files/files';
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

// Each of these resolves with the download address of the stored file.

export const saveAvatar = async ({ path }: Media) => upload(newAvatarRef(), path);
export const saveCleanImageWithPath = async (path: string) => upload(newCleanImgRef(), path);
export const saveImage = async (path: string) => upload(newPostRef(), path);
export const savePost = ({ path }: Media) => saveImage(path);

export const saveAsset = ({ path }: Media, name: string, group: string, thumbnail = false) =>
  upload(assetRef(group, name, thumbnail), path);

export const savePlayerVersion = ({ path }: Media, season: string, id: string, size: CardArtSize) =>
  upload(playerVersionRef(season, id, size), path);

export const savePostContent = async (text: string) =>
  fileStorage.upload(newStoreRef(), encodePostContent(text));

export const downloadPostContent = async (url: string) => decodePostContent(await fileStorage.download(url));

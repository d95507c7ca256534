import type { StorageRef } from '../../platform/backend/fileStorage';
import type { Bucket } from '../../platform/backend/protocol';
import { sessionUserId } from '../../platform/backend/signIn/session';
import { newUuid } from '../../platform/device/uuid';

export type CardArtSize = 'regular' | 'small' | 'tiny';

// The name is new each time: for an old URL, caches would still return the old picture.
function newUserRef(bucket: Bucket, folder: string, ending = ''): StorageRef {
  const userId = sessionUserId();
  if (userId === undefined) throw new Error('Nobody is signed in');
  return { bucket, names: ['users', userId, folder, newUuid() + ending] };
}

export const newAvatarRef = () => newUserRef('main', 'users');
export const newCleanImgRef = () => newUserRef('main', 'clean', '.png');
export const newStoreRef = () => newUserRef('main', 'template');
export const newPostRef = () => newUserRef('posts', 'posts');

export function assetRef(group: string, name: string, thumbnail = false): StorageRef {
  return { bucket: 'main', names: ['assets', group, thumbnail ? 'thumbnail' : 'regular', name] };
}

export function playerVersionRef(season: string, id: string, size: CardArtSize): StorageRef {
  return { bucket: 'main', names: ['cards', season, size, `${id}.png`] };
}

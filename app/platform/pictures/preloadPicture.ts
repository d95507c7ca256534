import { Image } from 'expo-image';

/** Right afterwards a `Picture` shows this address at once. It never rejects: the view will tell what is wrong. */
export function preloadPicture(uri: string): Promise<unknown> {
  return Promise.allSettled([Image.prefetch(uri, 'memory')]);
}

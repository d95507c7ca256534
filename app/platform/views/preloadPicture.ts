import { Image } from 'expo-image';

/**
 * Afterwards a `Picture` shows this address at once, for as long as the answer is kept.
 * It never rejects: the view will tell what is wrong.
 */
export function preloadPicture(uri: string): Promise<unknown> {
  return Promise.allSettled([Image.prefetch(uri, 'memory')]);
}

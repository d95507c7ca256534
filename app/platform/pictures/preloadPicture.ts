import { Image } from 'expo-image';

/**
 * Loads a picture into memory, so that a `Picture` can show it at once. Never rejects, because the `Picture`
 * reports the error.
 */
export function preloadPicture(uri: string): Promise<unknown> {
  return Promise.allSettled([Image.prefetch(uri, 'memory')]);
}

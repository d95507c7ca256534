import { createContext, use } from 'react';

import { urls } from '../platform/backend/urls';
import { pictureName, type PictureSource } from '../platform/pictures/pictureName';

const partsOfCards = /^(cards|faces|nations|leagues|clubs|assets)\//;

/**
 * The URL of a card's art, face or badge in a size that is sharp on a card 2064 pixels wide. Any other URL is
 * returned unchanged. Large pictures load slowly: use them only to capture a card, and never store the URLs.
 */
export function largePicture(url: string): string {
  const store = `${urls.pictures}/`;
  const path = url.startsWith(store) ? url.slice(store.length) : '';
  return partsOfCards.test(path) ? `${store}large/${path.replace(/^(faces\/.*)thumb\//, '$1')}` : url;
}

/** The cards inside `<PictureSize value={largePicture}>` show their large pictures. */
export const PictureSize = createContext<typeof largePicture | undefined>(undefined);

export function useSizedSource(source: PictureSource | null | undefined) {
  const resize = use(PictureSize);
  const name = pictureName(source);
  return resize && typeof name === 'string' ? { uri: resize(name) } : source;
}

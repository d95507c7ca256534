import { urls } from '../../platform/backend/urls';
import { RemoteImage } from './RemoteImage';

/** The art of a design's short card. */
export function tinyCardIcon(key: string, season?: string | null): RemoteImage {
  return new RemoteImage(`${urls.pictures}/cards/${season ?? '23'}/tiny/${encodeURIComponent(key)}.png`);
}

import { addresses } from '../../platform/backend/addresses';
import { RemoteImage } from './images';

/** The small picture of a card design. */
export function tinyCardIcon(key: string, season?: string | null): RemoteImage {
  return new RemoteImage(`${addresses.pictures}/cards/${season ?? '23'}/tiny/${encodeURIComponent(key)}.png`);
}

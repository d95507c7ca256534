import type * as Phones from './captureDensity';

/** A phone's density, because pictures shared from a computer are viewed on phones. */
export const captureDensity: typeof Phones.captureDensity = 3;

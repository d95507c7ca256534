import type * as Phones from './captureDensity';

/** What is shared from a desktop's screen is looked at on phones. */
export const captureDensity: typeof Phones.captureDensity = 3;

import { arePicturesLoading } from './arePicturesLoading';

const PAUSE = 500;
const MOST_PAUSES = 120;

/**
 * Resolves when all pictures on the screens are there. What nobody has asked for yet waits for this, or on a slow line
 * it would hold up what the user is looking at.
 */
export async function picturesAtRest(): Promise<void> {
  let pauses = 0;
  do await new Promise((resolve) => setTimeout(resolve, PAUSE));
  while (arePicturesLoading() && ++pauses < MOST_PAUSES);
}

import { arePicturesLoading } from '../pictures/arePicturesLoading';

const STEP = 100;
const CALM_STEPS = 10;
const MAX_STEPS = 600;

let lastScroll = -Infinity;

/** A list has moved. */
export const noteScroll = (): void => void (lastScroll = performance.now());

/**
 * Resolves when for a second no picture was loading and no list has moved. What nobody has asked for yet waits for
 * this: on a slow line it would hold up what the user is looking at, and on a slow device his fling.
 */
export async function whenIdle(): Promise<void> {
  for (let [steps, calm] = [0, 0]; calm < CALM_STEPS && steps < MAX_STEPS; steps++) {
    const begin = performance.now();
    await new Promise((resolve) => setTimeout(resolve, STEP));
    calm = arePicturesLoading() || lastScroll > begin ? 0 : calm + 1;
  }
}

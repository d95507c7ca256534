import { arePicturesLoading } from '../pictures/arePicturesLoading';

const STEP = 100;
const CALM_STEPS = 10;
const MAX_STEPS = 600;

let lastScroll = -Infinity;

/** Must be called when a list scrolls. */
export const noteScroll = (): void => void (lastScroll = performance.now());

/**
 * Like `requestIdleCallback`: resolves when no picture has loaded and no list has scrolled for a second. Use
 * it before preloading anything. On a slow connection, preloading would delay the pictures on the screen, and
 * on a slow device it would make scrolling jerky.
 */
export async function whenIdle(): Promise<void> {
  for (let [steps, calm] = [0, 0]; calm < CALM_STEPS && steps < MAX_STEPS; steps++) {
    const begin = performance.now();
    await new Promise((resolve) => setTimeout(resolve, STEP));
    calm = arePicturesLoading() || lastScroll > begin ? 0 : calm + 1;
  }
}

import { debounce } from './debounce';
import type { watchWheel as native } from './watchWheel';

/** In ms. A wheel has no event for its end, so a pause ends the gesture. */
const PAUSE = 200;
const PIXELS_A_LINE = 33;
/** A notch of the wheel is about 100 pixels. It scales by a tenth, or rotates by five degrees. */
const ZOOM_PIXELS = 1000;
const TURN_A_PIXEL = Math.PI / 36 / 100;
/**
 * Browsers report a pinch on a trackpad as small wheel steps with Ctrl. At this rate the view follows the
 * fingers exactly.
 */
const PINCH_PIXELS = 100;
const MAX_PINCH_STEP = 25;

export const watchWheel: typeof native = (view, { onStep, onEnd }) => {
  const listening = new AbortController();
  const { signal } = listening;
  const work = debounce(PAUSE, onEnd);

  function step(event: WheelEvent) {
    event.preventDefault();
    // With Shift, browsers report a horizontal scroll.
    const delta = event.deltaY || (event.shiftKey ? event.deltaX : 0);
    const pixels = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? delta : delta * PIXELS_A_LINE;
    const isPinch = event.ctrlKey && Math.abs(pixels) <= MAX_PINCH_STEP;
    if (event.shiftKey) onStep(1, pixels * TURN_A_PIXEL);
    else onStep(Math.exp(-pixels / (isPinch ? PINCH_PIXELS : ZOOM_PIXELS)), 0);
    work.step();
  }

  (view as unknown as HTMLElement).addEventListener('wheel', step, { passive: false, signal });
  // The gesture must end before the next button handles its press.
  window.addEventListener('pointerdown', work.end, { capture: true, signal });
  return () => {
    listening.abort();
    work.end();
  };
};

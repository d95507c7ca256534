import { debounce } from './debounce';
import type { watchWheel as phoneHalf } from './watchWheel';

/** In ms: a wheel doesn't say when it is let go. */
const REST = 200;
const PIXELS_A_LINE = 33;
/** A notch is some 100 pixels: it sizes by a tenth, or turns by five degrees. */
const ZOOM_PIXELS = 1000;
const TURN_A_PIXEL = Math.PI / 36 / 100;
/** A trackpad's pinch comes as small steps with Ctrl, and is followed exactly at this rate. */
const PINCH_PIXELS = 100;
const MAX_PINCH_STEP = 25;

export const watchWheel: typeof phoneHalf = (view, { onStep, onEnd }) => {
  const listening = new AbortController();
  const { signal } = listening;
  const work = debounce(REST, onEnd);

  function step(event: WheelEvent) {
    event.preventDefault();
    // With Shift, browsers scroll sideways.
    const delta = event.deltaY || (event.shiftKey ? event.deltaX : 0);
    const pixels = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? delta : delta * PIXELS_A_LINE;
    const isPinch = event.ctrlKey && Math.abs(pixels) <= MAX_PINCH_STEP;
    if (event.shiftKey) onStep(1, pixels * TURN_A_PIXEL);
    else onStep(Math.exp(-pixels / (isPinch ? PINCH_PIXELS : ZOOM_PIXELS)), 0);
    work.step();
  }

  (view as unknown as HTMLElement).addEventListener('wheel', step, { passive: false, signal });
  // Whatever is pressed next must find the wheel's work done.
  window.addEventListener('pointerdown', work.end, { capture: true, signal });
  return () => {
    listening.abort();
    work.end();
  };
};

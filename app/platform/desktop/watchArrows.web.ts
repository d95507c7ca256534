import { debounce } from './debounce';
import type { watchArrows as phoneHalf } from './watchArrows';

/** In ms: presses that follow each other closer are one move. */
const REST = 500;
/** In points, with Shift. */
const LONG_STEP = 10;

const ways: Record<string, [dx: number, dy: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

export const watchArrows: typeof phoneHalf = (view, { onStep, onEnd }) => {
  const element = view as unknown as HTMLElement;
  const listening = new AbortController();
  const { signal } = listening;
  const work = debounce(REST, onEnd);

  function step(event: KeyboardEvent) {
    const way = ways[event.key];
    if (!way) return;
    event.preventDefault();
    const length = event.shiftKey ? LONG_STEP : 1;
    onStep(way[0] * length, way[1] * length);
    work.step();
  }

  element.tabIndex = 0;
  element.addEventListener('keydown', step, { signal });
  // Whatever is pressed next must find the move done.
  element.addEventListener('focusout', work.end, { signal });
  window.addEventListener('pointerdown', work.end, { capture: true, signal });
  return () => {
    listening.abort();
    element.tabIndex = -1;
    work.end();
  };
};

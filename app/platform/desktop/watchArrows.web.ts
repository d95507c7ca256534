import { debounce } from './debounce';
import type { watchArrows as native } from './watchArrows';

/** In ms. Presses with shorter pauses belong to one move. */
const PAUSE = 500;
/** The step with Shift, in points. */
const LONG_STEP = 10;

const ways: Record<string, [dx: number, dy: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

export const watchArrows: typeof native = (view, { onStep, onEnd }) => {
  const element = view as unknown as HTMLElement;
  const listening = new AbortController();
  const { signal } = listening;
  const work = debounce(PAUSE, onEnd);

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
  // The move must end before the next button handles its press.
  element.addEventListener('focusout', work.end, { signal });
  window.addEventListener('pointerdown', work.end, { capture: true, signal });
  return () => {
    listening.abort();
    element.tabIndex = -1;
    work.end();
  };
};

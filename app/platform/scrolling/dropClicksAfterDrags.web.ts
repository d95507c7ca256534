import type { dropClicksAfterDrags as phoneHalf } from './dropClicksAfterDrags';
import { LEAST_DRAG } from './leastDrag';

// A button that moves with the mouse is still under it at the end, and the browser calls that a click.
export const dropClicksAfterDrags: typeof phoneHalf = (view) => {
  const element = view as HTMLElement | null;
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  let down = { x: 0, y: 0 };
  let dragged = false;

  function follow({ x, y }: MouseEvent) {
    dragged ||= Math.hypot(x - down.x, y - down.y) > LEAST_DRAG;
  }

  function onDown({ x, y }: MouseEvent) {
    down = { x, y };
    dragged = false;
  }

  function onClick(click: MouseEvent) {
    const byPointer = click.detail > 0;
    follow(click);
    if (byPointer && dragged) click.stopPropagation();
  }

  element?.addEventListener('pointerdown', onDown, options);
  element?.addEventListener('pointermove', follow, options);
  element?.addEventListener('click', onClick, options);
  return () => listening.abort();
};

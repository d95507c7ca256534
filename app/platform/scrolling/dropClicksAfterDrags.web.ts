import type { dropClicksAfterDrags as phoneHalf } from './dropClicksAfterDrags';

const LONGEST_CLICK = 8;

// A button that moves with the mouse is still under it at the end, and the browser calls that a click.
export const dropClicksAfterDrags: typeof phoneHalf = (view) => {
  const element = view as HTMLElement | null;
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  let down = { x: 0, y: 0 };
  element?.addEventListener('pointerdown', ({ x, y }) => (down = { x, y }), options);
  element?.addEventListener(
    'click',
    (click) => {
      const byPointer = click.detail > 0;
      if (byPointer && Math.hypot(click.x - down.x, click.y - down.y) > LONGEST_CLICK)
        click.stopPropagation();
    },
    options,
  );
  return () => listening.abort();
};

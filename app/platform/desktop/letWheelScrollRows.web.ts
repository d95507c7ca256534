import type { letWheelScrollRows as native } from './letWheelScrollRows';

const scrolls = (overflow: string) => overflow === 'auto' || overflow === 'scroll';

function rowAround(target: Element): Element | undefined {
  let row: Element | undefined;
  for (let box: Element | null = target; box; box = box.parentElement) {
    const { overflowX, overflowY, scrollSnapType } = getComputedStyle(box);
    if (scrolls(overflowY) && box.scrollHeight > box.clientHeight) return undefined;
    // Pages with scroll snapping are no row.
    if (scrolls(overflowX) && scrollSnapType === 'none' && box.scrollWidth > box.clientWidth) row ??= box;
  }
  return row;
}

export const letWheelScrollRows: typeof native = () =>
  addEventListener(
    'wheel',
    ({ target, deltaX, deltaY, ctrlKey, shiftKey }) => {
      if (deltaX !== 0 || ctrlKey || shiftKey || !(target instanceof Element)) return;
      rowAround(target)?.scrollBy({ left: deltaY });
    },
    { passive: true },
  );

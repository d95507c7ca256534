import type { ScrollIntoView, WatchRow } from './scrollIntoView';

/**
 * Works around a fault of Firefox: a row that was mounted behind another screen takes over the scroll
 * position of the previous row. So the row is scrolled to its start when it first appears.
 */
export const watchRow: WatchRow = (row) => {
  const element = row.current!.getScrollableNode() as unknown as HTMLElement;
  const observer = new ResizeObserver(() => {
    element.scrollLeft = 0;
    observer.disconnect();
  });
  observer.observe(element);
  return () => observer.disconnect();
};

const scrolls = (overflow: string) => overflow === 'auto' || overflow === 'scroll';

function wayToMiddle(start: number, end: number, frameStart: number, frameEnd: number): number {
  if (start >= frameStart && end <= frameEnd) return 0;
  return start - frameStart - Math.max(0, frameEnd - frameStart - (end - start)) / 2;
}

// The DOM's own `scrollIntoView` would also scroll boxes with `overflow: hidden`, such as a row of tabs.
export const scrollIntoView: ScrollIntoView = (view) => {
  const element = view as unknown as HTMLElement;
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    const { overflowX, overflowY } = getComputedStyle(parent);
    const box = element.getBoundingClientRect();
    const frame = parent.getBoundingClientRect();
    const left = scrolls(overflowX) ? wayToMiddle(box.left, box.right, frame.left, frame.right) : 0;
    const top = scrolls(overflowY) ? wayToMiddle(box.top, box.bottom, frame.top, frame.bottom) : 0;
    if (left !== 0 || top !== 0) parent.scrollBy({ left, top, behavior: 'smooth' });
  }
};

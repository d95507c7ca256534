import type { keepScrollPlaces as phoneHalf } from './keepScrollPlaces';

const isShown = (element: Element) => element.getClientRects().length > 0;

export const keepScrollPlaces: typeof phoneHalf = () => {
  const places = new WeakMap<Element, Pick<Element, 'scrollLeft' | 'scrollTop'>>();
  const covered = new WeakSet<Element>();

  // It hears of a list that is shown again before the list itself does, and before anything is painted.
  const observer = new ResizeObserver((entries) => {
    for (const { target } of entries) {
      if (!isShown(target)) covered.add(target);
      else if (covered.delete(target)) Object.assign(target, places.get(target));
    }
  });

  addEventListener(
    'scroll',
    ({ target }) => {
      // Being covered counts as scrolling too, back to the start. The list may hear of that only when it is shown again.
      if (!(target instanceof Element) || !isShown(target) || covered.has(target)) return;
      if (!places.has(target)) observer.observe(target);
      places.set(target, { scrollLeft: target.scrollLeft, scrollTop: target.scrollTop });
    },
    { capture: true, passive: true },
  );
};

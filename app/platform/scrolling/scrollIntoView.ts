import type { ComponentRef, RefObject } from 'react';
import type { ScrollView, View } from 'react-native';

/** A scroll view, or a list that contains one. */
export type Scroller = ComponentRef<typeof ScrollView> | { getNativeScrollRef(): unknown };

export type ScrollIntoView = (view: ComponentRef<typeof View>, scroller: Scroller | undefined) => void;

type Row = RefObject<ComponentRef<typeof ScrollView> | null>;

/**
 * An effect for a horizontal row that contains controls of a tour. Registers the row, because the tour's
 * screen has no ref to it.
 */
export type WatchRow = (row: Row) => (() => void) | undefined;

const rows = new Set<Row>();

export const watchRow: WatchRow = (row) => {
  rows.add(row);
  return () => void rows.delete(row);
};

function scrollSideways(view: ComponentRef<typeof View>, row: ComponentRef<typeof ScrollView>): void {
  const content = row.getInnerViewRef();
  if (!content?.contains(view)) return;
  const box = view.getBoundingClientRect();
  const frame = row.getBoundingClientRect();
  if (box.left >= frame.left && box.right <= frame.right) return;
  const left = box.left - content.getBoundingClientRect().left;
  row.scrollTo({ x: Math.max(0, left - (frame.width - box.width) / 2) });
}

/**
 * Scrolls a view to the middle of its scroll view, unless it is fully visible. Browsers need no `scroller`.
 */
export const scrollIntoView: ScrollIntoView = (view, scroller) => {
  for (const { current } of rows) if (current) scrollSideways(view, current);
  const scrollView = scroller?.getNativeScrollRef() as ComponentRef<typeof ScrollView> | null | undefined;
  const content = scrollView?.getInnerViewRef();
  if (!scrollView || !content?.contains(view)) return;
  const box = view.getBoundingClientRect();
  const frame = scrollView.getBoundingClientRect();
  if (box.top >= frame.top && box.bottom <= frame.bottom) return;
  const top = box.top - content.getBoundingClientRect().top;
  scrollView.scrollTo({ y: Math.max(0, top - Math.max(0, frame.height - box.height) / 2) });
};

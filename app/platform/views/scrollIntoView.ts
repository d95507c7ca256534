import type { ComponentRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** A scroll view, or a list that has one. */
export type Scroller = ComponentRef<typeof ScrollView> | { getNativeScrollRef(): unknown };

export type ScrollIntoView = (view: ComponentRef<typeof View>, scroller: Scroller | undefined) => void;

/** Brings a view to the middle of its scroll view, unless all of it shows. The browser finds the scroll view itself. */
export const scrollIntoView: ScrollIntoView = (view, scroller) => {
  const scrollView = scroller?.getNativeScrollRef() as ComponentRef<typeof ScrollView> | null | undefined;
  const content = scrollView?.getInnerViewRef();
  if (!scrollView || !content?.contains(view)) return;
  const box = view.getBoundingClientRect();
  const frame = scrollView.getBoundingClientRect();
  if (box.top >= frame.top && box.bottom <= frame.bottom) return;
  const top = box.top - content.getBoundingClientRect().top;
  scrollView.scrollTo({ y: Math.max(0, top - Math.max(0, frame.height - box.height) / 2) });
};

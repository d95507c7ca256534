/*
 * Connects a FlashList to a `LoadMoreGuard`. The list's end and scroll events go to the guard,
 * together with a measurement of whether the list stands at its end, and the guard decides whether
 * `loadMore` runs.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useState } from 'react';

import { type LoadMore, LoadMoreGuard } from './LoadMoreGuard';

/**
 * An empty list is never at its end, so a scroll on it does not retry a page.
 */
function isAtEnd<Row>(list: FlashListRef<Row>): boolean {
  const { data, onEndReachedThreshold } = list.props;
  if (!data?.length) return false;
  const end = list.getFirstItemOffset() + list.getChildContainerDimensions().height;
  // The threshold is a share of the window height. With a window of 800 and a threshold of 0.5 the
  // reach is 1200, so content that ends at 2000 counts as reached from offset 799. The extra 1
  // allows for rounding.
  const reach = list.getWindowSize().height * (1 + (onEndReachedThreshold ?? 0));
  return list.getAbsoluteLastScrollOffset() + reach + 1 >= end;
}

/** Returns the handlers with which a list fetches its next page. */
export function useLoadMore<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  loadMore: LoadMore,
  rule: { onePerScroll: boolean },
) {
  // Kept in state because the guard must remember earlier events across renders. A `rule` that
  // changes later has no effect, while `loadMore` is taken from the current render.
  const [guard] = useState(() => new LoadMoreGuard(rule));
  return {
    onEndReached: () => guard.endReached(loadMore),
    onScrollBegin: () => guard.scrollBegan(!!list.current && isAtEnd(list.current), loadMore),
  };
}

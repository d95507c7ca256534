import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { isBeingSent } from '../../social/posts/placeholders';
import type { ChatRow } from './messages';

const NEAR_END = 40;

/**
 * Returns FlashList properties that keep the end of a chat visible when a message arrives or the keyboard
 * opens. A user who has scrolled up stays there until they send a message.
 */
export function useStickToEnd(newest: ChatRow | undefined) {
  const ref = useRef<FlashListRef<ChatRow>>(null);
  const sticks = useRef(true);
  const lastOffset = useRef(0);

  const sendingId = newest && isBeingSent(newest.message.post) ? newest.message._id : undefined;
  useLayoutEffect(() => {
    if (sendingId) sticks.current = true;
  }, [sendingId]);

  function scrollToEnd() {
    // FlashList's own `scrollToEnd` takes several frames, in which the messages visibly jump.
    const scrollView = ref.current?.getNativeScrollRef() as unknown as ComponentRef<typeof ScrollView> | null;
    if (sticks.current) scrollView?.scrollToEnd({ animated: false });
  }

  const onScroll: FlashListProps<ChatRow>['onScroll'] = ({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    if (contentSize.height - layoutMeasurement.height - contentOffset.y < NEAR_END) sticks.current = true;
    // The end also moves out of view when the list grows. Only the user scrolls up.
    else if (contentOffset.y < lastOffset.current) sticks.current = false;
    lastOffset.current = contentOffset.y;
  };

  return { ref, onScroll, onLayout: scrollToEnd, onContentSizeChange: scrollToEnd };
}

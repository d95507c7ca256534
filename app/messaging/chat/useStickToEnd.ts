import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { isBeingSent } from '../../social/posts/placeholders';
import type { ChatRow } from './messages';

const NEAR_END = 40;

/**
 * The properties that keep a chat's end in sight when a message comes or the keyboard takes room.
 * Someone who has scrolled up is left there until he writes himself.
 */
export function useStickToEnd(newest: ChatRow | undefined) {
  const ref = useRef<FlashListRef<ChatRow>>(null);
  const sticks = useRef(true);
  const lastOffset = useRef(0);

  const sendingId = newest && isBeingSent(newest.message.post) ? newest.message._id : undefined;
  useLayoutEffect(() => {
    if (sendingId) sticks.current = true;
  }, [sendingId]);

  function follow() {
    // The list's own `scrollToEnd` takes several frames, in which the messages are seen to jump.
    const scrollView = ref.current?.getNativeScrollRef() as unknown as ComponentRef<typeof ScrollView> | null;
    if (sticks.current) scrollView?.scrollToEnd({ animated: false });
  }

  const onScroll: FlashListProps<ChatRow>['onScroll'] = ({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    if (contentSize.height - layoutMeasurement.height - contentOffset.y < NEAR_END) sticks.current = true;
    // The end also gets out of sight when the list grows. Only a move upwards is the user's.
    else if (contentOffset.y < lastOffset.current) sticks.current = false;
    lastOffset.current = contentOffset.y;
  };

  return { ref, onScroll, onLayout: follow, onContentSizeChange: follow };
}

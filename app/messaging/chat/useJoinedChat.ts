import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';

import { logCatch } from '../../core/errors/logError';
import { rootStore } from '../../core/rootStore';
import { useOnIncrement } from '../../core/stores/useOnIncrement';
import { appState } from '../../platform/device/appState';
import { haptics } from '../../platform/device/haptics';
import type { Conversation } from './useConversation';
import type { Messages } from './useMessages';

/** While the chat is in front, what is written to it shows without a notification and counts as read. */
export function useJoinedChat({ id, fresh, lookUpAgain }: Conversation, history: Messages): void {
  const { chat } = rootStore;
  const navigation = useNavigation();
  const wasCovered = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (id === undefined) return undefined;
      chat.joinChat(id);
      return () => {
        wasCovered.current = true;
        // A chat that opens over this one joins before this one hears of it.
        if (chat.conversationId === id) chat.leaveChat();
      };
    }, [chat, id]),
  );

  const shown = history.messages.length > 0 ? fresh : undefined;
  useEffect(() => {
    if (shown?.unreadCount && shown.id === chat.conversationId)
      void chat.setMessagesAsRead(shown.unreadCount);
  }, [chat, shown]);

  function catchUp(onLoaded?: () => void) {
    // A hidden page still gets pushes, but nobody reads. Its return raises the counter again.
    if (id === undefined || !navigation.isFocused() || appState.current() !== 'active') return;
    // The unread count is asked last: only what is on screen may be marked.
    history.loadLatest().then(onLoaded).then(lookUpAgain).catch(logCatch('Refetch'));
  }

  useOnIncrement(
    () => chat.chatNeedsUpdate,
    () => catchUp(() => haptics.play('notificationSuccess')),
  );
  const onFocus = useEffectEvent(() => wasCovered.current && catchUp());
  useEffect(() => navigation.addListener('focus', () => onFocus()), [navigation]);
}

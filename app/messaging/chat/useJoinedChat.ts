import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';

import { logCatch } from '../../core/errors/logError';
import { rootStore } from '../../core/rootStore';
import { useOnIncrement } from '../../core/stores/useOnIncrement';
import { appState } from '../../platform/device/appState';
import { haptics } from '../../platform/device/haptics';
import type { Conversation } from './useConversation';
import type { Messages } from './useMessages';

/** While the chat is on screen, new messages appear in it without a notification and count as read. */
export function useJoinedChat({ id, fresh, refetch }: Conversation, history: Messages): void {
  const { chat } = rootStore;
  const navigation = useNavigation();
  const wasCovered = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (id === undefined) return undefined;
      chat.joinChat(id);
      return () => {
        wasCovered.current = true;
        // A chat that opens on top of this one joins before this one leaves.
        if (chat.conversationId === id) chat.leaveChat();
      };
    }, [chat, id]),
  );

  const shown = history.messages.length > 0 ? fresh : undefined;
  useEffect(() => {
    if (shown?.unreadCount && shown.id === chat.conversationId)
      void chat.setMessagesAsRead(shown.unreadCount);
  }, [chat, shown]);

  function loadNewMessages(onLoaded?: () => void) {
    // A hidden browser page gets pushes, but nobody reads them. The counter rises again when it is shown.
    if (id === undefined || !navigation.isFocused() || appState.current() !== 'active') return;
    // The unread count is fetched last, because only messages on screen may be marked as read.
    history.loadLatest().then(onLoaded).then(refetch).catch(logCatch('Refetch'));
  }

  useOnIncrement(
    () => chat.chatNeedsUpdate,
    () => loadNewMessages(() => haptics.play('notificationSuccess')),
  );
  const onFocus = useEffectEvent(() => wasCovered.current && loadNewMessages());
  useEffect(() => navigation.addListener('focus', () => onFocus()), [navigation]);
}

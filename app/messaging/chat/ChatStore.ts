import { ApiClient } from '../../api/ApiClient';
import { updateCachedFields } from '../../api/cacheUpdates';
import { CHECK_MESSAGES, UNREAD_COUNT } from '../../api/documents/chat';
import { makeStore } from '../../core/stores/makeStore';
import { stringTrimmer } from '../../core/text/format';
import { tr } from '../../i18n/tr';
import type { AppStateStatus } from '../../platform/device/appState';
import { badge } from '../../platform/notifications/badge';
import { onResume } from '../push/onResume';
import { showNotification } from '../push/showNotification';

/** Turns chat pushes into counters that the chat's screens watch, or into a notification. */
export class ChatStore {
  /** The conversation on screen. */
  conversationId: string | undefined = undefined;
  chatNeedsUpdate = 0;
  conversationListNeedsUpdate = 0;
  messagesCountNeedsUpdate = 0;

  readonly #notify: typeof showNotification;

  constructor(notify = showNotification) {
    this.#notify = notify;
    makeStore(this, { conversationId: false });
    onResume(() => {
      this.chatNeedsUpdate += 1;
      this.updateConversationList();
      this.updateMessagesCount();
    });
  }

  addMessage(message: Record<string, string>, state: AppStateStatus | undefined): void {
    if (this.conversationId !== undefined && this.conversationId === message.conversationId) {
      this.chatNeedsUpdate += 1;
    } else if (state === 'active') {
      const title = `@${message.author} ${tr('screens.chat.sentMessage')}`;
      this.#notify(title, stringTrimmer(message.text, 300), message.image, 'chat', message);
      this.updateConversationList();
    }
    this.updateMessagesCount();
  }

  joinChat(conversationId: string): void {
    this.conversationId = conversationId;
  }

  leaveChat(): void {
    this.conversationId = undefined;
  }

  /** Marks the messages of the open conversation as read. `count` is how many were unread. */
  async setMessagesAsRead(count: number): Promise<void> {
    const id = this.conversationId;
    if (id === undefined) return;
    try {
      await ApiClient.getInstance().mutate({
        mutation: CHECK_MESSAGES,
        variables: { conversationID: id },
        optimisticResponse: { checkMessages: { __typename: 'Conversation', id } },
        update: (cache) => updateCachedFields(cache, id, { unreadCount: () => 0 }),
        refetchQueries: [{ query: UNREAD_COUNT }],
      });
      await badge.decrement(count);
    } catch (error) {
      console.debug('Unable to read messages', error);
    }
  }

  updateConversationList(): void {
    this.conversationListNeedsUpdate += 1;
  }

  updateMessagesCount(): void {
    this.messagesCountNeedsUpdate += 1;
  }
}

import { useCallback, useEffect } from 'react';

import { USER_CONVERSATIONS_QUERY } from '../../api/documents/chat';
import type { ConversationList } from '../../api/generated/chatFragments';
import type { ScreenProps } from '../../core/navigation/feature';
import { push } from '../../core/navigation/navigate';
import { ChatNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { useOnIncrement } from '../../core/stores/useOnIncrement';
import { tr } from '../../i18n/tr';
import { MessageParams } from '../../social/MessageParams';
import { idOf, PagingListComponent, usePagedQuery } from '../../ui';
import { onCreate } from './chatHeader';
import { makeConversationsVariables } from './chatMutations';
import { ConversationItem } from './ConversationItem';
import { interlocutorOf, otherIds } from './participants';
import { shareToConversation } from './sending';

/** Lists the user's conversations. A tap opens one, or sends to it what the user is sharing. */
export function UserConversations({ navigation, route }: ScreenProps<'conversations'>) {
  const variables = makeConversationsVariables();
  const list = usePagedQuery(USER_CONVERSATIONS_QUERY, { variables, path: 'conversations' });
  useOnIncrement(() => rootStore.chat.conversationListNeedsUpdate, list.onReload);
  useEffect(() => void rootStore.auth.requestPushNotificationPermission(), []);

  const conversationPress = useCallback(
    (conversation: ConversationList) => {
      // Ignores the second tap of a double tap.
      if (!navigation.isFocused()) return;
      const share = MessageParams.fromNavigation(route.params);
      if (share.type) {
        void shareToConversation(share, conversation);
        navigation.goBack();
      } else {
        const { uid } = rootStore.auth;
        const { title } = interlocutorOf(conversation, uid);
        const others = otherIds(conversation, uid);
        push(navigation, ChatNavigatorNodes.Messages, {
          conversation: { id: conversation.id, title, others },
        });
      }
    },
    [navigation, route.params],
  );
  const renderItem = useCallback(
    (conversation: ConversationList) => (
      <ConversationItem conversation={conversation} onPress={conversationPress} />
    ),
    [conversationPress],
  );

  return (
    <PagingListComponent
      {...list}
      keyExtractor={idOf}
      renderItem={renderItem}
      empty={{
        title: tr('screens.chat.empty.title'),
        subtitle: tr('screens.chat.empty.subtitle'),
        buttonTitle: tr('screens.chat.empty.button'),
        onPress: onCreate({ navigation, route }),
        icon: 'paper-plane-outline',
      }}
    />
  );
}

import type { ApolloCache } from '@apollo/client';

import { updateCachedQuery } from '../../api/cacheUpdates';
import * as documents from '../../api/documents/chat';
import type { MessageList } from '../../api/generated/chatFragments';
import type { SharedPost, SharedSquad } from '../../social/MessageParams';
import { emptyMessageModel } from '../../social/posts/placeholders';

type Post = SharedPost['post'];
type Squad = SharedSquad['squad'];

export const MESSAGES_PAGE_SIZE = 20;

export const makeConversationsVariables = () => ({ first: 15, offset: 0 });

export const makeMessagesVariables = (conversationId: string) => ({
  conversationId,
  first: MESSAGES_PAGE_SIZE,
  offset: 0,
});

const conversationsRequest = {
  query: documents.USER_CONVERSATIONS_QUERY,
  variables: makeConversationsVariables(),
};

/** Puts the conversation first in the cached list, with this message as its last. */
export function moveConversationUp(message: MessageList, cache: ApolloCache, conversationId: string): void {
  updateCachedQuery(cache, conversationsRequest, ({ conversations }) => {
    const moved = conversations.find(({ id }) => id === conversationId);
    if (!moved) return { conversations };
    const others = conversations.filter((conversation) => conversation !== moved);
    return {
      conversations: [{ ...moved, lastMessage: message, lastMessageTimestamp: message.created }, ...others],
    };
  });
}

export function addMessageToCache(message: MessageList, cache: ApolloCache, conversationId: string): void {
  updateCachedQuery(
    cache,
    { query: documents.CONVERSATION_MESSAGES_UPDATE, variables: makeMessagesVariables(conversationId) },
    // A refresh may have brought the message before the answer to its sending did.
    ({ messages }) => ({
      messages: messages.some(({ id }) => id === message.id) ? messages : [message, ...messages],
    }),
  );
  moveConversationUp(message, cache, conversationId);
}

function showAtOnce<Field extends string>(field: Field, placeholder: MessageList, conversationId: string) {
  type Answer = Record<Field, MessageList>;
  return {
    optimisticResponse: { [field]: placeholder } as Answer,
    update(cache: ApolloCache, { data }: { data?: Answer | null }) {
      if (data) addMessageToCache(data[field], cache, conversationId);
    },
  };
}

/** Whoever shares a thing once more after a lost answer does so with another picture of it. */
const drawnAnew = (intent: string) => ({ intent });

/** Only the server knows which conversation a message to a user goes into, or starts. */
const reloadConversations = { refetchQueries: [conversationsRequest] };

export const makeSendMutationOptions = (text: string, conversationId: string, participants: string[]) => ({
  mutation: documents.SEND_MESSAGE,
  variables: { conversationId, text, participants },
  ...showAtOnce('sendMessage', emptyMessageModel('', text), conversationId),
});

export const makeSendPostMutationOptions = (
  conversationId: string,
  post: Post,
  participants: string[],
  authorUsername: string,
) => ({
  mutation: documents.SEND_POST,
  variables: { conversationId, postId: post.id, participants, authorUsername },
  ...showAtOnce('sendPost', emptyMessageModel(post.content?.url ?? '', post.text ?? ''), conversationId),
});

export const makeSendSquadMutationOptions = (
  conversationId: string,
  squad: Squad,
  contentUrl: string,
  participants: string[],
  authorUsername: string,
) => ({
  mutation: documents.SEND_SQUAD,
  variables: { conversationId, squadId: squad.id, contentUrl, participants, authorUsername },
  context: drawnAnew(squad.lineUp),
  ...showAtOnce('sendSquad', emptyMessageModel(contentUrl, squad.name), conversationId),
});

export const makeSendPlayerMutationOptions = (
  conversationId: string,
  playerId: string,
  season: string,
  contentUrl: string,
  participants: string[],
  authorUsername: string,
) => ({
  mutation: documents.SEND_PLAYER,
  variables: { conversationId, playerId, season, contentUrl, participants, authorUsername },
  context: drawnAnew(season),
  ...showAtOnce('sendPlayer', emptyMessageModel(contentUrl, ''), conversationId),
});

export const makeSendPostToUserMutationOptions = (userId: string, post: Post, participants: string[]) => ({
  mutation: documents.SEND_POST_TO_USER,
  variables: { userId, postId: post.id, participants },
  ...reloadConversations,
});

export const makeSendSquadToUserMutationOptions = (
  userId: string,
  squad: Squad,
  contentUrl: string,
  participants: string[],
) => ({
  mutation: documents.SEND_SQUAD_TO_USER,
  variables: { userId, squadId: squad.id, contentUrl, participants },
  context: drawnAnew(squad.lineUp),
  ...reloadConversations,
});

export const makeSendPlayerToUserMutationOptions = (
  userId: string,
  playerId: string,
  season: string,
  contentUrl: string,
  participants: string[],
) => ({
  mutation: documents.SEND_PLAYER_TO_USER,
  variables: { userId, playerId, season, contentUrl, participants },
  context: drawnAnew(season),
  ...reloadConversations,
});

// The list is not waited for: if only it failed, a message that has arrived would be told as failed.
export const makeCreateConversationMutationOptions = (
  users: string[],
  text: string,
  participants: string[],
) => ({
  mutation: documents.CREATE_CONVERSATION,
  variables: { users, text, participants },
  ...reloadConversations,
});

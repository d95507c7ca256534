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

/** Moves the conversation to the top of the cached list, with this message as its last. */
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
    // A refetch may have returned the message before the response to its mutation.
    ({ messages }) => ({
      messages: messages.some(({ id }) => id === message.id) ? messages : [message, ...messages],
    }),
  );
  moveConversationUp(message, cache, conversationId);
}

function optimistic<Field extends string>(field: Field, placeholder: MessageList, conversationId: string) {
  type Data = Record<Field, MessageList>;
  return {
    optimisticResponse: { [field]: placeholder } as Data,
    update(cache: ApolloCache, { data }: { data?: Data | null }) {
      if (data) addMessageToCache(data[field], cache, conversationId);
    },
  };
}

/** Idempotency: each attempt to share has a new picture URL. `intent` tells whether it is the same share. */
const withIntent = (intent: string) => ({ intent });

/** Refetches the list: only the server knows which conversation a message to a user belongs to, or starts. */
const refetchConversations = { refetchQueries: [conversationsRequest] };

export const makeSendMutationOptions = (text: string, conversationId: string, participants: string[]) => ({
  mutation: documents.SEND_MESSAGE,
  variables: { conversationId, text, participants },
  ...optimistic('sendMessage', emptyMessageModel('', text), conversationId),
});

export const makeSendPostMutationOptions = (
  conversationId: string,
  post: Post,
  participants: string[],
  authorUsername: string,
) => ({
  mutation: documents.SEND_POST,
  variables: { conversationId, postId: post.id, participants, authorUsername },
  ...optimistic('sendPost', emptyMessageModel(post.content?.url ?? '', post.text ?? ''), conversationId),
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
  context: withIntent(squad.lineUp),
  ...optimistic('sendSquad', emptyMessageModel(contentUrl, squad.name), conversationId),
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
  context: withIntent(season),
  ...optimistic('sendPlayer', emptyMessageModel(contentUrl, ''), conversationId),
});

export const makeSendPostToUserMutationOptions = (userId: string, post: Post, participants: string[]) => ({
  mutation: documents.SEND_POST_TO_USER,
  variables: { userId, postId: post.id, participants },
  ...refetchConversations,
});

export const makeSendSquadToUserMutationOptions = (
  userId: string,
  squad: Squad,
  contentUrl: string,
  participants: string[],
) => ({
  mutation: documents.SEND_SQUAD_TO_USER,
  variables: { userId, squadId: squad.id, contentUrl, participants },
  context: withIntent(squad.lineUp),
  ...refetchConversations,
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
  context: withIntent(season),
  ...refetchConversations,
});

// Doesn't wait for the list: if only that refetch failed, the message would be reported as failed.
export const makeCreateConversationMutationOptions = (
  users: string[],
  text: string,
  participants: string[],
) => ({
  mutation: documents.CREATE_CONVERSATION,
  variables: { users, text, participants },
  ...refetchConversations,
});

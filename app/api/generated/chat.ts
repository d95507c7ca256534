// Made by `npm run generate` from documents/chat.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { ConversationList, MessageList } from './chatFragments.ts';

export type CHECK_MESSAGES_Variables = { conversationID: string };
export type CHECK_MESSAGES_Data = { checkMessages: { __typename: 'Conversation'; id: string } };

export type CONVERSATION_BY_ID_QUERY_Variables = { conversationId: string };
export type CONVERSATION_BY_ID_QUERY_Data = { conversation: ConversationList | null };

export type CONVERSATION_MESSAGES_UPDATE_Variables = {
  conversationId: string;
  first?: number | null;
  offset?: number | null;
};
export type CONVERSATION_MESSAGES_UPDATE_Data = { messages: Array<MessageList> };

export type CONVERSATION_WITH_USER_QUERY_Variables = { userId: string };
export type CONVERSATION_WITH_USER_QUERY_Data = { conversation: ConversationList | null };

export type CREATE_CONVERSATION_Variables = {
  users?: Array<string> | string | null;
  text?: string | null;
  participants?: Array<string | null> | string | null;
};
export type CREATE_CONVERSATION_Data = { createConversation: ConversationList };

export type SEND_MESSAGE_Variables = {
  conversationId: string;
  text?: string | null;
  participants?: Array<string | null> | string | null;
};
export type SEND_MESSAGE_Data = { sendMessage: MessageList };

export type SEND_PLAYER_Variables = {
  conversationId: string;
  playerId: string;
  season: string;
  contentUrl?: string | null;
  participants?: Array<string | null> | string | null;
  authorUsername?: string | null;
};
export type SEND_PLAYER_Data = { sendPlayer: MessageList };

export type SEND_PLAYER_TO_USER_Variables = {
  userId: string;
  playerId: string;
  season: string;
  contentUrl?: string | null;
  participants?: Array<string | null> | string | null;
};
export type SEND_PLAYER_TO_USER_Data = { sendPlayerToUser: MessageList };

export type SEND_POST_Variables = {
  conversationId: string;
  postId: string;
  participants?: Array<string | null> | string | null;
  authorUsername?: string | null;
};
export type SEND_POST_Data = { sendPost: MessageList };

export type SEND_POST_TO_USER_Variables = {
  userId: string;
  postId: string;
  participants?: Array<string | null> | string | null;
};
export type SEND_POST_TO_USER_Data = { sendPostToUser: MessageList };

export type SEND_SQUAD_Variables = {
  conversationId: string;
  squadId: string;
  contentUrl?: string | null;
  participants?: Array<string | null> | string | null;
  authorUsername?: string | null;
};
export type SEND_SQUAD_Data = { sendSquad: MessageList };

export type SEND_SQUAD_TO_USER_Variables = {
  userId: string;
  squadId: string;
  contentUrl?: string | null;
  participants?: Array<string | null> | string | null;
};
export type SEND_SQUAD_TO_USER_Data = { sendSquadToUser: MessageList };

export type UNREAD_COUNT_Variables = { [key: string]: never };
export type UNREAD_COUNT_Data = { unreadCount: number };

export type USER_CONVERSATIONS_QUERY_Variables = { first?: number | null; offset?: number | null };
export type USER_CONVERSATIONS_QUERY_Data = { conversations: Array<ConversationList> };

export type CHECK_MESSAGES = TypedDocumentNode<CHECK_MESSAGES_Data, CHECK_MESSAGES_Variables>;
export type CONVERSATION_BY_ID_QUERY = TypedDocumentNode<
  CONVERSATION_BY_ID_QUERY_Data,
  CONVERSATION_BY_ID_QUERY_Variables
>;
export type CONVERSATION_MESSAGES_UPDATE = TypedDocumentNode<
  CONVERSATION_MESSAGES_UPDATE_Data,
  CONVERSATION_MESSAGES_UPDATE_Variables
>;
export type CONVERSATION_WITH_USER_QUERY = TypedDocumentNode<
  CONVERSATION_WITH_USER_QUERY_Data,
  CONVERSATION_WITH_USER_QUERY_Variables
>;
export type CREATE_CONVERSATION = TypedDocumentNode<CREATE_CONVERSATION_Data, CREATE_CONVERSATION_Variables>;
export type SEND_MESSAGE = TypedDocumentNode<SEND_MESSAGE_Data, SEND_MESSAGE_Variables>;
export type SEND_PLAYER = TypedDocumentNode<SEND_PLAYER_Data, SEND_PLAYER_Variables>;
export type SEND_PLAYER_TO_USER = TypedDocumentNode<SEND_PLAYER_TO_USER_Data, SEND_PLAYER_TO_USER_Variables>;
export type SEND_POST = TypedDocumentNode<SEND_POST_Data, SEND_POST_Variables>;
export type SEND_POST_TO_USER = TypedDocumentNode<SEND_POST_TO_USER_Data, SEND_POST_TO_USER_Variables>;
export type SEND_SQUAD = TypedDocumentNode<SEND_SQUAD_Data, SEND_SQUAD_Variables>;
export type SEND_SQUAD_TO_USER = TypedDocumentNode<SEND_SQUAD_TO_USER_Data, SEND_SQUAD_TO_USER_Variables>;
export type UNREAD_COUNT = TypedDocumentNode<UNREAD_COUNT_Data, UNREAD_COUNT_Variables>;
export type USER_CONVERSATIONS_QUERY = TypedDocumentNode<
  USER_CONVERSATIONS_QUERY_Data,
  USER_CONVERSATIONS_QUERY_Variables
>;

import { gql } from '../gql.ts';
import type * as Typed from '../generated/chat.ts';
import { ConversationListFragment, MessageListFragment } from './chatFragments.ts';

export const USER_CONVERSATIONS_QUERY: Typed.USER_CONVERSATIONS_QUERY = gql`
  query USER_CONVERSATIONS_QUERY($first: Int, $offset: Int) {
    conversations: conversationsV2(first: $first, skip: $offset) {
      ...ConversationList
    }
  }
  ${ConversationListFragment}
`;

export const CONVERSATION_BY_ID_QUERY: Typed.CONVERSATION_BY_ID_QUERY = gql`
  query CONVERSATION_BY_ID_QUERY($conversationId: ID!) {
    conversation: myConversationById(conversationId: $conversationId) {
      ...ConversationList
    }
  }
  ${ConversationListFragment}
`;

export const CONVERSATION_WITH_USER_QUERY: Typed.CONVERSATION_WITH_USER_QUERY = gql`
  query CONVERSATION_WITH_USER_QUERY($userId: ID!) {
    conversation: myConversationWithUser(userId: $userId) {
      ...ConversationList
    }
  }
  ${ConversationListFragment}
`;

export const CONVERSATION_MESSAGES_UPDATE: Typed.CONVERSATION_MESSAGES_UPDATE = gql`
  query CONVERSATION_MESSAGES_UPDATE($conversationId: ID!, $first: Int, $offset: Int) {
    messages: messagesV2(conversationId: $conversationId, first: $first, skip: $offset) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const UNREAD_COUNT: Typed.UNREAD_COUNT = gql`
  query UNREAD_COUNT {
    unreadCount
  }
`;

export const CREATE_CONVERSATION: Typed.CREATE_CONVERSATION = gql`
  mutation CREATE_CONVERSATION($users: [ID!], $text: String, $participants: [String]) {
    createConversation(users: $users, text: $text, participants: $participants) {
      ...ConversationList
    }
  }
  ${ConversationListFragment}
`;

export const SEND_MESSAGE: Typed.SEND_MESSAGE = gql`
  mutation SEND_MESSAGE_V2($conversationId: ID!, $text: String, $participants: [String]) {
    sendMessage: sendMessageV2(conversationId: $conversationId, text: $text, participants: $participants) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const SEND_POST: Typed.SEND_POST = gql`
  mutation SEND_POST($conversationId: ID!, $postId: ID!, $participants: [String], $authorUsername: String) {
    sendPost(
      conversationId: $conversationId
      postId: $postId
      participants: $participants
      authorUsername: $authorUsername
    ) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const SEND_SQUAD: Typed.SEND_SQUAD = gql`
  mutation SEND_SQUAD(
    $conversationId: ID!
    $squadId: ID!
    $contentUrl: String
    $participants: [String]
    $authorUsername: String
  ) {
    sendSquad(
      conversationId: $conversationId
      squadId: $squadId
      contentUrl: $contentUrl
      participants: $participants
      authorUsername: $authorUsername
    ) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const SEND_PLAYER: Typed.SEND_PLAYER = gql`
  mutation SEND_PLAYER_V2(
    $conversationId: ID!
    $playerId: ID!
    $season: String!
    $contentUrl: String
    $participants: [String]
    $authorUsername: String
  ) {
    sendPlayer: sendPlayerV2(
      conversationId: $conversationId
      playerId: $playerId
      season: $season
      contentUrl: $contentUrl
      participants: $participants
      authorUsername: $authorUsername
    ) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const SEND_POST_TO_USER: Typed.SEND_POST_TO_USER = gql`
  mutation SEND_POST_TO_USER_V2($userId: ID!, $postId: ID!, $participants: [String]) {
    sendPostToUser: sendPostToUserV2(userId: $userId, postId: $postId, participants: $participants) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const SEND_SQUAD_TO_USER: Typed.SEND_SQUAD_TO_USER = gql`
  mutation SEND_SQUAD_TO_USER_V2($userId: ID!, $squadId: ID!, $contentUrl: String, $participants: [String]) {
    sendSquadToUser: sendSquadToUserV2(
      userId: $userId
      squadId: $squadId
      contentUrl: $contentUrl
      participants: $participants
    ) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const SEND_PLAYER_TO_USER: Typed.SEND_PLAYER_TO_USER = gql`
  mutation SEND_PLAYER_TO_USER_V3(
    $userId: ID!
    $playerId: ID!
    $season: String!
    $contentUrl: String
    $participants: [String]
  ) {
    sendPlayerToUser: sendPlayerToUserV3(
      userId: $userId
      playerId: $playerId
      season: $season
      contentUrl: $contentUrl
      participants: $participants
    ) {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

export const CHECK_MESSAGES: Typed.CHECK_MESSAGES = gql`
  mutation CHECK_MESSAGES($conversationID: ID!) {
    checkMessages(conversationID: $conversationID) {
      id
    }
  }
`;

// Made by `npm run generate` from documents/chatFragments.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { SquadList } from './squadFragments.ts';

export type ConversationList = {
  __typename: 'Conversation';
  id: string;
  unreadCount: number;
  participants: Array<{
    __typename: 'User';
    username: string;
    name: string | null;
    id: string;
    avatarPath: string;
    currentUser: boolean;
  }>;
  lastMessageTimestamp: { __typename: '_Neo4jDateTime'; formatted: string };
  lastMessage: MessageList | null;
};

export type MessageList = {
  __typename: 'Post';
  id: string;
  text: string;
  messageAuthor: { __typename: 'User'; username: string; id: string; avatarPath: string };
  created: { __typename: '_Neo4jDateTime'; formatted: string };
  content: {
    __typename: 'Content';
    id: string;
    contentType: string;
    url: string;
    squad: SquadList | null;
    player: { __typename: 'Player'; id: string; fullname: string; season: string } | null;
    repost: {
      __typename: 'Post';
      author: { __typename: 'User'; id: string; username: string };
      content: {
        __typename: 'Content';
        contentType: string;
        squad: SquadList | null;
        player: { __typename: 'Player'; id: string; fullname: string; season: string } | null;
      } | null;
    } | null;
  } | null;
};

export type ConversationListFragment = TypedDocumentNode<ConversationList>;
export type MessageListFragment = TypedDocumentNode<MessageList>;

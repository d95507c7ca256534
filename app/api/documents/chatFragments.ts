import { gql } from '../gql.ts';
import type * as Typed from '../generated/chatFragments.ts';
import { SquadListFragment } from './squadFragments.ts';

export const MessageListFragment: Typed.MessageListFragment = gql`
  fragment MessageList on Post {
    id
    text
    messageAuthor {
      username
      id
      avatarPath
    }
    created {
      formatted
    }
    content {
      id
      contentType
      url
      squad {
        ...SquadList
      }
      player {
        id
        fullname
        season
      }
      repost {
        author {
          id
          username
        }
        content {
          contentType
          squad {
            ...SquadList
          }
          player {
            id
            fullname
            season
          }
        }
      }
    }
  }
  ${SquadListFragment}
`;

export const ConversationListFragment: Typed.ConversationListFragment = gql`
  fragment ConversationList on Conversation {
    id
    participants {
      username
      name
      id
      avatarPath
      currentUser
    }
    unreadCount
    lastMessageTimestamp {
      formatted
    }
    lastMessage {
      ...MessageList
    }
  }
  ${MessageListFragment}
`;

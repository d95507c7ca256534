import dayjs from 'dayjs';

import type { MessageList } from '../../api/generated/chatFragments';
import { compareById, mergeUniqueLists } from '../../ui/lists/pages/mergeLists';

export interface ChatMessage {
  post: MessageList;
  _id: string;
  text: string;
  user: { _id: string; username: string; avatar: string };
  createdAt: Date;
  /** Empty for a message without a picture. */
  image: string;
}

export function convertPosts(posts: readonly MessageList[]): ChatMessage[] {
  return posts
    .filter(({ content }) => content?.contentType !== 'video')
    .map((post) => {
      const { id, username, avatarPath } = post.messageAuthor;
      return {
        post,
        _id: post.id,
        text: post.text,
        user: { _id: id, username, avatar: avatarPath },
        createdAt: new Date(post.created.formatted),
        image: post.content?.url ?? '',
      };
    });
}

/**
 * Adds the newest page to the loaded messages, so that a user who has scrolled up keeps the position. If the
 * two don't overlap, messages between them are missing, and only the page is returned.
 */
export function withLatest(loaded: readonly MessageList[], latest: readonly MessageList[]): MessageList[] {
  const meet = latest.some((message) => loaded.some(({ id }) => id === message.id));
  const time = ({ created }: MessageList) => Date.parse(created.formatted);
  return mergeUniqueLists(latest, meet ? loaded : [], compareById).sort((a, b) => time(b) - time(a));
}

export interface ChatRow {
  message: ChatMessage;
  own: boolean;
  startsDay: boolean;
  /** The last of the messages that one author wrote in a row on one day. It shows the avatar. */
  endsRun: boolean;
}

const sameDay = (message: ChatMessage, other: ChatMessage | undefined) =>
  other !== undefined && dayjs(message.createdAt).isSame(other.createdAt, 'day');

/** Takes messages newest first and returns their rows from top to bottom. */
export function chatRows(messages: readonly ChatMessage[], userId: string | undefined): ChatRow[] {
  return [...messages].reverse().map((message, index, all) => {
    const next = all[index + 1];
    return {
      message,
      own: message.user._id === userId,
      startsDay: !sameDay(message, all[index - 1]),
      endsRun: next?.user._id !== message.user._id || !sameDay(message, next),
    };
  });
}

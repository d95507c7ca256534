/*
 * Composes messages from text, posts, squads or players, and sends them. Each kind has a function
 * that checks its arguments and returns a `Message`, without storing anything. `intoConversation`
 * and `toUser` turn such a function into a resolver, for a known chat or for a user. All paths end
 * in `sendMessage`, which checks the sender's rights, stores the message and pushes it to the
 * other members.
 */
import {
  contentOf,
  insertPost,
  requirePost,
  thumbnailOf,
  type Content,
  type PostRow,
} from '../feed/posts.ts';
import { playerTopic, squadTopic } from '../feed/topics.ts';
import { toStoredUrl } from '../graph/urlField.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse, refuseIfLonger, refuseIfMore } from '../graph/errors.ts';
import { requirePermission } from '../graph/permissions.ts';
import { pushTitle } from '../push/pushTitle.ts';
import { callingUser, hasBlocked } from '../users/users.ts';
import { conversationWith, requireConversation } from './conversations.ts';

const MAX_MESSAGE_LENGTH = 3000;
/** The list of chats shows all members. */
const MAX_USERS = 10;

export interface Message {
  text: string;
  content?: Content;
}

interface PictureArgs {
  contentUrl?: string | null;
}

/**
 * Trims before checking, so spaces alone are refused and don't count towards the maximum length.
 * The context is unused, but it gives the function the same shape as the other composers.
 */
export function textMessage(_context: Context, args: { text?: string | null }): Message {
  const text = args.text?.trim() ?? '';
  if (text === '') refuse('A message needs some text.');
  refuseIfLonger(text, MAX_MESSAGE_LENGTH);
  return { text };
}

export function postMessage(context: Context, { postId }: { postId: string }): Message {
  const post = requirePost(context, postId);
  // Messages are `posts` too. A forwarded one would be read by people who aren't in its chat.
  if (post.kind !== 'post') refuse('Only a post can be sent.');
  const { contentType, url, width, height } = contentOf(post)!;
  const thumbUrl = thumbnailOf(post);
  // The `url` of a video is no picture, so its thumbnail stands in for it.
  const picture = contentType === 'video' ? thumbUrl : url;
  return {
    text: post.text,
    content: { contentType: 'repost', repostId: post.id, url: picture, thumbUrl, width, height },
  };
}

export function squadMessage(context: Context, args: PictureArgs & { squadId: string }): Message {
  const { name = '' } = squadTopic(context.db, args.squadId);
  return {
    text: name,
    content: { contentType: 'squad', squadId: args.squadId, ...pictureOf(context, args) },
  };
}

export function playerMessage(
  context: Context,
  args: PictureArgs & { playerId: string; season: string },
): Message {
  playerTopic(context.db, args);
  const player = { id: args.playerId, season: args.season };
  return { text: '', content: { contentType: 'player', player, ...pictureOf(context, args) } };
}

/**
 * There is only one picture, so it also serves as its own thumbnail.
 */
function pictureOf(context: Context, { contentUrl }: PictureArgs) {
  const url = toStoredUrl(contentUrl ?? '', context);
  return { url, thumbUrl: url };
}

/**
 * The checks have to stay before the insert, and the pushes after it, since they use the stored
 * row for the text and thumbnail.
 */
export function sendMessage(context: Context, conversationId: string, message: Message): PostRow {
  const { db, services } = context;
  requirePermission(context, 'message');
  requireConversation(context, conversationId);
  const me = callingUser(context);
  const others = db.all<{ userId: string }>(
    'SELECT userId FROM conversation_members WHERE conversationId = :conversationId AND userId != :me',
    { conversationId, me: me.id },
  );
  // One such member is enough to refuse the message for the whole chat, so a group never gets it
  // in part.
  if (others.some(({ userId }) => hasBlocked(db, userId, me.id))) refuse('You cannot write to this user.');

  const sent = insertPost(context, { kind: 'message', conversationId, ...message });
  for (const { userId } of others) {
    services.push.send(userId, {
      notification: {
        title: pushTitle(services, userId, me.username, 'sentMessage'),
        body: sent.text,
        channelId: 'chat',
      },
      data: {
        type: 'message',
        conversationId,
        author: me.username,
        text: sent.text,
        image: thumbnailOf(sent),
      },
    });
  }
  return sent;
}

type Compose<Args> = (context: Context, args: Args) => Message;

/**
 * `compose` runs before `sendMessage`, as its argument. An invalid post or text is therefore
 * refused before permission and membership are checked.
 */
function intoConversation<Args>(compose: Compose<Args>) {
  return (_root: unknown, args: Args & { conversationId: string }, context: Context) =>
    sendMessage(context, args.conversationId, compose(context, args));
}

/**
 * Arguments are evaluated from left to right, so the chat is found or created before `compose`
 * runs. If `compose` then throws, a new chat has already been inserted and must be undone with the
 * failed mutation.
 */
function toUser<Args>(compose: Compose<Args>) {
  return (_root: unknown, args: Args & { userId: string }, context: Context) =>
    sendMessage(context, conversationWith(context, [args.userId]), compose(context, args));
}

export const sendingResolvers = {
  Mutation: {
    createConversation(_root, args: { users?: string[] | null; text?: string | null }, context) {
      refuseIfMore(args.users, MAX_USERS);
      // Without `users`, the caller would be the only member, which `conversationWith` refuses.
      const id = conversationWith(context, args.users ?? []);
      sendMessage(context, id, textMessage(context, args));
      // Reads the row only after sending, so that the response reflects the new message.
      return requireConversation(context, id);
    },
    sendMessageV2: intoConversation(textMessage),
    sendPost: intoConversation(postMessage),
    sendSquad: intoConversation(squadMessage),
    sendPlayerV2: intoConversation(playerMessage),
    sendPostToUserV2: toUser(postMessage),
    sendSquadToUserV2: toUser(squadMessage),
    sendPlayerToUserV3: toUser(playerMessage),
  },
} satisfies Resolvers;

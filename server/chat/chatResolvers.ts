/*
 * Resolves the reading side of chats, and the mutation that marks one as read. Queries start from
 * the caller's membership rows, so a chat is found only for its members. The fields of
 * `Conversation` are loaded in batches: one SQL statement gets all ids as a JSON array and labels
 * each row with its conversation as `key`.
 */
import { notDeleted, readable, type PostRow } from '../feed/posts.ts';
import { loadMany, loadOne } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import type { UserRow } from '../users/users.ts';
import {
  findConversation,
  findConversationWith,
  markRead,
  myConversations,
  requireConversation,
  type ConversationRow,
} from './conversations.ts';

const idOf = (conversation: ConversationRow) => conversation.id;

export const chatResolvers = {
  Conversation: {
    participants: loadMany<ConversationRow, UserRow>(idOf, (keys, { db }) =>
      db.all(
        `SELECT users.*, conversationId AS key FROM json_each(:keys) k
         JOIN conversation_members ON conversationId = k.value JOIN users ON users.id = userId`,
        { keys },
      ),
    ),
    lastMessage: loadOne<ConversationRow, PostRow>(idOf, (keys, { db }) =>
      db.all(
        `SELECT posts.*, k.value AS key FROM json_each(:keys) k
         JOIN posts ON posts.number = (
           SELECT number FROM posts WHERE conversationId = k.value AND kind = 'message' AND ${notDeleted()}
           ORDER BY number DESC LIMIT 1)`,
        { keys },
      ),
    ),
  },
  Query: {
    conversationsV2: (_root, args: PageArgs, { db, caller }) =>
      db.all(`${myConversations} ORDER BY lastMessageNumber DESC LIMIT :limit OFFSET :offset`, {
        me: caller.id,
        ...page(args),
      }),
    myConversationById: (_root, { conversationId }: { conversationId: string }, context) =>
      findConversation(context, conversationId),
    myConversationWithUser: (_root, { userId }: { userId: string }, context) =>
      findConversationWith(context, [userId]),
    // `:me` is bound for the `readable` condition. An outsider gets an empty list, not an error.
    messagesV2: (_root, args: PageArgs & { conversationId: string }, { db, caller }) =>
      db.all(
        `SELECT * FROM posts WHERE conversationId = :id AND kind = 'message' AND ${readable}
         ORDER BY number DESC LIMIT :limit OFFSET :offset`,
        { id: args.conversationId, me: caller.id, ...page(args) },
      ),
    // `total` gives 0 when there are no rows, where `sum` would give NULL. An aggregate without
    // GROUP BY returns exactly one row, so the result is never undefined.
    unreadCount: (_root, _args, { db, caller }) =>
      db.get<{ count: number }>(
        'SELECT total(unreadCount) AS count FROM conversation_members WHERE userId = :me',
        {
          me: caller.id,
        },
      )!.count,
  },
  Mutation: {
    // Marking comes first, so that the returned row already has the new count. For an outsider the
    // update matches no row, and the next call then refuses.
    checkMessages(_root, { conversationID }: { conversationID: string }, context) {
      markRead(context, conversationID);
      return requireConversation(context, conversationID);
    },
  },
} satisfies Resolvers;

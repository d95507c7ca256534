/*
 * Finds, creates and marks conversations from the caller's point of view. A chat is identified by
 * its set of members, stored as sorted JSON in `conversations`, while `conversation_members` holds
 * one row for each member with that member's own unread count.
 */
import { newId } from '../base/newId.ts';
import type { Context } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { callingUser, requireUser } from '../users/users.ts';

/** A conversation as one of its members sees it. */
export interface ConversationRow {
  id: string;
}

/**
 * Ends inside the WHERE clause, so that callers can append `AND ...` or `ORDER BY ...`. They must
 * bind `:me`.
 */
export const myConversations = `
  SELECT conversationId AS id, unreadCount, lastMessageTimestamp FROM conversation_members WHERE userId = :me`;

export function findConversation({ db, caller }: Context, id: string): ConversationRow | undefined {
  return db.get(`${myConversations} AND conversationId = :id`, { me: caller.id, id });
}

export function requireConversation(context: Context, id: string): ConversationRow {
  return findConversation(context, id) ?? refuse("You aren't part of this conversation.");
}

/**
 * Gives the same list whoever asks: for caller `b` with `['a', 'b']` it is `['a', 'b']`, as for
 * caller `a` with `['b']`. The lookup compares its JSON text, so creation and lookup must both use
 * this function.
 */
function membersWith({ caller }: Context, userIds: string[]): string[] {
  return [...new Set([caller.id, ...userIds])].sort();
}

export function findConversationWith(context: Context, userIds: string[]): ConversationRow | undefined {
  return context.db.get(
    `${myConversations} AND conversationId = (SELECT id FROM conversations WHERE memberIds = :memberIds)`,
    { me: context.caller.id, memberIds: JSON.stringify(membersWith(context, userIds)) },
  );
}

/** Returns the id of the caller's conversation with exactly these users. Creates it if there is none. */
export function conversationWith(context: Context, userIds: string[]): string {
  const existing = findConversationWith(context, userIds);
  if (existing) return existing.id;

  const { db } = context;
  callingUser(context);
  const members = membersWith(context, userIds);
  // Duplicates are already removed, so a user who names only themselves is refused here.
  if (members.length < 2) refuse('A conversation needs someone else.');
  const id = newId();
  db.run('INSERT INTO conversations VALUES (:id, :memberIds)', { id, memberIds: JSON.stringify(members) });
  for (const userId of members) {
    requireUser(db, userId);
    db.run('INSERT INTO conversation_members (conversationId, userId) VALUES (:id, :userId)', { id, userId });
  }
  return id;
}

export function markRead({ db, caller }: Context, id: string): void {
  db.run('UPDATE conversation_members SET unreadCount = 0 WHERE conversationId = :id AND userId = :me', {
    id,
    me: caller.id,
  });
}

/*
 * Switches likes of posts, squads and players on and off. The function for each kind finds the
 * subject and the owner, and for posts and squads also builds an event. toggleLike then deletes or
 * inserts the row and retracts or sends that event.
 */
import { retract, notify, type ActivityEvent } from '../activity/notify.ts';
import { toAbsolute } from '../base/urls.ts';
import { requirePost, thumbnailOf, type PostRow } from '../feed/posts.ts';
import { playerTopic, squadTopic, topicOf } from '../feed/topics.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { requirePermission } from '../graph/permissions.ts';
import { callingUser } from '../users/users.ts';

/** Returns the new state. */
function toggleLike(
  context: Context,
  subject: string,
  ownerId: string | null,
  event?: ActivityEvent,
): boolean {
  const { db, clock } = context;
  const me = callingUser(context);
  // The delete is also the test for an existing like: if a row was removed, the like was on and is
  // now off.
  if (db.run('DELETE FROM likes WHERE subject = :subject AND userId = :me', { subject, me: me.id }) > 0) {
    if (event) retract(context, event);
    return false;
  }
  // nullif stores no owner when users like something of their own, so such a like raises the count
  // of the item but not their standing.
  db.run('INSERT INTO likes VALUES (:subject, :me, nullif(:ownerId, :me), :now)', {
    subject,
    me: me.id,
    ownerId,
    now: clock.now(),
  });
  if (event) notify(context, event);
  return true;
}

export function likePost(context: Context, post: PostRow): boolean {
  requirePermission(context, 'like');
  const { about } = topicOf(context.db, post);
  const event: ActivityEvent = {
    to: post.authorId,
    action: 'like',
    text: post.text,
    postId: post.id,
    ...about,
  };
  // Likes in a chat don't count for the standings, because other users can't see the messages.
  return toggleLike(context, post.id, post.conversationId === null ? post.authorId : null, event);
}

export function likeSquad(context: Context, squadId: string): boolean {
  requirePermission(context, 'likeSquad');
  const { ownerId, name } = squadTopic(context.db, squadId);
  return toggleLike(context, squadId, ownerId, { to: ownerId!, action: 'likeSquad', text: name, squadId });
}

/**
 * Passes no event, so liking a player neither sends a notification nor retracts one.
 */
export function likePlayer(context: Context, player: { playerId: string; season: string }): boolean {
  const { key, ownerId } = playerTopic(context.db, player);
  return toggleLike(context, key, ownerId);
}

export const likingResolvers = {
  Mutation: {
    likePostV2(_root, { postId }: { postId: string }, context) {
      // An unknown post is refused here, before a like is written. The row loaded here also
      // supplies the author, text and picture of the answer.
      const post = requirePost(context, postId);
      return {
        like: likePost(context, post),
        myUsername: callingUser(context).username,
        postAuthor: post.authorId,
        text: post.text,
        postImage: toAbsolute(thumbnailOf(post), context.origin),
      };
    },
    likeSquad: (_root, { squadId }: { squadId: string }, context) => likeSquad(context, squadId),
    likePlayerV2: (_root, args, context) => likePlayer(context, args),
  },
} satisfies Resolvers;

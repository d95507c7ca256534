import { notify } from '../activity/notify.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { requirePermission } from '../graph/permissions.ts';
import { insertPost, type PostRow, requirePost } from './posts.ts';
import { spread, type Writing } from './tagsAndMentions.ts';
import { playerTopic, squadTopic, type Topic, topicOf } from './topics.ts';

const MAX_COMMENT_LENGTH = 280;

/** `answered` is the post or comment that it stands under, if any. */
export function addComment(context: Context, topic: Topic, writing: Writing, answered?: PostRow): PostRow {
  requirePermission(context, 'comment');
  const text = writing.text?.trim() ?? '';
  if (text === '') refuse('A comment needs some text.');
  refuseIfLonger(text, MAX_COMMENT_LENGTH);
  const comment = insertPost(context, {
    kind: 'comment',
    text,
    topic: topic.key,
    parentId: answered && (isReply(answered) ? answered.parentId : answered.id),
    conversationId: answered?.conversationId,
  });

  const mentioned = spread(context, comment, topic, writing);
  for (const to of new Set([topic.ownerId, answered?.authorId])) {
    if (to == null || mentioned.includes(to)) continue;
    notify(context, { to, action: 'comment', text, postId: comment.id, ...topic.about });
  }
  return comment;
}

/** Threads have two levels: the app would never show a third. */
function isReply(post: PostRow): boolean {
  return post.parentId !== null && post.parentId !== post.topic;
}

export const commentingResolvers = {
  Mutation: {
    createCommentV2(_root, args: Writing & { postId: string }, context) {
      const answered = requirePost(context, args.postId);
      return addComment(context, topicOf(context.db, answered), args, answered);
    },
    createPlayerCommentV3: (_root, args: Writing & { playerId: string; season: string }, context) =>
      addComment(context, playerTopic(context.db, args), args),
    createSquadComment: (_root, args: Writing & { squadId: string }, context) =>
      addComment(context, squadTopic(context.db, args.squadId), args),
  },
} satisfies Resolvers;

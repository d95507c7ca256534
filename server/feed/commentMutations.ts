import { notify } from '../activity/notify.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { requirePermission } from '../graph/permissions.ts';
import { insertPost, type PostRow, requirePost } from './posts.ts';
import { saveTagsAndMentions, type TaggedText } from './tagsAndMentions.ts';
import { playerTopic, squadTopic, type Topic, topicOf } from './topics.ts';

const MAX_COMMENT_LENGTH = 280;

/** `parent` is the post or comment that the user replies to. A comment on a squad or a player has none. */
export function addComment(context: Context, topic: Topic, input: TaggedText, parent?: PostRow): PostRow {
  requirePermission(context, 'comment');
  const text = input.text?.trim() ?? '';
  if (text === '') refuse('A comment needs some text.');
  refuseIfLonger(text, MAX_COMMENT_LENGTH);
  const comment = insertPost(context, {
    kind: 'comment',
    text,
    topic: topic.key,
    parentId: parent && (isReply(parent) ? parent.parentId : parent.id),
    conversationId: parent?.conversationId,
  });

  const mentioned = saveTagsAndMentions(context, comment, topic, input);
  for (const to of new Set([topic.ownerId, parent?.authorId])) {
    if (to == null || mentioned.includes(to)) continue;
    notify(context, { to, action: 'comment', text, postId: comment.id, ...topic.about });
  }
  return comment;
}

/** Threads have only two levels, because the app shows no third one. */
function isReply(post: PostRow): boolean {
  return post.parentId !== null && post.parentId !== post.topic;
}

export const commentingResolvers = {
  Mutation: {
    createCommentV2(_root, args: TaggedText & { postId: string }, context) {
      const parent = requirePost(context, args.postId);
      return addComment(context, topicOf(context.db, parent), args, parent);
    },
    createPlayerCommentV3: (_root, args: TaggedText & { playerId: string; season: string }, context) =>
      addComment(context, playerTopic(context.db, args), args),
    createSquadComment: (_root, args: TaggedText & { squadId: string }, context) =>
      addComment(context, squadTopic(context.db, args.squadId), args),
  },
} satisfies Resolvers;

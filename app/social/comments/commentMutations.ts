import type { ApolloCache, OperationVariables, TypedDocumentNode } from '@apollo/client';

import { dropCachedRecord, updateCachedFields, updateCachedLists } from '../../api/cacheUpdates';
import { COMMENT, PLAYER_COMMENT, SQUAD_COMMENT } from '../../api/documents/comments';
import { DELETE_POST } from '../../api/documents/posts';
import { CURRENT_USER_QUERY } from '../../api/documents/users';
import type { CommentList } from '../../api/generated/postFragments';
import { createCommentResponse } from '../posts/placeholders';
import { parseText } from '../posts/postText';
import { type CommentTopic, previewOf, rootCommentsOf, topicArguments, topicCacheId } from './commentTopics';

const documents = {
  post: { mutation: COMMENT, field: 'createComment' },
  player: { mutation: PLAYER_COMMENT, field: 'createPlayerComment' },
  squad: { mutation: SQUAD_COMMENT, field: 'createSquadComment' },
};

/** Has one field, named after the mutation. */
type CommentAnswer = Record<string, CommentList>;

export interface CommentPlace {
  /** The root comment that is answered. */
  parentId?: string;
  /** Written in the shared bar, away from the topic's list of comments. */
  quick?: boolean;
}

function moveCount(cache: ApolloCache, id: string, by: number): void {
  updateCachedFields<{ commentsCount: number }>(cache, id, {
    commentsCount: (count) => Math.max(0, count + by),
  });
}

export function makeAddCommentMutationOptions(
  topic: CommentTopic,
  text: string,
  { parentId, quick }: CommentPlace = {},
) {
  // To the server a reply is a comment on a post, whatever the thread stands under.
  const answered: CommentTopic = parentId ? { kind: 'post', id: parentId } : topic;
  const { mutation, field } = documents[answered.kind];
  return {
    mutation: mutation as TypedDocumentNode<unknown, never> as TypedDocumentNode<
      CommentAnswer,
      OperationVariables
    >,
    variables: { text, ...parseText(text), ...topicArguments(answered) },
    optimisticResponse: { [field]: createCommentResponse(text) },
    update(cache: ApolloCache, { data }: { data?: CommentAnswer | null }) {
      const id = data?.[field]?.id;
      if (id === undefined) return;
      if (parentId) {
        moveCount(cache, topicCacheId(topic), 1);
        return moveCount(cache, parentId, 1);
      }
      // What was loaded while the comment was on its way may hold it already, and then counts it too.
      let isNews = true;
      const others = (held: readonly { __ref: string }[]) => held.filter((entry) => entry.__ref !== id);
      updateCachedLists(cache, previewOf(topic), (held) => {
        isNews = others(held).length === held.length;
        return [{ __ref: id }, ...others(held)];
      });
      if (isNews) moveCount(cache, topicCacheId(topic), 1);
      if (!quick) updateCachedLists(cache, rootCommentsOf(topic), (held) => [...others(held), { __ref: id }]);
    },
  };
}

/** `parentId` is given for a reply only. */
export function makeDeleteCommentMutationOptions(
  comment: { id: string; commentsCount: number },
  topic: CommentTopic,
  parentId?: string,
) {
  return {
    mutation: DELETE_POST,
    variables: { postId: comment.id },
    optimisticResponse: { deletePost: comment.id },
    refetchQueries: topic.kind === 'post' ? [{ query: CURRENT_USER_QUERY }] : [],
    update(cache: ApolloCache) {
      dropCachedRecord(cache, comment.id);
      // Its replies go with it.
      moveCount(cache, topicCacheId(topic), -1 - comment.commentsCount);
      if (parentId) moveCount(cache, parentId, -1);
    },
  };
}

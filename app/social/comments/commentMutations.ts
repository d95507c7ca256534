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
type CommentResponse = Record<string, CommentList>;

export interface CommentPlace {
  /** The root comment, for a reply. */
  parentId?: string;
  /** Written in the quick comment bar, not on the topic's comments screen. */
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
  // For the server a reply is a comment on a post, also in a thread under a squad or a player.
  const target: CommentTopic = parentId ? { kind: 'post', id: parentId } : topic;
  const { mutation, field } = documents[target.kind];
  return {
    mutation: mutation as TypedDocumentNode<unknown, never> as TypedDocumentNode<
      CommentResponse,
      OperationVariables
    >,
    variables: { text, ...parseText(text), ...topicArguments(target) },
    optimisticResponse: { [field]: createCommentResponse(text) },
    update(cache: ApolloCache, { data }: { data?: CommentResponse | null }) {
      const id = data?.[field]?.id;
      if (id === undefined) return;
      if (parentId) {
        moveCount(cache, topicCacheId(topic), 1);
        return moveCount(cache, parentId, 1);
      }
      // Data that was loaded while the comment was being sent may already contain and count it.
      let isNew = true;
      const others = (refs: readonly { __ref: string }[]) => refs.filter((entry) => entry.__ref !== id);
      updateCachedLists(cache, previewOf(topic), (refs) => {
        isNew = others(refs).length === refs.length;
        return [{ __ref: id }, ...others(refs)];
      });
      if (isNew) moveCount(cache, topicCacheId(topic), 1);
      if (!quick) updateCachedLists(cache, rootCommentsOf(topic), (refs) => [...others(refs), { __ref: id }]);
    },
  };
}

/** `parentId` is only for replies. */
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
      // Its replies are deleted with it.
      moveCount(cache, topicCacheId(topic), -1 - comment.commentsCount);
      if (parentId) moveCount(cache, parentId, -1);
    },
  };
}

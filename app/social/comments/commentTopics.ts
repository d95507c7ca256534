import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import { playerNodeId } from '../../api/cacheIds';
import {
  PLAYER_COMMENTS_QUERY,
  POST_COMMENTS_QUERY,
  SQUAD_COMMENTS_QUERY,
} from '../../api/documents/comments';
import type { CommentList } from '../../api/generated/postFragments';

/** The post, squad or player that is commented on. */
export type CommentTopic =
  { kind: 'post' | 'squad'; id: string } | { kind: 'player'; id: string; season: string };

const COMMENTS_PAGE_SIZE = 15;

/** The query and the field for a topic's root comments, and the field with its last two comments. */
const kinds = {
  post: { query: POST_COMMENTS_QUERY, list: 'postComments', preview: 'lastComments' },
  player: { query: PLAYER_COMMENTS_QUERY, list: 'playerCommentsV2', preview: 'comments' },
  squad: { query: SQUAD_COMMENTS_QUERY, list: 'squadComments', preview: 'comments' },
};

export const previewFields = [...new Set(Object.values(kinds).map((kind) => kind.preview))];

export function topicArguments(topic: CommentTopic): Record<string, string> {
  if (topic.kind === 'player') return { playerId: topic.id, season: topic.season };
  return topic.kind === 'post' ? { postId: topic.id } : { squadId: topic.id };
}

export const topicCacheId = (topic: CommentTopic) =>
  topic.kind === 'player' ? playerNodeId(topic.id, topic.season) : topic.id;

export const rootCommentsOf = (topic: CommentTopic) => ({
  field: kinds[topic.kind].list,
  args: { ...topicArguments(topic), skip: 0 },
});

export const previewOf = (topic: CommentTopic) => ({
  id: topicCacheId(topic),
  field: kinds[topic.kind].preview,
});

/** Returns the request for the first page of a topic's root comments. */
export function commentsRequest(topic: CommentTopic) {
  return {
    query: kinds[topic.kind].query as TypedDocumentNode<{ comments: CommentList[] }, OperationVariables>,
    variables: { ...topicArguments(topic), first: COMMENTS_PAGE_SIZE, offset: 0 },
  };
}
